namespace Mirevo.Client.Lobby;

/// <summary>The side panel with friends and the team, from which the player invites others.</summary>
[ResourceConfig(resKey), Until(Stay.Screen)]
public class UIHallSocialPanel : UIMenu<UIHallSocialPanel>
{
    public const string resKey = "UI/Templates/Hall/SocialPanel/UIHallSocialPanel";
    const string RefreshKey = "UpdateFriendState";
    const float RefreshInterval = 1000;

    static readonly GroupType[] _roomGroups = [GroupType.Team, GroupType.Observer, GroupType.Judge];
    static readonly (GroupType, FRIENDTYPE)[] _friendGroups = [(GroupType.Follow, FRIENDTYPE.Follow), (GroupType.Fans, FRIENDTYPE.Fans),
        (GroupType.Blacklist, FRIENDTYPE.Blacklist)];

    /// <summary>Seconds and distance of the slide.</summary>
    public float MoveDelay, MoveDuration = .2f, Offset = 470;

    public Curve GoMoveCurve = Curve.Smooth(0, 0, 1, 1);

    public Node Mask, SearchPanel, ClearFilterBtn, TabTeam, Nobody, ZembotBtn, ZembotTip;
    public RectNode MessengerBtn;

    /// <summary>Recommending the game still earns today's reward.</summary>
    public Node Tips;
    public TabButtonGroup FriendsAndTeam;
    public InputField FilterInputField;
    public Text ResultText, TabTeamText;
    public Image TeamIcon;
    public ScrollViewFiller FriendsScrollView;
    public Node Row;
    public ScrollView TeamGroups;
    public TeamGroupItemView TeamGroup;
    public SwitchButton togInvisible;

    readonly List<SocialEntry> _entries = [];
    readonly List<TeamGroupItemView> _teamGroups = [];
    readonly HashSet<GroupType> _open = [];

    /// <summary>Who stands where. Whoever comes online keeps the place, or a click would hit somebody else.</summary>
    readonly Dictionary<GroupType, List<string>> _places = [];
    Vector3 _originPos;
    MoveType _moveType;
    string _purpose = "";
    bool _isPlaying, _hadTeam;

    /// <summary>Something has changed that is shown here.</summary>
    bool _isOld;

    static TeamManager Team => TeamManager.Instance;

    static int VisibilityState => SelfPlayerInfo.FriendInvisible ? 0 : 1;

    /// <summary>Gets the player that is clicked, in place of the menu.</summary>
    public Action<PlayerInfo>? Chosen { get; private set; }

    bool IsTeamShown => Team.HasTeam && FriendsAndTeam.CurIndex == 1;

    /// <param name="parent">The node to stand on.</param>
    public static void OpenUI(object? parent)
    {
        if (OnlineState.InMatch && UIChat.HasInstance)
            UIChat.Instance.Close(); // it lies in the same place
        if (!HasInstance && parent is Node place && !(OnlineState.InLobby && HallState.Instance.Fsm.IsTransition))
            Create(resKey, useBundle: true, place);
    }

    /// <summary>Lets the player choose somebody, and closes then.</summary>
    /// <param name="purpose">Says what a click does.</param>
    public static void Choose(Node parent, string purpose, Action<PlayerInfo> chosen)
    {
        OpenUI(parent);
        if (!HasInstance)
            return;
        Instance._purpose = purpose;
        Instance.Chosen = player =>
        {
            Instance.SlideAway();
            chosen(player);
        };
        Instance._open.UnionWith([GroupType.Follow, GroupType.Fans]);
        Instance.RefreshUI();
    }

    /// <param name="moveType"><see cref="MoveType.ToRight"/> slides in, <see cref="MoveType.Right"/> slides out and closes.</param>
    public void OnTweenMove(MoveType moveType)
    {
        if (_isPlaying)
            return;
        (_isPlaying, _moveType) = (true, moveType);
        Mask.SetActive(moveType == MoveType.ToRight);
        if (moveType == MoveType.ToRight && AudioManager.HasInstance)
            AudioManager.Instance.PlaySound("Sound/UI:SideBar_RollOut", AudioGroupType.Effect);
        Node.LocalPosition = _originPos;
        UITweenMove.Play(Node, Offset, MoveDuration, MoveDelay, LoopKind.Restart, moveType, playOnce: true,
            curve: GoMoveCurve, action: () =>
            {
                _isPlaying = false;
                if (_moveType == MoveType.Right)
                    Close();
            });
    }

    public void RefreshUI()
    {
        _isOld = false;
        TeamGroups.Node.SetActive(IsTeamShown);
        FriendsScrollView.Node.SetActive(!IsTeamShown);
        if (IsTeamShown)
        {
            Nobody.SetActive(false);
            _teamGroups.ShowFor(Team.CustomInfo.SettingData?.TeamType == TEAMTYPE.Observer ? _roomGroups : _roomGroups[..1],
                TeamGroup, TeamGroups.Content!, static (view, group) => view.RefreshByType(group));
            return;
        }
        _entries.Clear();
        if (FilterInputField.Text is { Length: > 0 } name)
            ListFound(name);
        else
            ListFriends();
        ResultText.Content = FilterInputField.Text == "" ? _purpose : Localization.GetText("Social_FilterResult", _entries.Count);
        Nobody.SetActive(_entries.Count == 0);
        (FriendsScrollView.Template, FriendsScrollView.ItemsParams) = (Row, _entries);
        FriendsScrollView.RefreshItems();
    }

    /// <summary>Folds or unfolds a group.</summary>
    public void OnExpandClicked(GroupType group)
    {
        if (!_open.Remove(group))
            _open.Add(group);
        _places.Remove(group);
        AudioManager.PlayEffect(_open.Contains(group) ? "Sound/UI:boxup" : "Sound/UI:boxdown");
        if (group == GroupType.Fans)
            FriendsDataMgr.Instance.ClearNewTabByType(FRIENDTYPE.Fans);
        RefreshUI();
    }

    public void SlideAway() => OnTweenMove(MoveType.Right);

    /// <summary>For friends who aren't in the game now, or don't know it yet.</summary>
    public void AskMessenger()
    {
        var menu = UIPopupButtonMenu.Show(MessengerBtn);
        menu.AddButton(Localization.GetText("Team_13"), "ui_btn_icon", Team.InviteFromMessenger);
        menu.AddButton(Localization.GetText("MainPlayer_Share"), "ui_btn_icon", RecommendGame);
    }

    public void AskHelper()
    {
        SlideAway();
        ZembotSetAction.Instance.onOpenButtonClick();
    }

    public void ClearFilter() => FilterInputField.Text = "";

    public void AddFriend() => UIPopupAddFriendMenu.ShowPopup();

    protected override void OnInitialize()
    {
        AdjustToContainer();
        _originPos = Node.LocalPosition;
        Row.SetActive(false);
        When(UIBubble.LineupOpened, DestroyInstance);
        MessengerBtn.SetActive(!OnlineState.InMatch && OrskParam.CanInviteFromMessenger);
        ZembotBtn.SetActive(!OnlineState.InMatch && OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_Zembot));
        FilterInputField.OnChanged.Add(text =>
        {
            ClearFilterBtn.SetActive(text != "");
            _places.Remove(GroupType.Filter);
            RefreshUI();
        });
        FriendsAndTeam.TabClickEvent.Add(tab =>
        {
            FriendsAndTeam.CurIndex = tab;
            ShowTab();
        });
        togInvisible.CurState = VisibilityState;
        togInvisible.StateChangeCallback += state => SelfPlayerInfo.ReqSetFriendInvisible(state == 0, _ => ShowVisibility());
    }

    protected override void OnVisable()
    {
        if (Team.IsWatching)
            FriendsDataMgr.Instance.SetCompetitor();
        _hadTeam = Team.HasTeam; // who opens the panel wants to invite
        Follow(RefreshTopGroup, Team.RefreshTeamStatus);
        Follow(ShowFriends, FriendsDataMgr.Instance.OnFriendDataChange);
        Follow(ZembotSetAction.Instance.UpdataZembotRedTip, ShowHelperTip);
        SetCurTipState();
        When(SelfPlayerInfo.UpdateShareRewardTip, _ => SetCurTipState());
        When(PlayerInfoManager.Instance.PlayerBaseInfoUpdateDlg, () => _isOld = true);
        When(PlayerInfoManager.Instance.OnPlayerStatusChange, () => _isOld = true);
        OnTweenMove(MoveType.ToRight);
    }

    protected override void OnInvisable() => UIPopupPlayerMenu.DestroyInstance();

    /// <summary>Rows keep their place for a while, and as long as a menu belongs to one.</summary>
    protected override void HookUpdate()
    {
        if (_moveType != MoveType.ToRight || !Util.OperateCD.IsOperate(RefreshKey, RefreshInterval) || UIPopupPlayerMenu.HasInstance)
            return;
        AskForNews();
        if (_isOld)
            RefreshUI();
    }

    void AskForNews()
    {
        foreach (var id in Team.MemberIds)
            PlayerInfoManager.Instance.GetPlayerInfo(id)?.CheckUpdateStatus(true);
        foreach (var (_, type) in _friendGroups)
            FriendsDataMgr.Instance.GetFriendsOnlineCnt(type, out _);
        if (_open.Contains(GroupType.Fans))
            FriendsDataMgr.Instance.LoadMoreFans(); // goes on by itself while one looks at them
    }

    static void RecommendGame()
    {
        if (!ShareMgr.Instance.CheckAppInstall((CHANELTYPE)OrskParam.CurrentType)
            || !ShareMgr.Instance.RecommendGame("tibbowix.png", eVornScene.Invitation))
            return;
        ShareMgr.Instance.SendShareQuorrInfo([(int)eShareCommonType.Invite, 1]);
        ShareMgr.Instance.SendShareRewardRequest(eShareCommonType.Invite);
    }

    void SetCurTipState() => Tips.SetActive(OrskParam.IsOrskChannel && SelfPlayerInfo.ShareRewardIsGet((int)DailyShareType.FriendInvite));

    void ShowHelperTip() => ZembotTip.SetActive(ZembotSetAction.Instance.GetZembotRedState);

    void ShowVisibility()
    {
        if (!IsDestroyed && togInvisible.CurState != VisibilityState)
            togInvisible.Switch(isCallback: false); // the answer is no new wish
    }

    void RefreshTopGroup()
    {
        TabTeam.SetActive(Team.HasTeam);
        TabTeamText.Content = Localization.GetText(Team.IsRoom ? "Create_Room_Room_3" : "Friend_Team_Title");
        if (!Team.HasTeam || FriendsAndTeam.CurIndex < 0)
            FriendsAndTeam.CurIndex = 0;
        else if (!_hadTeam)
            FriendsAndTeam.CurIndex = 1;
        _hadTeam = Team.HasTeam;
        ShowTab();
    }

    void ShowFriends()
    {
        if (UIPopupPlayerMenu.HasInstance)
            _isOld = true;
        else
            RefreshUI();
    }

    void ShowTab()
    {
        SearchPanel.SetActive(!IsTeamShown);
        TeamIcon.SetSpriteDynamic((Team.IsRoom ? "ui_hyl_roomicon" : "ui_haoyou_zuduiicon") + (IsTeamShown ? "" : "2"));
        RefreshUI();
    }

    void ListFriends()
    {
        foreach (var (group, type) in _friendGroups)
        {
            var online = FriendsDataMgr.Instance.GetFriendsOnlineCnt(type, out var all);
            if (group == GroupType.Fans)
                all = Math.Max(all, (int)FriendsDataMgr.Instance.fansCount);
            List(group, $"{Localization.GetText($"Social_FriendsGroupTitle_{group}")} ({online}/{all})",
                FriendsDataMgr.Instance.GetSortedFriendIdsByType(type));
        }
        if (Team.IsWatching && FriendsDataMgr.Instance.GetSortedFriendIdsByType(FRIENDTYPE.Competitor) is { Count: > 0 } players)
            List(GroupType.Team, $"{Localization.GetText("Social_FriendsGroupTitle_Team")} ({players.Count}/{players.Count})", players);
    }

    void List(GroupType group, string title, List<string> ids)
    {
        var isOpen = _open.Contains(group);
        _entries.Add(new SocialEntry(group, "", title, isOpen));
        if (isOpen)
            ListPlayers(group, ids);
    }

    void ListPlayers(GroupType group, List<string> ids)
    {
        List<string> places = [.. _places.GetValueOrDefault(group, []).Intersect(ids).Union(ids)];
        if (ids.TrueForAll(IsStateKnown)) // until then nobody has found a place
            _places[group] = places;
        foreach (var id in places)
            _entries.Add(new SocialEntry(group, id));
    }

    static bool IsStateKnown(string id) =>
        PlayerInfoManager.Instance.GetPlayerInfo(id, false)?.playerStatusInfo is { Id.Length: > 0 };

    void ListFound(string name)
    {
        var known = FriendsDataMgr.Instance.GetSortedFriendIdsByType(FRIENDTYPE.Follow)
            .Union(FriendsDataMgr.Instance.GetSortedFriendIdsByType(FRIENDTYPE.Fans));
        ListPlayers(GroupType.Filter, [.. known.Where(id =>
            PlayerInfoManager.Instance.GetPlayerInfo(id)?.UserName.Contains(name, StringComparison.OrdinalIgnoreCase) == true)]);
    }
}
