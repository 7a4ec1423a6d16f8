namespace Mirevo.Desktop;

/// <summary>An account on this machine.</summary>
sealed class LocalAccount
{
    /// <summary>Identifies the player's save on the local server. Keep it secret.</summary>
    public string Id { get; set; } = Guid.NewGuid().ToString("N");

    /// <summary>Name chosen by the player to tell accounts apart.</summary>
    public string Label { get; set; } = "";

    public int LoginType { get; set; }

    /// <summary>Further channels that log in this account.</summary>
    public List<int> Linked { get; set; } = [];

    /// <summary>Id on the server; empty before the first login.</summary>
    public string PlayerId { get; set; } = "";

    public string PlayerName { get; set; } = "";

    /// <summary>Item id of the portrait; 0 before the first login.</summary>
    public uint Picture { get; set; }

    /// <summary>The day of <see cref="Minutes"/>, as 2026-12-23.</summary>
    public string Day { get; set; } = "";

    /// <summary>Minutes played on that day.</summary>
    public double Minutes { get; set; }
}
