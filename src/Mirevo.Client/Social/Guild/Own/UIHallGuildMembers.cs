namespace Mirevo.Client.Social;

/// <summary>The guild's members, applicants, and players to invite. The chosen one stands beside the list.</summary>
[Until(Stay.Page)]
[ResourceConfig("UI/Templates/Hall/Guild/UIHallGuildMembers")]
public class UIHallGuildMembers : UIGuildBase<UIHallGuildMembers>, IScreen<UIHallGuildMembers>
{
    const float MenuGap = 60, StateInterval = 300;

    public UICommonMenu UICommonMenu;
    public UIGuildListView UIGuildMemberView, UIGuildApplyView, UIGuildPlayerInviteView;
    public GoodsShow Show;
    public Node ButtonInfo, ButtonRole, ButtonPass, ButtonRefused, ButtonInvite, ButtonSearch, ButtonRefresh;

    uint _tab, _skin;
    GoodsDataChessPlayer? _avatar;

    static GuildManager Guilds => GuildManager.Instance;

    static CGuild Guild => Guilds.Guild;

    UIGuildListView Shown => _tab switch
    {
        AttachTab.UIGuildApplyView => UIGuildApplyView,
        AttachTab.UIGuildPlayerInviteView => UIGuildPlayerInviteView,
        _ => UIGuildMemberView,
    };

    string ChosenId => Shown.SelectData?.Id ?? "";

    /// <param name="arg">The <see cref="AttachTab"/> of a list.</param>
    public static void OpenUI(object? arg = null)
    {
        var tab = TabOf(arg);
        if (Guilds.HasGuild(showTips: true) && (RightFor(tab) is not { } right || Guilds.HasAuthority(right, showTips: true)))
            HallGuildMemberState.Enter(tab);
    }

    /// <summary>Called by the lobby state of this window; use <see cref="OpenUI"/> elsewhere.</summary>
    public static void ShowUI(object? arg = null)
    {
        IsVisable = true;
        if (HasInstance)
            Instance.ShowMenu(TabOf(arg));
    }

    public void ShowInfo()
    {
        if (SelfPlayerInfo.IsSelf(ChosenId))
            UIPopupTips.ShowLocalized("Ranking_7");
        else
            PlayerInfoManager.Instance.RequestPlayerDetailInfo(ChosenId, static player =>
            {
                if (player != null && IsVisable)
                    FunctionSkip.OpenUI("UIHallMainPlayer", player);
            });
    }

    public void ChangeRole() => UIGuildMemberManagement.OpenUI(Guild.GetMember(ChosenId));

    public void Approve() => Guilds.ReqGuildApprove(ChosenId, isReject: false);

    public void Refuse() => Guilds.ReqGuildApprove(ChosenId, isReject: true);

    public void Invite() => Guilds.ReqGuildInvite(ChosenId);

    public static void Search() => UIGuildFindPlayer.ShowPopup();

    public void Refresh() => Guilds.ReqGuildRecommendPlayers(UIGuildPlayerInviteView.IsShowLocalArena, showTips: true);

    public override void OnClose() => HallGuildMemberState.GoBack();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        UICommonMenu.ConfigStretch(eCommonMenuStretch.autoSize);
        Show.Release();
        When(UIGuildMemberView.Selected, ShowPlayer);
        When(UIGuildApplyView.Selected, ShowPlayer);
        When(UIGuildPlayerInviteView.Selected, ShowPlayer);
        RegEventHandler<CEvent.GuildListRefresh>(change =>
        {
            if (change.HasOthers)
                UIGuildPlayerInviteView.Renew();
            ShowList();
        });
        CallRepeating(ShowList, StateInterval, StateInterval);
        RegEventHandler<CEvent.GuildMemberRoleChange>(change =>
        {
            if (change.changedMembers.Exists(member => SelfPlayerInfo.IsSelf(member.Player)))
                ShowMenu(_tab); // other rights, other lists
        });
    }

    protected override void OnVisable()
    {
        base.OnVisable();
        Follow(ShowList, PlayerInfoManager.Instance.PlayerBaseInfoUpdateDlg, PlayerInfoManager.Instance.OnPlayerStatusChange);
    }

    /// <summary>The stage is for the figures of other windows now.</summary>
    protected override void OnInvisable() => ReleaseAvatar();

    protected override void LeaveGuild() => HallGuildMemberState.ReturnToLobby();

    static uint TabOf(object? arg) => arg is IConvertible ? Convert.ToUInt32(arg, null) : AttachTab.UIGuildMemberView;

    static int? RightFor(uint tab) => tab switch
    {
        AttachTab.UIGuildApplyView => GuildAuthorityType.DealApply,
        AttachTab.UIGuildPlayerInviteView => GuildAuthorityType.Invite,
        _ => null,
    };

    void ShowMenu(uint tab)
    {
        List<Contex> entries = [Contex.Creat(AttachTab.UIGuildMemberView, Localization.GetText("Guild_MainPage_UIButtom_02"))];
        if (Guilds.HasAuthority(GuildAuthorityType.DealApply))
            entries.Add(Contex.Creat(AttachTab.UIGuildApplyView, Localization.GetText("Guild_Join_UIButtom_02"), Guild.HasApplyRedPoint));
        if (Guilds.HasAuthority(GuildAuthorityType.Invite))
            entries.Add(Contex.Creat(AttachTab.UIGuildPlayerInviteView, Localization.GetText("Guild_Join_UITab_02")));
        UICommonMenu.CreateMenu(entries, tab, entry => Turn(entry.id), null, MenuGap);
    }

    void Turn(uint tab)
    {
        if (tab != _tab)
        {
            _tab = tab;
            Shown.Renew();
        }
        HallGuildMemberState.Remember(tab);
        UIGuildMemberView.Node.SetActive(tab == AttachTab.UIGuildMemberView);
        UIGuildApplyView.Node.SetActive(tab == AttachTab.UIGuildApplyView);
        UIGuildPlayerInviteView.Node.SetActive(tab == AttachTab.UIGuildPlayerInviteView);
        ShowList();
        if (tab == AttachTab.UIGuildPlayerInviteView && Guild.InvitePlayers.Count == 0)
            Guilds.ReqGuildRecommendPlayers(UIGuildPlayerInviteView.IsShowLocalArena);
    }

    void ShowList()
    {
        if (!IsVisable)
            return; // comes up to date when it is shown again
        IEnumerable<CGuild.GuildPlayerBase> players = _tab switch
        {
            AttachTab.UIGuildApplyView => Guild.ApplyPlayers,
            AttachTab.UIGuildPlayerInviteView => Guild.InvitePlayers,
            _ => Guild.Members,
        };
        foreach (var player in players)
            player.BaseInfo?.CheckUpdateStatus(true);
        Shown.Show([.. players.Where(static player => player.CanBeShown)], Guild.baseInfo.Country);
        UICommonMenu.RefreshPointShow();
    }

    void ShowPlayer(IGuildComparer? entry)
    {
        ButtonInfo.SetActive(entry != null);
        ButtonRole.SetActive(GuildUtility.CheckCanChangeTargetRole(entry as CGuild.Member));
        ButtonPass.SetActive(entry is CGuild.ApplyPlayer);
        ButtonRefused.SetActive(entry is CGuild.ApplyPlayer);
        ButtonInvite.SetActive(entry is CGuild.InvitePlayer);
        ButtonSearch.SetActive(_tab == AttachTab.UIGuildPlayerInviteView);
        ButtonRefresh.SetActive(_tab == AttachTab.UIGuildPlayerInviteView);
        if (entry == null)
            ReleaseAvatar();
        else
            PlayerInfoManager.Instance.RequestPlayerDetailInfo(entry.Id, player =>
            {
                if (IsDestroyed || !IsVisable)
                    return;
                if (entry.Id != ChosenId)
                    ShowPlayer(Shown.SelectData); // was chosen while this one was being asked for
                else if (player?.ChessPlayer is { } avatar)
                    ShowAvatar(avatar);
            }, isWait: false);
    }

    void ReleaseAvatar()
    {
        _avatar = null;
        Show.Release();
    }

    /// <summary>A figure that looks the same stays as it is, also when news refresh the list.</summary>
    void ShowAvatar(GoodsDataChessPlayer avatar)
    {
        if (avatar.CurrentSkinId == _skin && avatar.CheckChessPlayerEqual(_avatar))
            return;
        (_avatar, _skin) = (avatar, avatar.CurrentSkinId);
        Show.ShowAvatar(avatar);
    }
}

/// <summary>Whoever looks at a profile comes back to the same person in the same list.</summary>
public class HallGuildMemberState : ScreenState<HallGuildMemberState, UIHallGuildMembers>;
