/*
 * Fills the page for a single player's result from the static pvpCombatSettlement, which has to be
 * set before InitUI. InitUI writes the texts, chooses the buttons, and hands the pieces to
 * ResultLineup and the figure to ResultFigures. Disabling the page releases the figure and passes
 * the result to ResultEnd.
 */
namespace Mirevo.Client.Lobby;

/// <summary>The result of one of a new player's first matches: just the player, and how far the line-up came.</summary>
[ResourceConfig(resKey)]
public class UICombatSettlementPve : UIAttach
{
    public const string resKey = "UI/Templates/Hall/CombatSettlement/UICombatSettlementPve";

    /// <summary>
    /// ResultLineup pads a shorter line-up with empty cells up to this number; 12 pieces are scaled
    /// to 10/12 instead.
    /// </summary>
    const int Places = 10;

    /// <summary>The result to show.</summary>
    public static PvpCombatSettlement? pvpCombatSettlement;

    public Text TxtTitle, TxtLine, textValue, textMoney, textRoundOr, textRoundAll;
    public Node Victory, BtnPromote, BtnFlaunt;
    public UIResultPiece Piece;
    public UIResultSynergy Synergy;

    /// <summary>
    /// Null until InitUI has found a result, and replaced on each later call.
    /// </summary>
    ResultFigures? _figures;
    ResultLineup _lineup;

    public override uint param => AttachTab.UICombatSettlementPve;

    public static UICombatSettlementPve? OpenUI(Node parent) => Create(resKey, true, parent, false) as UICombatSettlementPve;

    /// <summary>
    /// Waits for the template, because Piece and Synergy are filled from it.
    /// </summary>
    public override void OnTemplateWake() => _lineup = new ResultLineup(Piece, Synergy, Places);

    public void Promote() => UIHallPromote.OpenUI(pvpCombatSettlement!);

    public static void Share() =>
        UIShareCommon.OpenUI(AttachTab.UIShareWin, PvpStatusManager.Instance.GetHistoryPvpCombatSettlement(pvpCombatSettlement!));

    /// <summary>
    /// Ignores its argument. Without a result or a main player the page is left as it was.
    /// </summary>
    public override void InitUI(object? arg = null)
    {
        if (pvpCombatSettlement is not { MainPlayCampData: { } main })
            return;
        var player = main.PlayerStat;
        var isOwn = SelfPlayerInfo.IsSelf(player.Id); // and not of a match that was watched, or of somebody else's history
        CityRoleCamera.Instance?.SetCameraStatByName("GeneralUIScene", true);
        Victory.SetActive(main.IsFirstWin);
        TxtTitle.Content = Localization.GetText(main.IsWon ? "Result_Victory" : "Result_GoodFight");
        TxtLine.Content = !isOwn ? "" : Localization.GetText(main.IsWon ? "Result_First_Won" : "Result_First_Lost");
        (textValue.Content, textMoney.Content) =
            (UIPlayerCombatSettlement.Wealth(player.TotalValue), UIPlayerCombatSettlement.Wealth(player.Money));
        textRoundAll.Content = $"{player.Round}";
        textRoundOr.Content = $"{player.WinRound}-{player.FailRound}";
        BtnFlaunt.SetActive(isOwn && main is { Rank: 0, HasPlace: true });
        // Reads the state of BtnFlaunt, so it must follow the line that sets it.
        BtnPromote.SetActive(isOwn && !main.IsWon && !BtnFlaunt.ActiveSelf);
        _lineup.Show(main);
        // The podium depends on winning, so the figures are rebuilt, and the old ones are released
        // first.
        _figures?.Release();
        _figures = new(this, main.IsWon
            ? new("UI_PodiumOne", "UIHallCombatSettlement_Pve_Plate") : new("UI_PodiumLow", "UIHallCombatSettlement_PveLow_Plate"));
        _figures.Load([main]);
    }

    protected override void HookEnable() => When(BackKey.Pressed, OnClose);

    protected override void HookDisable()
    {
        _figures?.Release();
        ResultEnd.Finish(pvpCombatSettlement);
    }

    static void OnClose()
    {
        // The rating does not open each time. If it did, the page stays; otherwise the result is
        // closed here.
        UIPopupRating.OpenUI(pvpCombatSettlement);
        if (!UIPopupRating.HasInstance)
            UIHallMainPlayer.CloseResult();
    }
}
