/*
 * Writes samples as an uncompressed WAV file in memory: a header of 44 bytes, then the samples of
 * all sides interleaved.
 */
using System.Runtime.InteropServices;

namespace Mirevo.ContentBuilder;

static class WavFile
{
    /// <summary>16 bits, 48 kHz, one or two channels.</summary>
    public static byte[] Write(params float[][] sides)
    {
        // A frame is one sample of each side, 4 bytes in stereo. The first side sets the length,
        // so the others must not be shorter.
        int frame = sides.Length * 2, bytes = sides[0].Length * frame;
        var target = new MemoryStream(44 + bytes);
        using var file = new BinaryWriter(target);
        file.Write("RIFF"u8);
        // The size of all that follows this field: the header without its first 8 bytes, and the
        // data.
        file.Write(36 + bytes);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)sides.Length);
        file.Write(Synth.Rate);
        file.Write(Synth.Rate * frame);
        file.Write((short)frame);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(bytes);
        var data = new short[sides[0].Length * sides.Length];
        // Values beyond 1 are clipped, since they would not fit into 16 bits.
        for (var n = 0; n < sides[0].Length; n++)
            for (var side = 0; side < sides.Length; side++)
                data[n * sides.Length + side] = (short)Math.Round(Math.Clamp(sides[side][n], -1, 1) * short.MaxValue);
        file.Write(MemoryMarshal.AsBytes<short>(data));
        return target.ToArray();
    }
}
