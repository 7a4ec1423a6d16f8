namespace Mirevo.Client.Social;

[AutoCreateSingleton]
public partial class ChatMgr : Singleton<ChatMgr>, IPlayerData
{
    [Order(-4)]
    void IPlayerData.Logout() => Logout();

    /// <summary>Shows news as a marquee.</summary>
    [Pending]
    public bool IsShowMarquee { get; set; }

    /// <summary>A marquee is running, so the next one has to wait.</summary>
    [Pending]
    public bool IsMarqueeShowing { get; set; }

    readonly HashSet<EChatType> _unread = [];

    /// <summary>What the team said last.</summary>
    LastChatData? _lastOfTeam;

    public override void Initialize()
    {
        HallState.Left.Add(OnLobbyLeft);
        HallConnector.Instance.Network.RegisterMsgCallback(this);
        BattleConnector.Instance.Network.RegisterMsgCallback(this);
    }

    public override void Uninitialize()
    {
        HallState.Left.Remove(OnLobbyLeft);
        HallConnector.Instance.Network.UnregisterMsgCallback(this);
        BattleConnector.Instance.Network.UnregisterMsgCallback(this);
    }

    public void Logout() => CleraData();

    /// <summary>Forgets what was said in the lobby or match that the player leaves.</summary>
    public void CleraData()
    {
        _lastOfTeam = null;
        ClearBattle();
    }

    /// <summary>Last channel opened in a battle.</summary>
    public EChatType LastViewBattleChatType { get; set; } = EChatType.ALL;

    /// <summary>Raised when any channel has a new message.</summary>
    public readonly Signal OnNewLastChatDataDlg = new();

    /// <summary>A channel has become read or unread.</summary>
    public readonly Signal<EChatType> RefreshRedPoint = new();
    [Pending]
    public readonly Signal<ChatMsgData> WorldChatMsgDlg = new();

    /// <summary>Tells in the chat of the team what a member did.</summary>
    [Pending]
    public void AddTeamTipsMsgData(string userId, ETeamTipsMsgType type) { }

    [Pending]
    public int WorldChatCnt => 0;

    /// <summary>Newest first.</summary>
    public List<LastChatData> GetLastChatDatas() => _lastOfTeam == null ? [] : [_lastOfTeam];

    /// <summary>Whether there are unread messages.</summary>
    public bool CheckIsShowRedPoint() => _unread.Count > 0;

    [Pending]
    public ChatMsgData GetWorldChatByIdx(int idx) => new() { MsgId = -1 };

    public bool GetRedPointState(EChatType channel) => _unread.Contains(channel);

    public void SetRedPointState(EChatType channel, bool isUnread)
    {
        if (isUnread ? _unread.Add(channel) : _unread.Remove(channel))
            RefreshRedPoint.Invoke(channel);
    }

    [CsTcpMsgCallback(CSMsgID.NtfTeamMsg)]
    void OnNtfTeamMsg(CSTcpMsg msg)
    {
        if (msg.Ntf.TeamMsg is not { } line || FriendsDataMgr.Instance.IsPlayerInBlacklist(line.Id))
            return;
        _lastOfTeam = new LastChatData
        {
            ChatType = CHATTYPE.Team,
            MsgData = new ChatMsgData { UserName = PlayerInfoManager.Instance.GetPlayerInfo(line.Id)?.UserName ?? "", Msg = line.Msg,
                ExpressionId = line.Emotion },
        };
        OnNewLastChatDataDlg.Invoke();
    }

    void OnLobbyLeft()
    {
        IsShowMarquee = false;
        CleraData();
    }
}
