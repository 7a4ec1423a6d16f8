namespace Mirevo.Client.Framework;

/// <summary>A marquee message in the queue.</summary>
public class MarqueeData
{
    /// <summary>Of the server.</summary>
    public uint ID { get; set; }

    /// <summary>Seconds between two repetitions.</summary>
    public uint IntervalCD { get; set; }

    /// <summary>Remaining repetitions.</summary>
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
