namespace Mirevo.Client.Config;

/// <summary>An event for advertisers, sent once a player has played this many matches.</summary>
public class MatchCountEvent
{
    public uint Matches;

    /// <summary>The event's name at the advertisers' service.</summary>
    public string Token = "";
}
