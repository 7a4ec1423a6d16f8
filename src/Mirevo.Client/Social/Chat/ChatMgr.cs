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

    public override void Initialize() => HallState.Left.Add(OnLobbyLeft);

    public override void Uninitialize() => HallState.Left.Remove(OnLobbyLeft);

    [Pending]
    public void Logout() { }

    /// <summary>Clears everything that belongs to the lobby.</summary>
    [Pending]
    public void CleraData() { }

    /// <summary>Last channel opened in a battle.</summary>
    public EChatType LastViewBattleChatType { get; set; }

    /// <summary>Raised when any channel has a new message.</summary>
    [Pending]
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
    [Pending]
    public List<LastChatData> GetLastChatDatas() => [];

    /// <summary>Whether there are unread messages.</summary>
    [Pending]
    public bool CheckIsShowRedPoint() => false;

    [Pending]
    public ChatMsgData GetWorldChatByIdx(int idx) => new() { MsgId = -1 };

    void OnLobbyLeft()
    {
        IsShowMarquee = false;
        CleraData();
    }
}
