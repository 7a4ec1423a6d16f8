namespace Mirevo.Client.Social;

/// <summary>The latest messages of all channels, newest first. The lobby shows them beside the way into the chat.</summary>
sealed class LatestLines
{
    const int Shown = 2;

    public readonly List<LastChatData> All = [];

    public readonly Signal Changed = new();

    public void Add(in ChatMsgData message, CHATTYPE channel)
    {
        All.Insert(0, new LastChatData { MsgData = message, ChatType = channel });
        if (All.Count > Shown)
            All.RemoveAt(Shown);
        Changed.Invoke();
    }

    public void Remove(Predicate<LastChatData> isGone)
    {
        All.RemoveAll(isGone);
        Changed.Invoke();
    }
}
