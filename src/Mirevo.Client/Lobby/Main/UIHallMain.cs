namespace Mirevo.Client.Lobby;

/// <summary>The main screen of the lobby: the way into a match, and to everything else.</summary>
[ResourceConfig("UI/Templates/Hall/HallMain/UIHallMain")]
public partial class UIHallMain : UIMenu<UIHallMain>
{
    /// <summary>Page of the activities for players who come back.</summary>
    const int ReturnPage = 4;
    const float FadeInTime = .5f;

    /// <summary>Milliseconds between two looks at what changes by itself.</summary>
    const float LookInterval = 1000;

    CityCenterButton _cityRankButton, _cityPicButton, _citySpectator, _cityPunishmentButton, _cityInvitedBtn, _cityReturnButton;
    CityCenterButton _cityFisterWinButton, _cityGuildButton, _cityCommunityBtn;
    Tween tween;

    UILink Links => field ??= Get<UILink>()!;

    public UICityStartChess? uiStartChess => Links.Get<UICityStartChess>("UICityStartChess");

    /// <summary>Back to the main screen, from any other one.</summary>
    public static void OpenUI(object? arg = null)
    {
        if (HallState.IsInstanceActive && !HallMainState.IsInstanceActive)
            HallState.Instance.Fsm.EnterState(HallMainState.Name, arg);
    }

    /// <summary>Makes the window. Only the lobby's own chain of windows does so.</summary>
    public static new void ShowPopup(Node? parent = null)
    {
        if (HallState.IsInstanceActive && !HasInstance)
            UIMenu<UIHallMain>.ShowPopup(parent);
    }

    protected override void OnInitialize()
    {
        FindButtons();
        BindButtons();
        BindBonuses();
        _cityPunishmentButton.Node.SetActive(false);
        _cityFisterWinButton.Node.SetActive(!SelfPlayerInfo.PlayerInfo.IsDailyFirstWin);
        _cityCommunityBtn.Node.SetActive(SkipAppConfig.Instance.GetCurChannelIsShow());

        var group = Node.GetOrAdd<CanvasGroup>();
        group.Alpha = 0;
        tween = Tween.Fade(group, 1, FadeInTime).SetRealTime();

        ActivityManager.Instance.DataChgDlg += UpdateActivitiesState;
        CEventManager.RegEventHandler<CEvent.GuildListRefresh>(this, OnGuildListRefresh);
        CEventManager.RegEventHandler<CEvent.GuildChange>(this, OnGuildChange);
    }

    protected override void OnUninitialize()
    {
        tween.Kill();
        ActivityManager.Instance.DataChgDlg -= UpdateActivitiesState;
        CEventManager.UnregEventHandler(this);
    }

    protected override void OnVisable()
    {
        UIToolBar.OpenUI(0, 0, showSwitchBtn: true);
        CitySceneManager.Instance.SetSceneUIBgByPlayerInfo(SelfPlayerInfo.PlayerInfo, showMainScene: true);
        UpdateActivitiesState();
    }

    protected override void OnInvisable()
    {
        UIToolBar.IsVisable = false;
        foreach (var figure in CBaseObjectDict.All)
            figure.StopAudioHandle();
    }

    protected override void HookUpdate()
    {
        if (!Util.OperateCD.IsOperate("UpdateTimeHallMain", LookInterval))
            return;
        LookForPunishment();
        ShowBonuses();
        LookForInvitations();
    }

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
            _cityGuildButton.UpdateRedPoint(GuildManager.Instance.HasRedPoint());
    }

    /// <summary>A guild has let the player in.</summary>
    void OnGuildChange(object? sender, CEvent.GuildChange change)
    {
        if (!change.isAutoJoin || !IsVisable)
            return;
        if (UIChat.IsVisable)
            UIChat.DestroyInstance();
        UIHallGuildMain.OpenUI(null);
    }
}
