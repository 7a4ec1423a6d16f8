namespace Mirevo.Engine;

/// <summary>
/// A sound that comes in while it is heard, such as somebody's voice. It starts with a little in store, so that an uneven flow isn't heard,
/// and leaves out what comes too late.
/// </summary>
/// <param name="rate">Samples a second, one channel.</param>
public sealed class LiveSound(int rate)
{
    readonly Lock _access = new();
    readonly float[] _ring = new float[rate / 4];
    readonly int _store = rate * 60 / 1000, _most = rate * 200 / 1000;
    long _written;
    double _position;
    bool _runs;

    /// <summary>1 is as loud as it comes in.</summary>
    public float Volume { get; set; } = 1;

    public void Write(ReadOnlySpan<short> samples)
    {
        lock (_access)
        {
            foreach (var sample in samples)
                _ring[_written++ % _ring.Length] = sample / 32768f;
            if (_written - _position > _most)
                _position = _written - _store;
            _runs |= _written - _position >= _store;
        }
    }

    /// <summary>Adds the next samples to both sides of a block.</summary>
    internal void AddTo(Span<Vector2> block)
    {
        lock (_access)
        {
            if (!_runs)
                return;
            var step = (double)rate / Mixer.Rate;
            foreach (ref var sample in block)
            {
                var first = (long)_position;
                if (first + 1 >= _written)
                {
                    _runs = false; // until there is something in store again
                    return;
                }
                sample += new Vector2(float.Lerp(_ring[first % _ring.Length], _ring[(first + 1) % _ring.Length], (float)(_position - first))
                    * Volume);
                _position += step;
            }
        }
    }
}
