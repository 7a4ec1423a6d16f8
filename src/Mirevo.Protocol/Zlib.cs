using System.Buffers;
using System.IO.Compression;

namespace Mirevo.Protocol;

static class Zlib
{
    /// <summary>Compresses into a pooled array, which the caller gives back.</summary>
    public static byte[] Compress(ReadOnlySpan<byte> data, out int size)
    {
        // What can't be compressed grows by a few bytes for each block.
        var output = ArrayPool<byte>.Shared.Rent(data.Length + data.Length / 1000 + 64);
        var target = new MemoryStream(output);
        using (var zlib = new ZLibStream(target, CompressionLevel.Optimal, leaveOpen: true))
            zlib.Write(data);
        size = (int)target.Position;
        return output;
    }

    /// <summary>Inflates into a pooled array, which the caller gives back. Stops with an error beyond the limit.</summary>
    public static byte[] Decompress(byte[] data, int offset, int length, int limit, out int size)
    {
        var output = ArrayPool<byte>.Shared.Rent(Math.Min(limit + 1, Math.Max(1024, length * 4)));
        size = 0;
        try
        {
            using var zlib = new ZLibStream(new MemoryStream(data, offset, length, writable: false), CompressionMode.Decompress);
            while (true)
            {
                var read = zlib.Read(output, size, output.Length - size);
                if (read == 0)
                    return output;
                size += read;
                if (size > limit)
                    throw new InvalidDataException($"A compressed body grows beyond {limit} bytes.");
                if (size == output.Length)
                    output = Grow(output);
            }
        }
        catch
        {
            ArrayPool<byte>.Shared.Return(output);
            throw;
        }
    }

    static byte[] Grow(byte[] full)
    {
        var larger = ArrayPool<byte>.Shared.Rent(full.Length * 2);
        full.CopyTo(larger, 0);
        ArrayPool<byte>.Shared.Return(full);
        return larger;
    }
}
