namespace Mirevo.Client.Social;

/// <summary>
/// Everything that is said, in the lobby and in matches. Comes in over three links: the lobby's, the match's and that of the chat server.
/// </summary>
[AutoCreateSingleton]
public partial class ChatMgr : Singleton<ChatMgr>, IPlayerData
{
    readonly Dictionary<EChatType, List<ChatMsgData>> _lists = [];
    string _preUsrId = "";
    int _lastMsgId = 1;

    public readonly Signal<ChatMsgData> WorldChatMsgDlg = new(), WorkshopChatMsgDlg = new(),
        InviteChatMsgDlg = new(), TeamChatMsgDlg = new(), GuildChatMsgDlg = new();

    /// <summary>A channel has become empty.</summary>
    public readonly Signal OnClearChatDlg = new();

    /// <summary>The oldest messages of a channel are gone: which channel, and how many.</summary>
    public readonly Signal<EChatType, int> ChatMsgDelDlg = new();

    static TcpNetwork[] Links => [HallConnector.Instance.Network, ChatConnector.Instance.Network, BattleConnector.Instance.Network];

    static ChatMsgConfig Limits => GlobalConfig.Instance.ChatMsgCfg;

    /// <summary>The level from which everybody hears the player.</summary>
    public uint WorldChatLimit { get; private set; }

    /// <summary>Last channels opened in the lobby and in a match.</summary>
    public EChatType LastViewHallChatType { get; set; } = EChatType.ALL;

    /// <inheritdoc cref="LastViewHallChatType"/>
    public EChatType LastViewBattleChatType { get; set; } = EChatType.ALL;

    public int WorldChatCnt => ListOf(EChatType.WORLD_CHAT).Count;

    public override void Initialize()
    {
        When(HallState.Left, OnLobbyLeft);
        When(SelfPlayerInfo.OnReloadNtfDlg, NtfChatReload);
        When(BagDataMgr.Instance.CancelSettingDlg, ExpressionUse.Forget);
        Repeat(OnUpdate);
        foreach (var link in Links)
            Hear(link);
    }

    void IPlayerData.Login(CSRspLogin reply)
    {
        CleraData();
        WorldChatLimit = reply.WorldChatLimit;
        Marquees.InitMarquees(reply.Marquee);
    }

    [Order(-4)]
    void IPlayerData.Logout() => Logout();

    public void Logout() => CleraData();

    /// <summary>Forgets what was said in a match, and with another player all the rest.</summary>
    public void CleraData()
    {
        if (_preUsrId != SelfPlayerInfo.UserId)
        {
            _preUsrId = SelfPlayerInfo.UserId;
            ClearLastShowTime();
            _lastChatDatas.Clear();
            _unread.Clear();
            ClearMsgData();
            Translations.Clear();
            ReadHistory(_preUsrId);
        }
        ClearBattle();
    }

    /// <param name="id">The other side of a private talk.</param>
    /// <param name="camp">The side that onlookers talk about, or <see cref="PublicCamp"/>.</param>
    /// <returns>Everything said in a channel, oldest first. Grows with it.</returns>
    public List<ChatMsgData> GetChatMsgDatas(EChatType channel, string id = "", int camp = PublicCamp) => channel switch
    {
        EChatType.PERSONAL_CHAT => TalkWith(id),
        EChatType.WATCH_CHAT => WatchersOf(camp),
        _ => ListOf(channel),
    };

    /// <returns>A message without a number if there is none.</returns>
    public ChatMsgData GetWorldChatByIdx(int idx) =>
        ListOf(EChatType.WORLD_CHAT) is var lines && idx >= 0 && idx < lines.Count ? lines[idx] : new() { MsgId = -1 };

    List<ChatMsgData> ListOf(EChatType channel)
    {
        if (!_lists.TryGetValue(channel, out var list))
            _lists.Add(channel, list = []);
        return list;
    }

    /// <summary>Never 1 or less, which older messages may have.</summary>
    int GetMsgId() => _lastMsgId = _lastMsgId == int.MaxValue ? 2 : _lastMsgId + 1;

    /// <summary>Keeps a message, and shows the time above it after a pause.</summary>
    ChatMsgData Keep(EChatType channel, ChatMsgData message)
    {
        (message.MsgId, message.NeedShowTime) = (GetMsgId(), GetChatIsShowTime(channel, message.SendTime));
        ListOf(channel).Add(message);
        return message;
    }

    /// <summary>Only the newest messages of strangers are kept.</summary>
    void CheckChatLimitByType(EChatType channel)
    {
        var list = ListOf(channel);
        if (list.Count - Limits.MaxWorldChatCnt is not (> 0 and var surplus))
            return;
        list.RemoveRange(0, surplus);
        ChatMsgDelDlg.Invoke(channel, surplus);
    }

    static bool IsHeard(string? userId) => !string.IsNullOrEmpty(userId) && !FriendsDataMgr.Instance.IsPlayerInBlacklist(userId)
        && !PlayerInfoManager.Instance.CheckIsPS4Only(userId, showTips: false);

    void ClearMsgData()
    {
        foreach (var list in _lists.Values)
            list.Clear();
        _watchChatMsgDict.Clear();
        ClearTalks();
        OnClearChatDlg.Invoke();
    }

    [CsTcpMsgCallback(CSMsgID.NtfClearChat)]
    void NtfClearChat(CSTcpMsg msg) => ClearMsgData();

    void NtfChatReload(CSNtfReload limits) => WorldChatLimit = limits.WorldChatLimit;

    void OnUpdate()
    {
        Marquees.Update();
        ShowPrivateInMatch();
        Translations.Update();
    }

    void OnLobbyLeft()
    {
        IsShowMarquee = false;
        CleraData();
    }
}
