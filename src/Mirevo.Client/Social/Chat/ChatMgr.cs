namespace Mirevo.Client.Social;

[AutoCreateSingleton]
public partial class ChatMgr : Singleton<ChatMgr>
{
    /// <summary>News run across the screen.</summary>
    [Pending]
    public bool IsShowMarquee { get; set; }

    /// <summary>One of them runs now: the next waits for it.</summary>
    [Pending]
    public bool IsMarqueeShowing { get; set; }

    [Pending]
    public void Logout() { }

    /// <summary>Forgets what belongs to the lobby.</summary>
    [Pending]
    public void CleraData() { }

    /// <summary>The channel that was open last in a battle.</summary>
    public EChatType LastViewBattleChatType { get; set; }

    /// <summary>One of the channels has a new latest line.</summary>
    [Pending]
    public Action? OnNewLastChatDataDlg;
    [Pending]
    public Action<EChatType>? RefreshRedPoint;
    [Pending]
    public Action<ChatMsgData>? WorldChatMsgDlg;

    [Pending]
    public int WorldChatCnt => 0;

    /// <summary>Newest first.</summary>
    [Pending]
    public List<LastChatData> GetLastChatDatas() => [];

    /// <summary>Something has not been read.</summary>
    [Pending]
    public bool CheckIsShowRedPoint() => false;

    [Pending]
    public ChatMsgData GetWorldChatByIdx(int idx) => new() { MsgId = -1 };
}
