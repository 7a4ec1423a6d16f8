using System.Buffers.Binary;

namespace Mirevo.Engine;

/// <summary>The pictures of an atlas in one asset: for each its size, the length of its packed form, and that.</summary>
public static class AtlasAsset
{
    /// <summary>The asset in an atlas bundle that all its sprites are part of.</summary>
    public const string Name = "pictures";

    const int Head = 8;

    public static byte[] Write(IReadOnlyList<Picture> pictures)
    {
        var packed = pictures.AsParallel().AsOrdered().Select(AtlasPicture.Pack).ToArray();
        var bytes = new byte[packed.Sum(static picture => Head + picture.Packed.Length)];
        var rest = bytes.AsSpan();
        foreach (var picture in packed)
        {
            BinaryPrimitives.WriteUInt16LittleEndian(rest, (ushort)picture.Width);
            BinaryPrimitives.WriteUInt16LittleEndian(rest[2..], (ushort)picture.Height);
            BinaryPrimitives.WriteInt32LittleEndian(rest[4..], picture.Packed.Length);
            picture.Packed.Span.CopyTo(rest[Head..]);
            rest = rest[(Head + picture.Packed.Length)..];
        }
        return bytes;
    }

    internal static IEnumerable<AtlasPicture> Read(ReadOnlyMemory<byte> bytes)
    {
        while (!bytes.IsEmpty)
        {
            var head = bytes.Span[..Head];
            var (width, height) = (BinaryPrimitives.ReadUInt16LittleEndian(head), BinaryPrimitives.ReadUInt16LittleEndian(head[2..]));
            var length = BinaryPrimitives.ReadInt32LittleEndian(head[4..]);
            yield return new AtlasPicture(width, height, bytes.Slice(Head, length));
            bytes = bytes[(Head + length)..];
        }
    }
}
