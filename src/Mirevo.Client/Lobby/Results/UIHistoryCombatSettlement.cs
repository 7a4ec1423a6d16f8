/*
 * Fills one row of the match history and opens the match on a click. SetFillParam takes the match
 * from the scroll view, keeps it in _match and writes the texts; Open hands that same match to the
 * result pages.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A past match in the list.</summary>
public class UIHistoryCombatSettlement : UILink, IScrollViewFillItem
{
    const int Places = 10, LongAgo = 365;

    public Text textMeleeRule, textBattleType, textRank, textBattleTime;
    public UIResultPiece Piece;
    public UIResultSynergy Synergy;

    PvpCombatSettlement? _match;
    ResultLineup? _lineup;

    public override void Initialize() => SetClickEvent(Open);

    public void SetFillParam(object? p, int idx)
    {
        // The match already shown isn't drawn again, and a parameter without the player's own data
        // leaves the row as it was.
        if (ReferenceEquals(p, _match) || p is not PvpCombatSettlement { MainPlayCampData: { } main } match)
            return;
        _match = match;
        textMeleeRule.Content = main.Mode == PVPMODE.Melee ? CfgDataMgr.Instance.GetMeleeName(main.MeleeRule) : "";
        textBattleType.Content = main.ModeName;
        textRank.Content = main.PlayerStat.IsDeath ? $"{main.Rank + 1}" : "--";
        var (end, now) = (match.EndTime, Util.GetSvrDateTime());
        // The number is a difference of calendar years, not of time passed: a match from December
        // seen 13 months later, in January, gives 2.
        textBattleTime.Content = end.AddDays(LongAgo) < now
            ? Localization.GetText("MainPlayer_19", now.Year - end.Year) : $"{end:MM-dd HH:mm}";
        (_lineup ??= new ResultLineup(Piece, Synergy, Places)).Show(main);
    }

    void Open()
    {
        if (_match?.MainPlayCampData is not { } main)
            return;
        if (!main.CanShowHistroy)
        {
            UIPopupTips.ShowLocalized("MainPlayer_30");
            return;
        }
        // Both pages get the match before ShowUI opens the one that Attach names.
        UIHallCombatSettlement.pvpCombatSettlement = UICombatSettlementPve.pvpCombatSettlement = _match;
        UIHallMainPlayer.Instance.ShowUI(_match.Attach);
    }
}
