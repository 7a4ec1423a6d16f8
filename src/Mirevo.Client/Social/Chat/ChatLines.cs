namespace Mirevo.Client.Social;

/// <summary>What was said, oldest first: by channel, and what onlookers say by the side that it is about.</summary>
sealed class ChatLines
{
    readonly Dictionary<(EChatType Channel, int Camp), List<ChatMsgData>> _lists = [];

    /// <summary>When a message last showed its time, by the server's clock. By channel; private talks by the other side.</summary>
    readonly Dictionary<string, long> _shownTimes = [];
    int _lastId = 1;

    /// <summary>The oldest messages of a channel are gone: which channel, and how many.</summary>
    public readonly Signal<EChatType, int> Dropped = new();

    /// <returns>Always the same list for a channel, because windows that show it rely on it.</returns>
    public List<ChatMsgData> Of(EChatType channel, int camp = ChatMgr.PublicCamp)
    {
        if (!_lists.TryGetValue((channel, camp), out var list))
            _lists.Add((channel, camp), list = []);
        return list;
    }

    /// <returns>The message as it is kept.</returns>
    public ChatMsgData Keep(EChatType channel, ChatMsgData message, int camp = ChatMgr.PublicCamp)
    {
        message = Number(message, channel.ToString());
        Of(channel, camp).Add(message);
        return message;
    }

    /// <summary>Where strangers speak only the newest messages are kept.</summary>
    /// <inheritdoc cref="Keep"/>
    public ChatMsgData KeepNewest(EChatType channel, ChatMsgData message)
    {
        message = Keep(channel, message);
        var list = Of(channel);
        if (list.Count - GlobalConfig.Instance.ChatMsgCfg.MaxWorldChatCnt is > 0 and var surplus)
        {
            list.RemoveRange(0, surplus);
            Dropped.Invoke(channel, surplus);
        }
        return message;
    }

    /// <summary>Gives a message its number, and shows the time above it after a pause.</summary>
    /// <param name="talk">The channel, or whoever is on the other side.</param>
    public ChatMsgData Number(ChatMsgData message, string talk)
    {
        _lastId = _lastId == int.MaxValue ? 2 : _lastId + 1; // never 1 or less, which older messages may have
        message.MsgId = _lastId;
        message.NeedShowTime = !_shownTimes.TryGetValue(talk, out var last)
            || !(message.SendTime - last <= CfgDataMgr.Instance.CommonCfgInfo?.MessageTimeDisplays);
        if (message.NeedShowTime)
            _shownTimes[talk] = message.SendTime;
        return message;
    }

    public void Clear(params ReadOnlySpan<EChatType> channels)
    {
        foreach (var ((channel, _), list) in _lists)
            if (channels.Contains(channel))
                list.Clear();
        foreach (var channel in channels)
            ForgetTime(channel.ToString());
    }

    public void ClearAll()
    {
        foreach (var list in _lists.Values)
            list.Clear();
    }

    public void ForgetTimes() => _shownTimes.Clear();

    public void ForgetTime(string talk) => _shownTimes.Remove(talk);
}
