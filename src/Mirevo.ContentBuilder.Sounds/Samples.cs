namespace Mirevo.ContentBuilder;

static class Samples
{
    /// <summary>Silence to mix into. It is written at once: memory that is read first costs the system twice.</summary>
    public static float[] Silence(int length)
    {
        var samples = GC.AllocateUninitializedArray<float>(length);
        samples.AsSpan().Clear();
        return samples;
    }

    /// <summary>Adds samples to those of a mix, which is at least as long.</summary>
    public static void Mix(Span<float> to, ReadOnlySpan<float> from, float volume = 1)
    {
        var n = 0;
        for (; n <= from.Length - Vector<float>.Count; n += Vector<float>.Count)
            (new Vector<float>(to[n..]) + new Vector<float>(from[n..]) * volume).CopyTo(to[n..]);
        for (; n < from.Length; n++)
            to[n] += from[n] * volume;
    }
}
