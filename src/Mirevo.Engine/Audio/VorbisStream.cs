using NVorbis;

namespace Mirevo.Engine;

/// <summary>Decodes music while it plays. Each voice has its own, because it remembers where it is.</summary>
sealed class VorbisStream(byte[] file) : ISampleReader
{
    readonly VorbisReader reader = new(new MemoryStream(file, writable: false));
    float[] decoded = new float[2048];
    Vector2 last;

    /// <summary>The sample that comes next from the decoder.</summary>
    int next;

    public int Rate => reader.SampleRate;

    public int Count => (int)reader.TotalSamples;

    public int Channels => reader.Channels;

    public void Read(int from, Span<Vector2> into)
    {
        if (into.IsEmpty) return;
        if (from == next - 1) // readers ask for the last sample again, to go on smoothly from there
        {
            into[0] = last;
            into = into[1..];
        }
        else if (from != next)
        {
            reader.SeekTo(from);
            next = from;
        }
        var channels = reader.Channels;
        var wanted = into.Length * channels;
        if (decoded.Length < wanted) decoded = new float[wanted];
        var got = 0;
        while (got < wanted)
        {
            var more = reader.ReadSamples(decoded.AsSpan(got, wanted - got));
            if (more == 0) break;
            got += more;
        }
        decoded.AsSpan(got, wanted - got).Clear();
        for (var i = 0; i < into.Length; i++) into[i] = new Vector2(decoded[i * channels], decoded[i * channels + channels - 1]);
        next += into.Length;
        if (!into.IsEmpty) last = into[^1];
    }
}
