using System.Globalization;
using NVorbis;

namespace Mirevo.Engine;

/// <summary>Decodes music while it plays. Each voice has its own, because it remembers where it is.</summary>
sealed class VorbisStream : ISampleReader
{
    /// <summary>The most samples that are passed over for one block: a second of music takes a few milliseconds.</summary>
    const int MostSkipped = 48000;

    readonly VorbisReader reader;
    float[] decoded = new float[2048];
    Vector2 last;

    /// <summary>The sample that comes next from the decoder.</summary>
    int next;

    public VorbisStream(byte[] file)
    {
        reader = new VorbisReader(new MemoryStream(file, writable: false));
        // Vorbis knows whole blocks only: a loop goes on a little behind its end.
        Count = int.TryParse(reader.Tags.GetTagSingle("LOOPLENGTH"), CultureInfo.InvariantCulture, out var loop) && loop > 0
            && loop < reader.TotalSamples
            ? loop : (int)reader.TotalSamples;
    }

    public int Rate => reader.SampleRate;

    public int Count { get; }

    public int Channels => reader.Channels;

    public void Read(int from, Span<Vector2> into)
    {
        if (into.IsEmpty)
            return;
        if (from == next - 1) // readers ask for the last sample again, to go on smoothly from there
        {
            into[0] = last;
            into = into[1..];
        }
        else if (!IsAt(from))
        {
            into.Clear();
            return;
        }
        var got = Decode(into.Length);
        for (var i = 0; i < into.Length; i++)
            into[i] = i < got ? new Vector2(decoded[i * Channels], decoded[i * Channels + Channels - 1]) : Vector2.Zero;
        next += into.Length;
        if (!into.IsEmpty)
            last = into[^1];
    }

    /// <summary>
    /// The decoder only finds the way back to the beginning: asked for another place, it now and then never returns. So it passes over
    /// what lies before, which takes some blocks, and is silent until then.
    /// </summary>
    bool IsAt(int place)
    {
        if (place < next)
        {
            reader.SeekTo(0);
            next = 0;
        }
        var skipped = 0;
        while (next < place && skipped < MostSkipped && Decode(Math.Min(place - next, 1024)) is var got and > 0)
        {
            next += got;
            skipped += got;
        }
        return next == place;
    }

    /// <summary>Samples of each channel; fewer than wanted only at the end.</summary>
    int Decode(int wanted)
    {
        if (decoded.Length < wanted * Channels)
            decoded = new float[wanted * Channels];
        var got = 0;
        while (got < wanted * Channels && reader.ReadSamples(decoded.AsSpan(got, wanted * Channels - got)) is var more and > 0)
            got += more;
        return got / Channels;
    }
}
