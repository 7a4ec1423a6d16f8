using System.IO.Compression;

namespace Mirevo.Client.Framework;

/// <summary>Throws if the data is damaged or the output is too short.</summary>
public static partial class Utility
{
    public static byte[] ZlibCompress(byte[] bytes, int offset, int length)
    {
        using var output = new MemoryStream();
        Compress(bytes, offset, length, output);
        return output.ToArray();
    }

    /// <returns>Bytes written at the start of the output.</returns>
    public static int ZlibCompress(byte[] bytes, int offset, int length, byte[] output)
    {
        using var stream = new MemoryStream(output);
        Compress(bytes, offset, length, stream);
        return (int)stream.Position;
    }

    public static byte[] ZlibDecompress(byte[] bytes, int offset, int length)
    {
        using var inflater = Inflater(bytes, offset, length);
        using var output = new MemoryStream();
        inflater.CopyTo(output);
        return output.ToArray();
    }

    /// <returns>Bytes written at the start of the output.</returns>
    public static int ZlibDecompress(byte[] bytes, int offset, int length, byte[] output)
    {
        using var inflater = Inflater(bytes, offset, length);
        var count = inflater.ReadAtLeast(output, output.Length, throwOnEndOfStream: false);
        if (count == output.Length && inflater.ReadByte() >= 0)
            throw new InvalidDataException($"The content is longer than the {output.Length} bytes there is room for.");
        return count;
    }

    static void Compress(byte[] bytes, int offset, int length, Stream output)
    {
        using var deflater = new ZLibStream(output, CompressionLevel.Optimal, leaveOpen: true);
        deflater.Write(bytes, offset, length);
    }

    static ZLibStream Inflater(byte[] bytes, int offset, int length) =>
        new(new MemoryStream(bytes, offset, length), CompressionMode.Decompress);
}
