/*
 * Fills one row of the match record from a MathRecordViewData, either as the head of a round or as
 * a fight with names, losses and remaining pieces. SetFillParam picks the form and ShowFight
 * builds the texts from the results of the player and the opponent.
 */
namespace Mirevo.Client.Battle;

/// <summary>A row of the match record: the number of a round, or a fight.</summary>
public class UIMatchRecordElement : Component, IScrollViewFillItem
{
    public Node HeadIndex;
    public Text Text_MatchIndex;

    /// <summary>Both players with what the loser was hurt, and how many pieces each had left.</summary>
    public UITextValueElement PlayerMatchElement;
    public Image Img_Background;

    public void SetFillParam(object? p, int idx)
    {
        if (p is not MathRecordViewData row)
            return;
        HeadIndex.SetActive(row.IsHead);
        PlayerMatchElement.Node.SetActive(!row.IsHead);
        // Heads count in idx too: after a head at 0, the fights at 2 and 4 get the background.
        Img_Background.Enabled = !row.IsHead && idx % 2 == 0;
        if (row.Player is { } player)
            ShowFight(player, row.RoundIndex);
        else
            Text_MatchIndex.Content = Localization.GetText("Battle_RoundCount", [row.RoundIndex]);
    }

    void ShowFight(ChessPlayerBridge player, int round)
    {
        // Rounds count from 1 and results from 0. AddRound makes fight rows only for players who
        // have a result for the round.
        var result = player.playerCPPCore.battle_results[round - 1];
        var enemy = BattleLogicHelper.GetPlayer((uint)result.target_idx);
        // A copy is shown without a loss, since LossOf would read the result of that player's own
        // fight.
        var right = enemy is null ? BattleLogicHelper.IsCreepRound(round) ? RoundCreepConfigItem.GetCreepRoundName(round) : ""
            : result.isMirror ? $"{NameOf(enemy)} ({Localization.GetText("Battle_Fighting_Ui_01")})"
            : LossOf(enemy, round) + NameOf(enemy);
        PlayerMatchElement.SetValue(NameOf(player) + LossOf(player, round), right, result.remain_friends, result.remain_enemy);
    }

    static string NameOf(ChessPlayerBridge player) =>
        player.CampId == BattleLogicHelper.HostPlayer?.CampId
            ? $"<color=#5FB526>{BattleNews.NameOf(player)}</color>" : BattleNews.NameOf(player);

    /// <summary>
    /// Empty for a winner, for damage below 1, or if the player has no result for that round.
    /// </summary>
    static string LossOf(ChessPlayerBridge player, int round)
    {
        var results = player.playerCPPCore.battle_results;
        return results.Count >= round && results[round - 1] is { isWinner: false, damage: >= 1 and var damage }
            ? $" <color=#FF3030>(-{damage})</color> " : "";
    }
}
