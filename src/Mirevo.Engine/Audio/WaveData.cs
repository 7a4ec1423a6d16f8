/*
 * Unpacks a whole WAV file, or takes finished samples, into one array of interleaved shorts that
 * never changes afterwards. The file constructor first walks all chunks, then checks the format,
 * then copies the data, so the order of the chunks doesn't matter. Read keeps no position, which
 * lets several voices read different places at once.
 */
using System.Buffers.Binary;

namespace Mirevo.Engine;

/// <summary>Samples of a WAV file with 16 bits, one or two channels. Shared by all voices that play it.</summary>
sealed class WaveData : ISampleReader
{
    const int HeaderLength = 12, ChunkHeader = 8;

    readonly short[] _samples;
    readonly int _channels = 1;

    public WaveData(short[] samples, int rate) => (_samples, Rate) = (samples, rate);

    /// <exception cref="InvalidDataException">Damaged, or of another kind.</exception>
    public WaveData(ReadOnlySpan<byte> file)
    {
        if (file.Length < HeaderLength || !file.StartsWith("RIFF"u8) || !file[8..].StartsWith("WAVE"u8))
            throw new InvalidDataException("this is no WAV file");
        ReadOnlySpan<byte> format = default, data = default;
        for (var at = HeaderLength; at + ChunkHeader <= file.Length;)
        {
            var length = BinaryPrimitives.ReadInt32LittleEndian(file[(at + 4)..]);
            var start = at + ChunkHeader;
            // Compared with what is left, because start + length could overflow for a huge length.
            if (length < 0 || length > file.Length - start)
                throw new InvalidDataException("the sound ends too early");
            if (file[at..].StartsWith("fmt "u8))
                format = file.Slice(start, length);
            if (file[at..].StartsWith("data"u8))
                data = file.Slice(start, length);
            // Chunks begin at even offsets: one of 5 bytes that starts at 20 is followed by the
            // next at 26.
            at = start + length + (length & 1);
        }
        if (format.Length < 16 || BinaryPrimitives.ReadInt16LittleEndian(format) != 1
            || BinaryPrimitives.ReadInt16LittleEndian(format[14..]) != 16)
            throw new InvalidDataException("only plain samples of 16 bits can be played");
        _channels = BinaryPrimitives.ReadInt16LittleEndian(format[2..]);
        if (_channels is not (1 or 2))
            throw new InvalidDataException($"{_channels} channels can't be played");
        Rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        _samples = new short[data.Length / 2];
        for (var i = 0; i < _samples.Length; i++)
            _samples[i] = BinaryPrimitives.ReadInt16LittleEndian(data[(2 * i)..]);
    }

    public int Rate { get; }

    /// <summary>
    /// Left and right count as one: 6 shorts in stereo are 3.
    /// </summary>
    public int Count => _samples.Length / _channels;

    /// <summary>
    /// The caller keeps from + into.Length within Count; beyond it the array access throws.
    /// </summary>
    public void Read(int from, Span<Vector2> into)
    {
        const float Unit = 1f / 32768;
        for (var i = 0; i < into.Length; i++)
        {
            // In stereo, sample 5 lies at 10 and 11; in mono both sides read index 5.
            var at = (from + i) * _channels;
            into[i] = new Vector2(_samples[at], _samples[at + _channels - 1]) * Unit;
        }
    }
}
