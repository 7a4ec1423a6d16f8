namespace Mirevo.Client.Framework;

/// <summary>News that run across the screen, as the queue keeps them.</summary>
public class MarqueeData
{
    /// <summary>Of the server.</summary>
    public uint ID { get; set; }

    /// <summary>Seconds from one showing to the next.</summary>
    public uint IntervalCD { get; set; }

    /// <summary>Showings that are left.</summary>
    public int ShowTimes { get; set; }

    /// <summary>A text, or its key when <see cref="Flag"/> is above 0.</summary>
    public string ShowContent { get; set; } = "";

    /// <summary>When it was last shown, in seconds since the start; 0 for never.</summary>
    public float PreShowTime { get; set; }

    public uint Priority { get; set; }

    /// <summary>Seconds of the server's clock between which it may be shown.</summary>
    public long StartTime { get; set; }

    /// <inheritdoc cref="StartTime"/>
    public long EndShowTime { get; set; }

    public int Flag { get; set; }

    public MarqueeDataType MarqueeType { get; set; }
}
