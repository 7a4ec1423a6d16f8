namespace Mirevo.Client.Lobby;

/// <summary>What the player can do with another player.</summary>
[ResourceConfig("UI/Templates/Common/UIPopupPlayerMenu"), AutoCreateSingleton]
[Until(Stay.Screen)]
public class UIPopupPlayerMenu : ButtonMenu<UIPopupPlayerMenu>
{
    const string Sprite = "ui_btn_icon";

    PlayerInfo? _player;
    Action? _closeCallback;
    RectNode? _anchor;
    Vector3 _openedAt;
    (bool IsFollowed, bool IsBlocked) _offered;

    public string UserId => _player?.UserId ?? "";

    (bool IsFollowed, bool IsBlocked) Relation => (FriendsDataMgr.Instance.CheckFriendStatuByIdByType(UserId, FRIENDTYPE.Follow),
        FriendsDataMgr.Instance.IsPlayerInBlacklist(UserId));

    /// <param name="anchor">The menu opens at its right edge.</param>
    /// <param name="message">What the player has said, to be able to report it.</param>
    public static void ShowMenu(PlayerInfo player, GroupType group, RectNode anchor, Action? closeCallback, ChatMsgData? message = null)
    {
        var isSelf = SelfPlayerInfo.IsSelf(player.UserId);
        if (isSelf && message != null)
            ShowOwn();
        if (isSelf && (message != null || OnlineState.InMatch))
            return;
        DestroyInstance();
        var menu = Show(PlaceBeside(anchor));
        (menu._player, menu._closeCallback, menu._anchor, menu._openedAt) = (player, closeCallback, anchor, PlaceBeside(anchor));
        menu._offered = menu.Relation;
        if (group == GroupType.Blacklist)
            menu.AddBlocking();
        else if (SelfPlayerInfo.IsSelf(player.UserId))
            menu.AddOwn();
        else
            menu.AddAll(group, message);
    }

    public static bool IsOpenAt(RectNode anchor) => HasInstance && Instance._anchor == anchor;

    /// <summary>What it opened for isn't there any more.</summary>
    public static void CloseAt(RectNode anchor)
    {
        if (IsOpenAt(anchor))
            Instance.Close();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        When(FriendsDataMgr.Instance.OnFriendDataChange, () =>
        {
            if (Relation != _offered)
                Close(); // "Follow" would mean the opposite now
        });
    }

    protected override void OnUninitialize() => _closeCallback?.Invoke();

    /// <summary>In a list that is scrolled it stays with its row, and goes with it.</summary>
    protected override void HookUpdate()
    {
        if (_anchor is not { ActiveInTree: true })
            Close();
        else if (PlaceBeside(_anchor) is var place && place != _openedAt)
            MoveTo(_openedAt = place);
    }

    static Vector3 PlaceBeside(RectNode anchor) => anchor.Position + new Vector3(anchor.Rect.Right * anchor.Scale.X, 0, 0);

    /// <summary>The player has clicked on the own face beside a message.</summary>
    static void ShowOwn()
    {
        if (OnlineState.InMatch)
            UIPopupTips.ShowLocalized("Friend_FollowFriendIsMeslf");
        else
            OpenProfile(SelfPlayerInfo.UserId);
    }

    void AddOwn()
    {
        AddProfile();
        if (TeamManager.Instance.HasTeam)
            Add("Team_15", static () => UIHeadInfoBtn.AskToLeave("Team_15"));
    }

    void AddAll(GroupType group, ChatMsgData? message)
    {
        var (id, player) = (UserId, _player!);
        var isMember = group is GroupType.Team or GroupType.Judge or GroupType.Observer;
        if (!OnlineState.InMatch)
            AddProfile();
        Add("PopPlayerMenu_1", () =>
        {
            if (!PlayerInfoManager.Instance.CheckIsPS4Only(id, true))
                UIChat.OpenUI(id);
        });
        // Nobody asks for the status of a stranger who speaks.
        var isHere = player.CanInvite || message != null && player.playerStatusInfo is not { Id.Length: > 0 };
        if (group == GroupType.Filter && !OnlineState.InMatch && isHere && !TeamManager.Instance.IsInTeam(id))
            Add("PopPlayerMenu_7", () => FriendItemView.Invite(player));
        if (isMember && !OnlineState.InMatch && TeamManager.Instance.IsCaptain(SelfPlayerInfo.UserId))
            Add("PopPlayerMenu_2", () => TeamManager.Instance.ReqKickOffPlayer(id, false, 0));
        Add(_offered.IsFollowed ? "PopPlayerMenu_4" : "PopPlayerMenu_3",
            () => FriendsDataMgr.Instance.OnFollowOrUnfollow(id));
        if (group is GroupType.Follow or GroupType.Fans && (CHANELTYPE)OrskParam.CurrentType == CHANELTYPE.Parlo
            && OrskFuncConfig.GetOrskFuncOpen(OrskFuncType.Orsk_AddFreindToParlo))
            Add("PopPlayerMenu_9", player.AddOnMessenger);
        if (!isMember && GuildUtility.CheckPlayerCanInvite(player))
            Add("PopPlayerMenu_8", () => GuildManager.Instance.ReqGuildInvite(id));
        AddBlocking();
        if (message is not { } said)
            return;
        if (said.Msg != "")
            Add("Chat_Report12", () => PlayerReportMgr.Instance.PlayerChatReport(id, said.Msg, said.UserName, said.SendTime));
        Add("Chat_Report13", () => PlayerReportMgr.Instance.PlayerNameReport(id, said.UserName));
    }

    void AddBlocking()
    {
        var id = UserId;
        if (_offered.IsBlocked)
            Add("PopPlayerMenu_6", () => FriendsDataMgr.Instance.RemovePlayerFromBlacklist(id, isNeedConfirm: true));
        else
            Add("PopPlayerMenu_5", () => FriendsDataMgr.Instance.AddPlayerToBlacklist(id, isNeedConfirm: true));
    }

    void AddProfile()
    {
        var id = UserId;
        Add("PopPlayerMenu_0", () => OpenProfile(id));
    }

    static void OpenProfile(string id)
    {
        if (SelfPlayerInfo.IsSelf(id))
            Show(SelfPlayerInfo.PlayerInfo);
        else if (!PlayerInfoManager.Instance.CheckIsPS4Only(id, true))
            PlayerInfoManager.Instance.RequestPlayerDetailInfo(id, player =>
            {
                if (player != null && OnlineState.InLobby)
                    Show(player);
            });

        static void Show(PlayerInfo player)
        {
            UIChat.DestroyInstance(); // it would cover the profile
            UIHallMainPlayer.OpenUI(player);
        }
    }

    void Add(string key, Action action) => AddButton(Localization.GetText(key), Sprite, action);
}
