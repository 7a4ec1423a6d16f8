namespace Mirevo.Client.UI;

/// <summary>A marquee message in the queue.</summary>
public class MarqueeData
{
    /// <summary>The server's id.</summary>
    public uint ID { get; set; }

    /// <summary>Seconds between repetitions.</summary>
    public uint IntervalCD { get; set; }

    /// <summary>Remaining repetitions.</summary>
    public int ShowTimes { get; set; }

    /// <summary>A text, or a text key if <see cref="Flag"/> is above 0.</summary>
    public string ShowContent { get; set; } = "";

    /// <summary>When it was last shown, in seconds since the game started. 0 for never.</summary>
    public float PreShowTime { get; set; }

    public uint Priority { get; set; }

    /// <summary>Shown between these server times, in seconds.</summary>
    public long StartTime { get; set; }

    /// <inheritdoc cref="StartTime"/>
    public long EndShowTime { get; set; }

    public int Flag { get; set; }

    public MarqueeDataType MarqueeType { get; set; }
}
