namespace Mirevo.Client.Lobby;

/// <summary>The main screen of the lobby, from which players start matches and reach all other screens.</summary>
[ResourceConfig("UI/Templates/Hall/HallMain/UIHallMain")]
[Until(Stay.Screen, order: 2), Bar(ToolBarShowType.All, ToolBarShowType2.All)]
public partial class UIHallMain : UIMenu<UIHallMain>
{
    /// <summary>Page of the activities for returning players.</summary>
    const int ReturnPage = 4;
    const float FadeInTime = .5f;

    /// <summary>Seconds between updates of values that change over time.</summary>
    const float LookInterval = 1;

    [Authored] CityCenterButton _cityRankButton, _cityMailButton, _citySpectator, _cityPunishmentButton, _cityInvitedBtn, _cityReturnButton;
    [Authored] CityCenterButton _cityFisterWinButton, _cityGuildPanel, _communityButton;
    [Authored] CityPassportBtn _cityPassportBtn;
    [Authored] UICityStartChess _uiCityStartChess;
    Tween _tween;

    public UICityStartChess uiStartChess => _uiCityStartChess;

    /// <summary>Returns to the main screen from any other.</summary>
    public static void OpenUI(object? arg = null)
    {
        if (HallState.IsInstanceActive && !HallMainState.IsInstanceActive)
            HallMainState.Enter(arg);
    }

    /// <summary>Creates the window. Called only by <see cref="HallMainState"/>; use <see cref="OpenUI"/> elsewhere.</summary>
    public static new void ShowPopup(Node? parent = null)
    {
        if (HallState.IsInstanceActive && !HasInstance)
            UIMenu<UIHallMain>.ShowPopup(parent);
    }

    protected override void OnInitialize()
    {
        BindButtons();
        BindBonuses();
        _cityPunishmentButton.Node.SetActive(false);
        _communityButton.Node.SetActive(SkipAppConfig.Instance.GetCurChannelIsShow());

        var group = Node.GetOrAdd<CanvasGroup>();
        group.Alpha = 0;
        _tween = Tween.Fade(group, 1, FadeInTime).SetRealTime();

        CEventManager.RegEventHandler<CEvent.GuildListRefresh>(this, OnGuildListRefresh);
        CEventManager.RegEventHandler<CEvent.GuildChange>(this, OnGuildChange);
        AtEnd(() => CEventManager.UnregEventHandler(this));
    }

    protected override void OnUninitialize() => _tween.Kill();

    protected override void OnVisable()
    {
        CitySceneManager.Instance.SetSceneUIBgByPlayerInfo(SelfPlayerInfo.PlayerInfo, showMainScene: true);
        Follow(ActivityManager.Instance.DataChgDlg, UpdateActivitiesState);
        Follow(SelfPlayerInfo.UpdatePassDayCallback,
            () => _cityFisterWinButton.Node.SetActive(!SelfPlayerInfo.PlayerInfo.IsDailyFirstWin));
        Repeat(LookAround, 0, LookInterval);
        var pass = BattlePassportMgr.Instance;
        Follow(_cityPassportBtn.Refresh, pass.DataChgDlg, pass.BPStarChgDlg, pass.BattlePassportChgDlg, pass.UnlockStateDlg,
            pass.OnPassportPeriodEnd, pass.LobbyNewsDlg);
        When(pass.LobbyNewsDlg, TellNews);
        When(SeasonMgr.Instance.LobbyNewsDlg, TellNews);
        When(ActivityManager.Instance.PunishmentChangeDlg, TellNews);
        Follow(ChessCardResManager.Instance.NewStarsChanged, () => _cityMailButton.UpdateRedPoint(HasNewHeroes()));
        Follow(() => _citySpectator.UpdateRedPoint(TournamentMgr.Instance.IsTournamentGameOpen()),
            SpectatorMgr.Instance.thirdPvpInfosChangeCallback, TournamentMgr.Instance.OnTournamentStatusChange);
    }

    protected override void OnInvisable()
    {
        foreach (var figure in CBaseObjectDict.All)
            figure.StopAudioHandle();
    }

    /// <summary>At what nobody tells.</summary>
    void LookAround()
    {
        LookForPunishment();
        ShowBonuses();
        LookForInvitations();
    }

    static void TellNews() => PopupManager.Instance.OpenPopup();

    void LookForPunishment()
    {
        var isPunished = ActivityManager.Instance.CheckActByTypeByShow(ActivityType.Punishment);
        _cityPunishmentButton.Node.SetActive(isPunished);
        if (!isPunished)
            UIPopupPunishment.DestroyInstance();
    }

    void LookForInvitations()
    {
        var count = TeamManager.Instance.GetInvitedCnt();
        _cityInvitedBtn.Node.SetActive(count > 0);
        if (count > 0)
            _cityInvitedBtn.UpdateTextName(count.ToCachedString());
    }

    void UpdateActivitiesState()
    {
        _cityReturnButton.Node.SetActive(ActivityManager.Instance.GetPageActivity(ReturnPage).Count > 0);
        _cityReturnButton.UpdateRedPoint(ActivityManager.Instance.ChecRedPointShowByPageType(ReturnPage));
    }

    void OnGuildListRefresh(object? sender, CEvent.GuildListRefresh change)
    {
        if (change.listType is GuildAttachTitleType.GuildInvite or GuildAttachTitleType.GuildApply)
            _cityGuildPanel.UpdateRedPoint(GuildManager.Instance.HasRedPoint());
    }

    /// <summary>The player has joined a guild.</summary>
    void OnGuildChange(object? sender, CEvent.GuildChange change)
    {
        if (!change.isAutoJoin || !IsVisable)
            return;
        if (UIChat.IsVisable)
            UIChat.DestroyInstance();
        UIHallGuildMain.OpenUI(null);
    }
}
