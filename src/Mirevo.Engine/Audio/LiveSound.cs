namespace Mirevo.Engine;

/// <summary>
/// A sound that comes in while it is heard, such as somebody's voice. It starts with a little in store, so that an uneven flow isn't heard,
/// and leaves out what comes too late.
/// </summary>
/// <param name="rate">Samples a second, one channel.</param>
public sealed class LiveSound(int rate)
{
    readonly Lock access = new();
    readonly float[] ring = new float[rate / 4];
    readonly int store = rate * 60 / 1000, most = rate * 200 / 1000;
    long written;
    double position;
    bool runs;

    /// <summary>1 is as loud as it comes in.</summary>
    public float Volume { get; set; } = 1;

    public void Write(ReadOnlySpan<short> samples)
    {
        lock (access)
        {
            foreach (var sample in samples)
                ring[written++ % ring.Length] = sample / 32768f;
            if (written - position > most)
                position = written - store;
            runs |= written - position >= store;
        }
    }

    /// <summary>Adds the next samples to both sides of a block.</summary>
    internal void AddTo(Span<Vector2> block)
    {
        lock (access)
        {
            if (!runs)
                return;
            var step = (double)rate / Mixer.Rate;
            foreach (ref var sample in block)
            {
                var first = (long)position;
                if (first + 1 >= written)
                {
                    runs = false; // until there is something in store again
                    return;
                }
                sample += new Vector2(float.Lerp(ring[first % ring.Length], ring[(first + 1) % ring.Length], (float)(position - first))
                    * Volume);
                position += step;
            }
        }
    }
}
