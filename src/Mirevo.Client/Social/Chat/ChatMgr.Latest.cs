namespace Mirevo.Client.Social;

/// <summary>What the lobby shows beside the way into the chat: the latest messages, and whether there is something to read.</summary>
public partial class ChatMgr
{
    const int LatestShown = 2;
    const long Day = 86400;

    readonly HashSet<EChatType> _unread = [];
    readonly List<LastChatData> _lastChatDatas = [];

    /// <summary>When a message last showed its time, by the server's clock. By channel; private talks by the other side.</summary>
    readonly Dictionary<string, long> _lastShowTimes = [];

    /// <summary>The latest messages have changed.</summary>
    public readonly Signal OnNewLastChatDataDlg = new();

    /// <summary>A channel has become read or unread.</summary>
    public readonly Signal<EChatType> RefreshRedPoint = new();

    /// <summary>Whether there are unread messages.</summary>
    public bool CheckIsShowRedPoint() => _unread.Count > 0;

    public bool GetRedPointState(EChatType channel) => _unread.Contains(channel);

    public void SetRedPointState(EChatType channel, bool isUnread)
    {
        if (isUnread ? _unread.Add(channel) : _unread.Remove(channel))
            RefreshRedPoint.Invoke(channel);
    }

    /// <summary>Newest first.</summary>
    public List<LastChatData> GetLastChatDatas() => _lastChatDatas;

    public void RemoveMatchDatas(Predicate<LastChatData> isGone)
    {
        _lastChatDatas.RemoveAll(isGone);
        OnNewLastChatDataDlg.Invoke();
    }

    /// <summary>The time above a message, from the server's clock.</summary>
    public static string GetHistoyTimeCountent(long sentTime) =>
        Util.GetTimeDateFormat(sentTime, Util.GetSvrUtcTime() - sentTime <= Day ? "HH:mm" : "MM/dd HH:mm");

    void AddLastChatData(in ChatMsgData message, CHATTYPE channel)
    {
        _lastChatDatas.Insert(0, new LastChatData { MsgData = message, ChatType = channel });
        if (_lastChatDatas.Count > LatestShown)
            _lastChatDatas.RemoveAt(LatestShown);
        OnNewLastChatDataDlg.Invoke();
    }

    /// <summary>Whether a message comes after such a pause that its time is shown.</summary>
    /// <param name="talker">The other side of a private talk.</param>
    bool GetChatIsShowTime(EChatType channel, long sentTime, string talker = "")
    {
        var key = talker == "" ? channel.ToString() : "@" + talker;
        if (_lastShowTimes.TryGetValue(key, out var last) && sentTime - last <= CfgDataMgr.Instance.CommonCfgInfo?.MessageTimeDisplays)
            return false;
        _lastShowTimes[key] = sentTime;
        return true;
    }

    void ClearLastShowTime() => _lastShowTimes.Clear();
}
