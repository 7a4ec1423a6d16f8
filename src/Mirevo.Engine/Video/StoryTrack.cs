namespace Mirevo.Engine;

/// <summary>One or two numbers over time, eased from key to key.</summary>
public sealed class StoryTrack((float Time, Vector2 Value)[] keys)
{
    public Vector2 At(float time) => EasedKeys.At(keys, time);
}
