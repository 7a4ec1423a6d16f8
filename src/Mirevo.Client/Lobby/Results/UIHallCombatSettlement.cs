/*
 * Shows the result held in the static pvpCombatSettlement, with a page of rows chosen by the main
 * player's AttachId. InitUI takes a newer result of the same match if there is one, sets the
 * heading and buttons, and then either starts the winner's flight or goes straight to EndFlight,
 * which reveals the rows, crown, music and ribbons. While the page is open, events from
 * PvpStatusManager can add a prize or replace the places. HookDisable ends the flight, returns the
 * ribbons and passes the result to ResultEnd.
 */
using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>The result of a match: the podium on the left, everybody's row on the right, and the way on.</summary>
[ResourceConfig(resKey)]
public class UIHallCombatSettlement : UIAttach
{
    public const string resKey = "UI/Templates/Hall/CombatSettlement/UIHallCombatSettlement";

    /// <summary>How far the rows slide away to show the podium.</summary>
    const float SlideWay = 900;
    const float SlideTime = .3f;
    /// <summary>
    /// Ranks count from 0: third place is the last to show off, and advice starts at fifth place,
    /// or at the fourth team.
    /// </summary>
    const int LastShowOff = 2, FirstPromote = 4, FirstTeamPromote = 3;

    /// <summary>Places that get a crown.</summary>
    const int Crowned = 4, CrownedTeams = 2;
    const float CrownTime = .6f, CrownWay = 260;
    const string Ribbons = "Effect/Templates/UI:ui_fx_baoxiang_zhanshi_caidai";
    /// <summary>
    /// The last two name camera places: the flight is built from the first, the page's own view,
    /// and the second, at the winner's plate.
    /// </summary>
    const string Music = "Sound/UI:bgm_result", Camera = "UIHallCombatSettlement", WinnersPlace = "UIHallCombatSettlement_1_Plate";

    /// <summary>The result to show.</summary>
    public static PvpCombatSettlement? pvpCombatSettlement;

    public Node pointMove, Buttons, BtnFlaunt, BtnPromote, BtnReportPlayer, BtnShare, Victory, Party;
    public RectNode winner;
    public Image Arrow;
    public Text TxtTitle, TxtFlaunt;
    public CanvasGroup Group;
    public UIWrokShopAwardTips AwardTips;

    AttachPages _pages;
    /// <summary>
    /// The state the player chose. Pose leaves it alone, so the rows can return to it after a
    /// picture.
    /// </summary>
    bool _isAway;
    /// <summary>
    /// The crown's resting height, kept from the template. ShowWinner moves the crown, so reading
    /// the height again during a fall would give a wrong target.
    /// </summary>
    float _crownPlace;
    /// <summary>
    /// Set only while the winner is flying in. OnClose uses it to tell whether a press should skip
    /// the flight or leave.
    /// </summary>
    WinnerFlight? _flight;
    Routine? _celebration;
    Node? _ribbons;

    public override uint param => AttachTab.UIHallCombatSettlement;

    /// <summary>Another match of the same player can be meant; only results of the local player are shown off.</summary>
    static bool IsTeam => pvpCombatSettlement?.MainPlayCampData?.AttachId == AttachTab.UICombatSettlementTwo;

    /// <summary>
    /// The match must not be watched, and both the result's player and the shown camp must be the
    /// local player. Once this is true, pvpCombatSettlement is not null.
    /// </summary>
    static bool IsOwn => pvpCombatSettlement is { IsObserve: false } result && SelfPlayerInfo.IsSelf(result.PlayerUserId)
        && SelfPlayerInfo.IsSelf(result.MainPlayCampData?.PlayerStat.Id);

    /// <summary>Neither of the history nor one to which the player comes back.</summary>
    static bool IsNew => pvpCombatSettlement != null && pvpCombatSettlement == PvpStatusManager.Instance.pvpCombatSettlement;

    public static UIHallCombatSettlement? OpenUI(Node parent) => Create(resKey, true, parent, false) as UIHallCombatSettlement;

    /// <summary>Shows the result of a match in the profile window. Nothing opens without a result, or outside the main screen.</summary>
    public static void ShowUI(PlayerInfo player, PvpCombatSettlement? settlement)
    {
        if (settlement?.MainPlayCampData == null || !HallMainState.IsInstanceActive)
            return;
        // Both pages get the result, because settlement.Attach decides only afterwards which of
        // them opens.
        pvpCombatSettlement = UICombatSettlementPve.pvpCombatSettlement = settlement;
        UIHallMainPlayer.OpenPage(settlement.Attach, player);
    }

    public override void OnTemplateWake() => (_pages, _crownPlace) = (new AttachPages(pointMove), winner.AnchoredPosition.Y);

    public void ShowOrHide() => Slide(!_isAway);

    public void Promote() => UIHallPromote.OpenUI(pvpCombatSettlement!);

    public void ReportPlayer() => UIPopupReportReason.Show(pvpCombatSettlement!.ListCampData);

    public override void InitUI(object? arg = null)
    {
        // Must come before IsNew is asked, since that compares the shown result with the manager's
        // current one.
        TakeNewest(); // other windows come before this page
        if (pvpCombatSettlement is not { MainPlayCampData: { } main } result)
            return;
        if (IsNew)
            LuckyBagMarks.Record(main);
        TxtFlaunt.Content = Localization.GetText($"Game_Circle_Win{main.Rank}");
        Victory.SetActive(main.IsFirstWin && !result.IsObserve); // the heading then says nothing of a victory
        // The crown stays hidden until EndFlight decides whether the place deserves it.
        winner.SetActive(false);
        Slide(false);
        (CityRoleCamera.Instance)?.SetCameraStatByName("GeneralUIScene", true);
        ShowPlaces(result, main);
        // Only a fresh first win of the local player gets the flight, and only if the camera
        // exists. In the other cases EndFlight shows at once what would follow it.
        if (main.IsFirstWin && IsOwn && IsNew && CityRoleCamera.Instance is { } cameras)
        {
            _flight = new WinnerFlight(cameras.GetCameraTransform(Camera), cameras.GetCameraTransform(WinnersPlace));
            _celebration = StartRoutine(Celebrate(_flight));
        }
        else
            EndFlight();
    }

    /// <summary>The line-up, as posters.</summary>
    public static void Flaunt() =>
        UIShareCommon.OpenUI(AttachTab.UIShareWin, PvpStatusManager.Instance.GetHistoryPvpCombatSettlement(pvpCombatSettlement!));

    public void Share() => StartRoutine(ShareResult());

    protected override void HookEnable()
    {
        When(BackKey.Pressed, OnClose);
        // Hidden until the prize data arrives, which can be after the page has opened.
        AwardTips.Hide();
        When(PvpStatusManager.Instance.OnPvpDataDlg, ShowPrize);
        When(PvpStatusManager.Instance.Decided, ShowEnd);
    }

    /// <summary>
    /// Used by InitUI and again by ShowEnd, so it holds just what changes when the final places are
    /// known. The crown and flight are not repeated.
    /// </summary>
    void ShowPlaces(PvpCombatSettlement result, CampData main)
    {
        PvpStatusManager.Instance.ReqSettleMentAwards(main.PvpId, result.ListIsRobot);
        // A watched match or one without a place gets the neutral heading. Ranks count from 0, so
        // rank 2 reads as place 3.
        TxtTitle.Content = result.IsObserve || !main.HasPlace ? Localization.GetText("Result_GoodFight")
            : main.Rank == 0 ? Localization.GetText("Result_Victory") : Localization.GetText("Result_Place", main.Rank + 1);
        // The page must get the result as an argument, because the pages with rows do nothing
        // without it.
        _pages.Turn(main.AttachId, out _)?.InitUI(result);
    }

    void ShowEnd()
    {
        if (TakeNewest() && pvpCombatSettlement is { MainPlayCampData: { } main } result)
            ShowPlaces(result, main);
    }

    /// <summary>Some of the others still played when the player was out.</summary>
    static bool TakeNewest()
    {
        // A result from the history is never replaced, and the PvpId must match, so a later match
        // can't take over the page.
        if (pvpCombatSettlement is not { IsFromHistory: false, MainPlayCampData: { } shown }
            || PvpStatusManager.Instance.pvpCombatSettlement is not { MainPlayCampData: { } newest } result || newest.PvpId != shown.PvpId)
            return false;
        pvpCombatSettlement = result;
        return true;
    }

    /// <summary>This page itself is the picture, for a moment with its rows and without its buttons.</summary>
    IEnumerator ShareResult()
    {
        Pose(true);
        UIShareCommon.OpenUI(AttachTab.UIShareSettlement, pvpCombatSettlement);
        // Waits until the share window is gone, as the page has to keep its pose while it is being
        // pictured.
        while (UIShareCommon.HasInstance)
            yield return null;
        Pose(false);
    }

    /// <summary>
    /// For a picture the rows stand at 0 and the buttons are hidden. Afterwards the rows go back to
    /// 900 if they were away, or stay at 0.
    /// </summary>
    internal void Pose(bool isPicture)
    {
        // A running slide would otherwise go on moving the rows out of the pose.
        Tween.KillAll(pointMove);
        ((RectNode)pointMove).AnchoredPosition = new Vector2(_isAway && !isPicture ? SlideWay : 0, 0);
        Buttons.SetActive(!isPicture);
    }

    /// <summary>Some players' maps are played for a prize.</summary>
    public void ShowPrize()
    {
        var awards = PvpStatusManager.Instance;
        // Shows nothing for watched or old matches, without a jackpot, or if its currency can't be
        // created. A player without an income is shown with 0.
        if (IsOwn && pvpCombatSettlement is { IsFromHistory: false, MainPlayCampData: { } main } && awards.GetTotalJackpot() is { } total
            && GoodsData.Create(total.Id, 1) is { } currency)
            AwardTips.InitUI(total.Count, awards.GetPvpIncomes(main.PlayerStat.Id)?.Count ?? 0,
                currency.GetSpriteName(eSpriteSizeType.Null), (uint)main.Rank);
    }

    /// <summary>Every way out leads through here.</summary>
    protected override void HookDisable()
    {
        _flight?.End();
        _flight = null;
        Pose(false);
        RemoveRibbons();
        ResultEnd.Finish(pvpCombatSettlement);
    }

    /// <summary>The winner comes first, and the rows afterwards.</summary>
    IEnumerator Celebrate(WinnerFlight flight)
    {
        // The rows are invisible during the flight; EndFlight makes them visible again.
        Group.Alpha = 0;
        yield return flight.Fly();
        EndFlight();
    }

    /// <summary>
    /// Reached when the flight lands, when the player skips it, or directly from InitUI if there is
    /// none. Flight and transparency are reset before the check for a result, so the rows appear in
    /// any case.
    /// </summary>
    internal void EndFlight()
    {
        StopRoutine(_celebration);
        _flight?.End();
        _flight = null;
        Group.Alpha = 1;
        if (pvpCombatSettlement is not { MainPlayCampData: { } main } result)
            return;
        if (!result.IsObserve && main.HasPlace && main.Rank < (IsTeam ? CrownedTeams : Crowned))
            ShowWinner();
        // Silent when an older match is looked at again.
        if (IsNew)
            AudioManager.PlayEffect(Music);
        if (main.IsFirstWin && IsOwn)
            _ribbons = SceneObjectPoolMgr.Alloc(Ribbons, Party);
    }

    /// <summary>The crown falls onto the title.</summary>
    void ShowWinner()
    {
        winner.SetActive(true);
        Tween.KillAll(winner); // it may still be falling
        // Starts 260 above the resting place and keeps the horizontal position.
        winner.AnchoredPosition = new Vector2(winner.AnchoredPosition.X, _crownPlace + CrownWay);
        Tween.MoveAnchoredY(winner, _crownPlace, CrownTime).SetEase(Ease.OutBounce);
    }

    void RemoveRibbons()
    {
        // The ribbons come from a pool, so they are given back, and the field is cleared so that
        // this happens once.
        if (_ribbons != null)
            SceneObjectPoolMgr.Recycle(_ribbons);
        _ribbons = null;
    }

    void OnClose()
    {
        // The first press only ends the flight; leaving takes another one.
        if (_flight != null) // a click shows the rows at once
        {
            EndFlight();
            return;
        }
        UIPopupRating.OpenUI(pvpCombatSettlement);
        if (!UIPopupRating.HasInstance)
            UIHallMainPlayer.CloseResult();
    }

    /// <summary>
    /// Also decides the buttons, since they depend on whether the rows are away. It reads
    /// pvpCombatSettlement, so the result must be set before.
    /// </summary>
    void Slide(bool away)
    {
        _isAway = away;
        Tween.MoveAnchoredX((RectNode)pointMove, away ? SlideWay : 0, SlideTime);
        Arrow.SetSpriteDynamic(away ? "glyph_arrow" : "glyph_podium");
        Arrow.Node.LocalAngles = new Vector3(0, 0, away ? 180 : 0);
        var rank = pvpCombatSettlement?.MainPlayCampData is { } main ? (int)main.Rank : 0;
        // Needs an own result among the first three places, with at least one piece, a build
        // channel other than "cb" and the function switched on.
        var canShowOff = IsOwn && pvpCombatSettlement!.MainPlayCampData is { HasPlace: true, PlayerStat.ChessList.Count: > 0 }
            && rank <= LastShowOff && AppUtil.GetBuildChannelId() != "cb"
            && OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ShareChampion);
        BtnFlaunt.SetActive(!away && canShowOff);
        // Never together with BtnFlaunt. A lone player with rank 3 gets neither button: too low to
        // show off, too high for advice.
        BtnPromote.SetActive(!away && IsOwn && !canShowOff && rank >= (IsTeam ? FirstTeamPromote : FirstPromote)
            && OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_MoreStronger));
        BtnShare.SetActive(away && IsOwn && OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_ShareBattle));
        BtnReportPlayer.SetActive(!away && pvpCombatSettlement is { IsFromHistory: false, IsObserve: false });
    }
}
