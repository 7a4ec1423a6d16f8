namespace Mirevo.Client.Social;

/// <summary>The latest messages of all channels, newest first. The lobby shows them beside the way into the chat.</summary>
sealed class LatestLines
{
    /// <summary>Of each channel, so that there is something to show when another one ends.</summary>
    const int Kept = 2;

    public readonly List<LastChatData> All = [];

    public readonly Signal Changed = new();

    /// <summary>After a login the channels bring what was said before, one after the other.</summary>
    public void Add(in ChatMsgData message, CHATTYPE channel)
    {
        var time = message.SendTime;
        var place = All.FindIndex(latest => latest.MsgData.SendTime <= time);
        All.Insert(place < 0 ? All.Count : place, new LastChatData { MsgData = message, ChatType = channel });
        if (All.Count(latest => latest.ChatType == channel) > Kept)
            All.RemoveAt(All.FindLastIndex(latest => latest.ChatType == channel));
        Changed.Invoke();
    }

    public void Remove(Predicate<LastChatData> isGone)
    {
        All.RemoveAll(isGone);
        Changed.Invoke();
    }
}
