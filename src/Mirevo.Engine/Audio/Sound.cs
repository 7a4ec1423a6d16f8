namespace Mirevo.Engine;

/// <summary>Something to be heard, with its variations. Short ones lie in memory, music is decoded while it plays.</summary>
public sealed class Sound : EngineObject
{
    readonly Func<ISampleReader> _open;
    readonly List<Sound> _variations = [];
    Sound? _played;

    /// <summary>For the first voice: to open music takes a while.</summary>
    ISampleReader? _unused;

    /// <param name="open">Called for each voice.</param>
    internal Sound(Func<ISampleReader> open)
    {
        _unused = open();
        if (_unused.Rate is < 4000 or > 96000)
            throw new InvalidDataException($"{_unused.Rate} samples a second can't be played");
        (_open, Count, Rate) = (open, _unused.Count, _unused.Rate);
    }

    /// <summary>In seconds.</summary>
    public float Length => Count / (float)Rate;

    /// <summary>Samples of one channel.</summary>
    public int Count { get; }

    /// <summary>Samples a second.</summary>
    public int Rate { get; }

    /// <summary>It is decoded while it plays.</summary>
    internal bool IsLong { get; private init; }

    /// <summary>From a WAV or OGG file. A damaged one is logged and silent.</summary>
    /// <param name="name">Where it came from, for the log.</param>
    public static Sound Load(ReadOnlySpan<byte> file, string name)
    {
        try
        {
            return file.StartsWith("OggS"u8) ? Streamed(file.ToArray(), name) : InMemory(new WaveData(file), name);
        }
        catch (Exception fault) when (fault is InvalidDataException or ArgumentException or InvalidOperationException)
        {
            Log.Error($"{name}: {fault.Message}; it stays silent.");
            return Silence(.1f, name);
        }
    }

    /// <summary>With its variations, which are assets named "name~2", "name~3" …</summary>
    internal static Sound Load(AssetFile file)
    {
        var sound = Load(file.Bytes, file.Name);
        for (var number = 2; file.Bundle.Load<Sound>($"{file.Name}~{number}") is { } take; number++)
            sound.AddVariation(take);
        return sound;
    }

    /// <summary>For what is made while the game runs.</summary>
    public static Sound Silence(float seconds, string name = "silence") => FromSamples(new short[(int)(seconds * Mixer.Rate)], name);

    /// <param name="samples">One channel at the mixer's rate.</param>
    public static Sound FromSamples(short[] samples, string name) => InMemory(new WaveData(samples, Mixer.Rate), name);

    /// <summary>Another take of the same sound: each play picks one, never the last one again.</summary>
    public void AddVariation(Sound take) => _variations.Add(take);

    /// <summary>What is heard when this is played now.</summary>
    internal Sound Pick()
    {
        if (_variations.Count == 0)
            return this;
        Sound picked;
        do
        {
            var index = Rand.Shared.Range(0, _variations.Count + 1);
            picked = index == 0 ? this : _variations[index - 1];
        }
        while (ReferenceEquals(picked, _played));
        return _played = picked;
    }

    internal ISampleReader Open() => Interlocked.Exchange(ref _unused, null) ?? _open();

    protected override void Free()
    {
        foreach (var take in _variations)
            take.DestroyNow();
    }

    static Sound InMemory(WaveData wave, string name) => new(() => wave) { Name = name };

    static Sound Streamed(byte[] vorbis, string name) => new(() => new VorbisStream(vorbis)) { Name = name, IsLong = true };
}
