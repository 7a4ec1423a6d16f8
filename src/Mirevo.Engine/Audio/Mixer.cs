namespace Mirevo.Engine;

/// <summary>Adds all voices into one stereo signal. Knows no device: tests read the blocks that a speaker would get.</summary>
public sealed class Mixer
{
    /// <summary>Samples a second.</summary>
    public const int Rate = 48000;

    /// <summary>Samples that are mixed at a time.</summary>
    public const int BlockLength = 512;

    /// <summary>Decibels from which a group is silent.</summary>
    public const float Silence = -80;

    const int MostVoices = 64;

    /// <summary>Eight figures that strike at once sound like four; more would only drown the rest.</summary>
    const int MostAlike = 4;

    /// <summary>−1 dB: what is louder than that crackles in small speakers.</summary>
    const float Ceiling = .891f;

    /// <summary>A sound that begins again this soon only gets louder: two at once would ring hollow.</summary>
    const int Doubled = Rate * 40 / 1000;
    const float DoubledGain = 1.26f; // 2 dB

    /// <summary>
    /// Power of both sides that may last, about −17 LUFS, and the seconds after which it counts as lasting. A single bell may be louder.
    /// </summary>
    const float LastingPower = .024f, LastingTime = 3;

    static readonly float _release = MathF.Exp(-1 / (.15f * Rate));

    readonly Lock _access = new();
    readonly List<Voice> _voices = new(MostVoices);
    readonly List<LiveSound> _live = [];
    readonly float[] _volumes = [1, 1, 1, 1];
    readonly Vector2[] _scratch = new Vector2[Voice.MostRead];
    float _loudest = Ceiling, _power, _level = 1;

    /// <summary>What the game is heard through.</summary>
    public static Mixer Game { get; } = new();

    public int Playing
    {
        get { lock (_access) return _voices.Count; }
    }

    /// <param name="name">"BgmVolume" for the music, "SoundVolume" for everything else.</param>
    /// <param name="decibels">0 is full, −80 silent.</param>
    public void SetVolume(string name, float decibels)
    {
        var volume = decibels <= Silence ? 0 : MathF.Pow(10, decibels / 20);
        switch (name)
        {
            case "BgmVolume": _volumes[(int)MixGroup.Bgm] = volume; break;
            case "SoundVolume":
                _volumes[(int)MixGroup.Default] = _volumes[(int)MixGroup.Effect] = _volumes[(int)MixGroup.RoleVoice] = volume;
                break;
            default: throw new ArgumentException($"The mixer has no volume named '{name}'.");
        }
    }

    /// <summary>When all voices are taken the oldest one that does not loop gives way.</summary>
    public Voice Play(Sound sound, MixGroup group = MixGroup.Default, float volume = 1, bool loops = false)
    {
        lock (_access)
        {
            if (!loops
                && _voices.Find(voice => !voice.Loops && ReferenceEquals(voice.Sound, sound) && voice.Age < Doubled
                    && voice.Group == group) is { } twin)
            {
                twin.Volume = Math.Max(twin.Volume, volume) * DoubledGain;
                return twin;
            }
            if (!loops && CountAlike(sound, group, out var latest) >= MostAlike)
                return latest!;
            if (_voices.Count == MostVoices)
            {
                var oldest = Math.Max(0, _voices.FindIndex(static voice => !voice.Loops));
                _voices[oldest].Stop();
                _voices.RemoveAt(oldest);
            }
            var started = new Voice(sound, group) { Volume = volume, Loops = loops };
            _voices.Add(started);
            return started;
        }
    }

    int CountAlike(Sound sound, MixGroup group, out Voice? latest)
    {
        latest = null;
        var count = 0;
        foreach (var voice in _voices)
        {
            if (voice.Loops || !ReferenceEquals(voice.Sound, sound) || voice.Group != group)
                continue;
            count++;
            latest = voice;
        }
        return count;
    }

    /// <summary>Heard until it is ended.</summary>
    public void Begin(LiveSound sound)
    {
        lock (_access)
            _live.Add(sound);
    }

    public void End(LiveSound sound)
    {
        lock (_access)
            _live.Remove(sound);
    }

    /// <summary>Fills a block of at most <see cref="BlockLength"/> with the next samples, left and right.</summary>
    public void Mix(Span<Vector2> block)
    {
        block.Clear();
        lock (_access)
        {
            for (var i = _voices.Count - 1; i >= 0; i--)
            {
                var voice = _voices[i];
                if (!voice.Paused && !voice.IsOver)
                    Add(voice, block);
                if (voice.IsOver)
                    _voices.RemoveAt(i);
            }
            foreach (var sound in _live)
                sound.AddTo(block);
        }
        Calm(block);
        Limit(block);
    }

    /// <summary>Lets time pass without a device.</summary>
    internal void Skip(float seconds)
    {
        lock (_access)
        {
            foreach (var voice in _voices)
                if (!voice.Paused)
                    voice.Skip((int)(seconds * Rate));
            _voices.RemoveAll(static voice => voice.IsOver);
        }
    }

    void Add(Voice voice, Span<Vector2> block)
    {
        try
        {
            voice.AddTo(block, voice.Volume * _volumes[(int)voice.Group], _scratch);
        }
        catch (Exception exception) // music shows only while it plays where its file is damaged
        {
            Log.Exception(exception, $"{voice.Sound.Name} falls silent");
            voice.Stop();
        }
    }

    /// <summary>Turns a crowd down slowly: with twenty figures, a fight would be louder than everything before and after it.</summary>
    void Calm(Span<Vector2> block)
    {
        var sum = 0f;
        foreach (var sample in block)
            sum += sample.LengthSquared();
        _power += (sum - _power * block.Length) / (LastingTime * Rate);
        var change = (MathF.Min(1, MathF.Sqrt(LastingPower / _power)) - _level) / block.Length;
        foreach (ref var sample in block)
            sample *= _level += change;
    }

    /// <summary>Turns everything down at once when it gets too loud, and slowly up again: many voices must not crackle.</summary>
    void Limit(Span<Vector2> block)
    {
        foreach (ref var sample in block)
        {
            var peak = Math.Max(MathF.Abs(sample.X), MathF.Abs(sample.Y));
            _loudest = Math.Max(Ceiling, Math.Max(peak, _loudest * _release));
            sample *= Ceiling / _loudest;
        }
    }
}
