namespace Mirevo.Desktop;

/// <summary>What the player has set in the host's panel, and what the host remembers for the client.</summary>
sealed class HostSettings
{
    /// <summary>From the next start on; empty for the usual one.</summary>
    public string Edition { get; set; } = "";

    public bool KeepsUsage { get; set; } = true;

    /// <summary>Of push messages.</summary>
    public SortedSet<string> Topics { get; set; } = [];
}
