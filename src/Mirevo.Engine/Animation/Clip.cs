namespace Mirevo.Engine;

/// <summary>A recorded movement. It may name nodes that a figure lacks: one clip serves many figures.</summary>
public sealed class Clip(string name, float length, bool loops, Track[] tracks, ClipEvent[] events) : EngineObject
{
    public override string Name { get; set; } = name;

    /// <summary>In seconds.</summary>
    public float Length => length;

    public bool Loops => loops;

    public Track[] Tracks => tracks;

    /// <summary>In order of time.</summary>
    public ClipEvent[] Events { get; } = [.. events.OrderBy(static call => call.Time)];

    /// <summary>
    /// Seconds into the clip for a time that may lie before its begin or after its end. Running backwards begins at the end.
    /// </summary>
    /// <param name="share">In lengths of the clip.</param>
    internal float TimeAt(double share)
    {
        if (loops)
            return (float)(share - Math.Floor(share)) * length;
        return (float)Math.Clamp(share < 0 ? 1 + share : share, 0, 1) * length;
    }
}
