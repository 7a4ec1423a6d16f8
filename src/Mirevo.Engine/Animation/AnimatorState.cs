namespace Mirevo.Engine;

/// <summary>A state of an <see cref="AnimatorGraph"/>.</summary>
public sealed class AnimatorState(string name, string clip)
{
    public string Name => name;
    public NameHash Hash { get; } = name;

    /// <summary>Name of what it plays.</summary>
    public string Clip => clip;

    /// <summary>A float that multiplies the speed.</summary>
    public NameHash? Speed { get; init; }

    /// <summary>What that float can't go below.</summary>
    public float LeastSpeed { get; init; } = float.MinValue;

    /// <summary>A float that is the time in lengths of the clip; without one time runs by itself.</summary>
    public NameHash? Time { get; init; }
}
