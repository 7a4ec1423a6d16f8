using System.Globalization;
using NVorbis;

namespace Mirevo.Engine;

/// <summary>Decodes music while it plays. Each voice has its own, because it remembers where it is.</summary>
sealed class VorbisStream : ISampleReader
{
    /// <summary>The most samples that are passed over for one block: a second of music takes a few milliseconds.</summary>
    const int MostSkipped = 48000;

    readonly VorbisReader _reader;
    float[] _decoded = new float[2048];
    Vector2 _last;

    /// <summary>The sample that comes next from the decoder.</summary>
    int _next;

    public VorbisStream(byte[] file)
    {
        _reader = new VorbisReader(new MemoryStream(file, writable: false));
        // Vorbis knows whole blocks only: a loop goes on a little behind its end.
        Count = int.TryParse(_reader.Tags.GetTagSingle("LOOPLENGTH"), CultureInfo.InvariantCulture, out var loop) && loop > 0
            && loop < _reader.TotalSamples
            ? loop : (int)_reader.TotalSamples;
    }

    public int Rate => _reader.SampleRate;

    public int Count { get; }

    public int Channels => _reader.Channels;

    public void Read(int from, Span<Vector2> into)
    {
        if (into.IsEmpty)
            return;
        if (from == _next - 1) // readers ask for the last sample again, to go on smoothly from there
        {
            into[0] = _last;
            into = into[1..];
        }
        else if (!IsAt(from))
        {
            into.Clear();
            return;
        }
        var got = Decode(into.Length);
        for (var i = 0; i < into.Length; i++)
            into[i] = i < got ? new Vector2(_decoded[i * Channels], _decoded[i * Channels + Channels - 1]) : Vector2.Zero;
        _next += into.Length;
        if (!into.IsEmpty)
            _last = into[^1];
    }

    /// <summary>
    /// The decoder only finds the way back to the beginning: asked for another place, it now and then never returns. So it passes over
    /// what lies before, which takes some blocks, and is silent until then.
    /// </summary>
    bool IsAt(int place)
    {
        if (place < _next)
        {
            _reader.SeekTo(0);
            _next = 0;
        }
        var skipped = 0;
        while (_next < place && skipped < MostSkipped && Decode(Math.Min(place - _next, 1024)) is var got and > 0)
        {
            _next += got;
            skipped += got;
        }
        return _next == place;
    }

    /// <summary>Samples of each channel; fewer than wanted only at the end.</summary>
    int Decode(int wanted)
    {
        if (_decoded.Length < wanted * Channels)
            _decoded = new float[wanted * Channels];
        var got = 0;
        while (got < wanted * Channels && _reader.ReadSamples(_decoded.AsSpan(got, wanted * Channels - got)) is var more and > 0)
            got += more;
        return got / Channels;
    }
}
