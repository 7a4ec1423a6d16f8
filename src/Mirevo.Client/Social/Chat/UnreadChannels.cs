namespace Mirevo.Client.Social;

/// <summary>Channels with something that the player hasn't read.</summary>
sealed class UnreadChannels
{
    readonly HashSet<EChatType> _unread = [];

    /// <summary>A channel has become read or unread.</summary>
    public readonly Signal<EChatType> Changed = new();

    /// <summary>A match has no page for the team if there is none.</summary>
    public bool Any => _unread.Any(static channel =>
        channel != EChatType.TEAM_CHAT || !OnlineState.InMatch || OnlineState.Team is { HasTeam: true });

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
