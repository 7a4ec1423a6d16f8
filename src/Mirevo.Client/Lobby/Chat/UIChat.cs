namespace Mirevo.Client.Lobby;

/// <summary>Everything that is said, one channel at a time. In a match it stands beside the board, in the lobby it is wider.</summary>
[ResourceConfig("UI/Templates/Hall/Chat/UIChat"), Until(Stay.Battle)]
public partial class UIChat : UIClosableMenu<UIChat>
{
    const int MostCounted = 99;

    public TabButtonGroup Tabs;

    /// <summary>What there is to read, by tab.</summary>
    public List<Node> RedObjs = [];
    public ChatPage Page;
    public BattleChatView BattleChatView;
    public WatchChatView WatchChatView;
    public BattleCampChatView CampChatView;
    public CommonChatView CommonChatView;
    public InviteChatView InviteChatView;
    public TeamChatView TeamChatView;
    public PrivateChatView PrivateChatView;
    public GuildChatView GuildChatView;

    /// <summary>How many messages are out of sight; a click shows them.</summary>
    public Button UnreadBtn;
    public Text UnreadText;

    ChatView? _view;

    /// <summary>In the order of the tabs.</summary>
    ChatView[] Views => field ??=
        [BattleChatView, WatchChatView, CampChatView, CommonChatView, InviteChatView, TeamChatView, PrivateChatView, GuildChatView];

    static ChatMgr Chat => ChatMgr.Instance;

    static string TeamKey => TeamManager.Instance.IsRoom ? "Create_Room_Room_3" : "Friend_Team_Title";

    /// <param name="arg">
    /// An <see cref="EChatType"/>, or the id of whom to write to. Without it the chat opens where there is something to read, or else
    /// where the player was last.
    /// </param>
    public static void OpenUI(object? arg = null)
    {
        ShowPopup();
        if (arg is string player)
            Instance.SwitchView(EChatType.PERSONAL_CHAT, player);
        else
            Instance.SwitchView(arg as EChatType? ?? Instance.NextChannel());
    }

    public void RefreshUnread(int count)
    {
        UnreadBtn.Node.SetActive(count > 0);
        UnreadText.Content = count > MostCounted ? $"{MostCounted}+" : Utility.ToCachedString(count);
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        When(HallState.Left, Close);
        foreach (var view in Views)
            view.Page = Page;
        UnreadBtn.OnClick.Add(() => _view!.SkipBottom());
        Tabs.TabClickEvent.Add(tab => SwitchView(Views[tab].Channel));
        Arrange();
        InitInput();
        When(Chat.RefreshRedPoint, _ => ShowTabs());
        When(TeamManager.Instance.RefreshTeamStatus, ShowTabs);
        CEventManager.RegEventHandler<CEvent.GuildChange>(this, (_, _) => ShowTabs());
        CEventManager.RegEventHandler<CEvent.GuildExit>(this, (_, _) => ShowTabs());
        AtEnd(() => CEventManager.UnregEventHandler(this));
        When(UIBubble.LineupOpened, DestroyInstance);
        ShowTabs();
    }

    protected override void OnUninitialize()
    {
        _view?.Leave();
        base.OnUninitialize();
    }

    protected override void HookUpdate() => ShowWait();

    void SwitchView(EChatType channel, string? player = null)
    {
        var tab = Array.FindIndex(Views, view => view.Channel == channel);
        if (tab < 0 || !IsOpen(channel))
            tab = Array.FindIndex(Views, view => IsOpen(view.Channel));
        var view = Views[tab];
        if (view == _view)
        {
            if (player != null)
                PrivateChatView.TalkTo(player);
            else
                BeginWriting(); // the click on the tab has taken the cursor away
            return;
        }
        Tabs.CurIndex = tab;
        _view?.Leave();
        _view = view;
        if (OnlineState.InMatch)
            Chat.LastViewBattleChatType = view.Channel;
        else
            Chat.LastViewHallChatType = view.Channel;
        view.Enter(player);
        ShowInput();
    }

    EChatType NextChannel()
    {
        foreach (var channel in (ReadOnlySpan<EChatType>)[EChatType.TEAM_CHAT, EChatType.PERSONAL_CHAT, EChatType.CAMP_CHAT])
            if (Chat.GetRedPointState(channel) && IsOpen(channel))
                return channel;
        var last = OnlineState.InMatch ? Chat.LastViewBattleChatType : Chat.LastViewHallChatType;
        return last != EChatType.ALL ? last : !OnlineState.InMatch ? EChatType.WORLD_CHAT
            : BattleLogicHelper.CreateInfo is { IsWatch: true } ? EChatType.WATCH_CHAT : EChatType.BATTLE_CHAT;
    }

    static bool IsOpen(EChatType channel) => channel switch
    {
        EChatType.BATTLE_CHAT => OnlineState.InMatch,
        EChatType.WATCH_CHAT => OnlineState.InMatch && (ChatMgr.GetBattleCanShowWatchDanmaku()
            || BattleLogicHelper.CreateInfo is { TeamGroup: not TEAMGROUP.TypeCompetotpr }), // they have no other page to write on
        EChatType.CAMP_CHAT => OnlineState.InMatch
            && BattleLogicHelper.CreateInfo is not ({ IsWatch: true } or { TeamGroup: not TEAMGROUP.TypeCompetotpr })
            && BattleLogicHelper.HostPlayer?.Teammate is not null,
        EChatType.WORLD_CHAT => !OnlineState.InMatch,
        EChatType.INVITE_CHAT => !OnlineState.InMatch || BattleLogicHelper.CreateInfo is { IsWatch: true },
        EChatType.TEAM_CHAT => !OnlineState.InMatch || TeamManager.Instance.HasTeam,
        EChatType.PERSONAL_CHAT => true,
        EChatType.GUILD_CHAT => GuildManager.Instance.Guild.Validate,
        _ => false,
    };
}
