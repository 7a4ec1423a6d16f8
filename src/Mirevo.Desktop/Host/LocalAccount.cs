namespace Mirevo.Desktop;

/// <summary>One of the players who use this machine.</summary>
sealed class LocalAccount
{
    /// <summary>Names the player's save at the local server; nobody else learns it.</summary>
    public string Id { get; set; } = Guid.NewGuid().ToString("N");

    /// <summary>Written by the player, to tell accounts apart.</summary>
    public string Label { get; set; } = "";

    public int LoginType { get; set; }

    /// <summary>As the server calls the player; empty before the first login.</summary>
    public string PlayerId { get; set; } = "";

    public string PlayerName { get; set; } = "";

    /// <summary>Goods id of the picture that the player has chosen; 0 before the first login.</summary>
    public uint Picture { get; set; }

    /// <summary>The day of <see cref="Minutes"/>, as 2026-12-23.</summary>
    public string Day { get; set; } = "";

    /// <summary>Played on that day.</summary>
    public double Minutes { get; set; }
}
