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

    /// <summary>What the team said last.</summary>
    LastChatData? _lastOfTeam;

    public override void Initialize()
    {
        HallState.Left.Add(OnLobbyLeft);
        HallConnector.Instance.Network.RegisterMsgCallback(this);
    }

    public override void Uninitialize()
    {
        HallState.Left.Remove(OnLobbyLeft);
        HallConnector.Instance.Network.UnregisterMsgCallback(this);
    }

    public void Logout() => CleraData();

    /// <summary>Clears everything that belongs to the lobby.</summary>
    public void CleraData() => _lastOfTeam = null;

    /// <summary>Last channel opened in a battle.</summary>
    public EChatType LastViewBattleChatType { get; set; }

    /// <summary>Raised when any channel has a new message.</summary>
    public readonly Signal OnNewLastChatDataDlg = new();
    [Pending]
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
    [Pending]
    public bool CheckIsShowRedPoint() => false;

    [Pending]
    public ChatMsgData GetWorldChatByIdx(int idx) => new() { MsgId = -1 };

    [CsTcpMsgCallback(CSMsgID.NtfTeamMsg)]
    void OnNtfTeamMsg(CSTcpMsg msg)
    {
        if (msg.Ntf.TeamMsg is not { } line || FriendsDataMgr.Instance.IsPlayerInBlacklist(line.Id))
            return;
        _lastOfTeam = new LastChatData
        {
            ChatType = CHATTYPE.Team,
            MsgData = new ChatMsgData { UserName = PlayerInfoManager.Instance.GetPlayerInfo(line.Id)?.UserName ?? "", Msg = line.Msg, IsExpression = line.Emotion != 0 },
        };
        OnNewLastChatDataDlg.Invoke();
    }

    void OnLobbyLeft()
    {
        IsShowMarquee = false;
        CleraData();
    }
}
