namespace Mirevo.Client.Social;

/// <summary>Channels with something that the player hasn't read.</summary>
sealed class UnreadChannels
{
    readonly HashSet<EChatType> _unread = [];

    /// <summary>A channel has become read or unread.</summary>
    public readonly Signal<EChatType> Changed = new();

    public bool Any => _unread.Count > 0;

    public bool this[EChatType channel]
    {
        get => _unread.Contains(channel);
        set
        {
            if (value ? _unread.Add(channel) : _unread.Remove(channel))
                Changed.Invoke(channel);
        }
    }

    public void Clear() => _unread.Clear();
}
