namespace Mirevo.Engine;

/// <summary>One playing sound. Set anything at any time; the mixer picks it up with its next block.</summary>
public sealed class Voice
{
    /// <summary>Faster is not heard as a sound any more.</summary>
    const float MostPitch = 4;

    /// <summary>The most samples that a voice reads for one block, from sounds of up to 96 kHz.</summary>
    internal const int MostRead = Mixer.BlockLength * (int)MostPitch * 2 + 2;

    readonly ISampleReader _reader;
    readonly int _count;
    readonly float _step;

    /// <summary>In samples of the sound. Only the mixer moves it.</summary>
    double _position;

    /// <summary>Where the next block shall begin; below 0 where it is.</summary>
    double _sought = -1;

    float _pitch = 1;

    internal Voice(Sound sound, MixGroup group)
    {
        var picked = sound.Pick();
        (Sound, Group, _reader, _count, _step) = (sound, group, picked.Open(), picked.Count, picked.Rate / (float)Mixer.Rate);
    }

    public Sound Sound { get; }
    public MixGroup Group { get; }

    /// <summary>1 is as loud as it was made.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>2 plays twice as fast and an octave higher.</summary>
    public float Pitch { get => _pitch; set => _pitch = Math.Clamp(value, 0, MostPitch); }

    public bool Loops { get; set; }
    public bool Paused { get; set; }
    public bool IsOver { get; private set; }

    /// <summary>In seconds of the sound.</summary>
    public float Time
    {
        get => (float)((_sought is var place and >= 0 ? place : _position) / _step / Mixer.Rate);
        set => Volatile.Write(ref _sought, Math.Clamp((double)value * _step * Mixer.Rate, 0, _count));
    }

    /// <summary>Samples of the mixer since it began, to tell doubled sounds.</summary>
    internal long Age { get; private set; }

    public void Stop() => IsOver = true;

    /// <summary>Adds the next samples to both sides of a block.</summary>
    /// <param name="scratch">Room for <see cref="MostRead"/> samples.</param>
    internal void AddTo(Span<Vector2> block, float volume, Span<Vector2> scratch)
    {
        Seek();
        Age += block.Length;
        while (!block.IsEmpty && !IsOver)
        {
            if (_position >= _count && !Wrap())
                return;
            var rate = _pitch * _step;
            var first = (int)_position;
            var samplesLeft = _count - _position;
            var frames = rate <= 0 ? block.Length : (int)Math.Min(block.Length, Math.Ceiling(samplesLeft / rate));
            var wanted = (int)(_position + (frames - 1) * rate) - first + 2;
            var known = Math.Min(wanted, _count - first);
            _reader.Read(first, scratch[..known]);
            if (known < wanted)
                scratch[known] = Loops ? FirstSample(scratch[known - 1]) : Vector2.Zero;
            for (var i = 0; i < frames; i++)
            {
                var at = _position - first + i * rate;
                var index = (int)at;
                block[i] += Vector2.Lerp(scratch[index], scratch[index + 1], (float)(at - index)) * volume;
            }
            _position += frames * rate;
            block = block[frames..];
        }
    }

    /// <summary>Goes on without being heard, where no device takes the samples.</summary>
    internal void Skip(int samples)
    {
        Seek();
        Age += samples;
        _position += samples * _pitch * _step;
        if (_position >= _count)
            Wrap();
    }

    void Seek()
    {
        if (Interlocked.Exchange(ref _sought, -1) is var place and >= 0)
            _position = place;
    }

    bool Wrap()
    {
        if (Loops && _count > 0)
            _position %= _count;
        else
            IsOver = true;
        return !IsOver;
    }

    /// <summary>A stream would have to seek for it: the seam of music is silent enough without.</summary>
    Vector2 FirstSample(Vector2 last)
    {
        if (_reader is not WaveData)
            return last;
        Span<Vector2> sample = stackalloc Vector2[1];
        _reader.Read(0, sample);
        return sample[0];
    }
}
