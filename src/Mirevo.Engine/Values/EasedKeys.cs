namespace Mirevo.Engine;

/// <summary>
/// Values at moments, as figures, effects and films are written: slow at each key, held before the first and after the last.
/// </summary>
static class EasedKeys
{
    public static float At(ReadOnlySpan<(float Time, float Value)> keys, float time)
    {
        var (from, share) = Find(keys, time);
        return share == 0 ? keys[from].Value : float.Lerp(keys[from].Value, keys[from + 1].Value, share);
    }

    public static Vector2 At(ReadOnlySpan<(float Time, Vector2 Value)> keys, float time)
    {
        var (from, share) = Find(keys, time);
        return share == 0 ? keys[from].Value : Vector2.Lerp(keys[from].Value, keys[from + 1].Value, share);
    }

    /// <summary>The key before a time, and how much of the way to the next one is done.</summary>
    static (int From, float Share) Find<T>(ReadOnlySpan<(float Time, T)> keys, float time)
    {
        var next = 0;
        while (next < keys.Length && keys[next].Time < time)
            next++;
        if (next == 0 || next == keys.Length)
            return (Math.Max(0, next - 1), 0);
        var share = (time - keys[next - 1].Time) / (keys[next].Time - keys[next - 1].Time);
        return (next - 1, share * share * (3 - 2 * share));
    }
}
