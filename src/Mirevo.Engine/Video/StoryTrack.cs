namespace Mirevo.Engine;

/// <summary>One or two numbers over time, eased from key to key.</summary>
public sealed class StoryTrack(IReadOnlyList<(float Time, Vector2 Value)> keys)
{
    public Vector2 At(float time)
    {
        if (time <= keys[0].Time) return keys[0].Value;
        for (var i = 1; i < keys.Count; i++)
        {
            if (time > keys[i].Time) continue;
            var share = (time - keys[i - 1].Time) / (keys[i].Time - keys[i - 1].Time);
            return Vector2.Lerp(keys[i - 1].Value, keys[i].Value, share * share * (3 - 2 * share));
        }
        return keys[^1].Value;
    }
}
