namespace Mirevo.Desktop;

/// <summary>Settings from the host's panel, and values stored for the client.</summary>
sealed class HostSettings
{
    /// <summary>Edition for the next start; empty for the default.</summary>
    public string Edition { get; set; } = "";

    public bool KeepsUsage { get; set; } = true;

    /// <summary>Subscribed topics of push messages.</summary>
    public SortedSet<string> Topics { get; set; } = [];
}
