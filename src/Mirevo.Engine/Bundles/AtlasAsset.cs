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
        var packed = pictures.AsParallel().AsOrdered()
            .Select(static picture => (picture.Width, picture.Height, Bytes: AtlasPicture.Pack(picture))).ToArray();
        var bytes = new byte[packed.Sum(static picture => Head + picture.Bytes.Length)];
        var rest = bytes.AsSpan();
        foreach (var picture in packed)
        {
            BinaryPrimitives.WriteUInt16LittleEndian(rest, (ushort)picture.Width);
            BinaryPrimitives.WriteUInt16LittleEndian(rest[2..], (ushort)picture.Height);
            BinaryPrimitives.WriteInt32LittleEndian(rest[4..], picture.Bytes.Length);
            picture.Bytes.Span.CopyTo(rest[Head..]);
            rest = rest[(Head + picture.Bytes.Length)..];
        }
        return bytes;
    }

    internal static IEnumerable<AtlasPicture> Read(AssetFile file)
    {
        var whole = file.Filed(out var bytes);
        for (var start = 0; start < bytes.Length;)
        {
            var head = bytes.AsSpan(start, Head);
            var (width, height) = (BinaryPrimitives.ReadUInt16LittleEndian(head), BinaryPrimitives.ReadUInt16LittleEndian(head[2..]));
            var length = BinaryPrimitives.ReadInt32LittleEndian(head[4..]);
            start += Head;
            yield return new AtlasPicture(width, height, whole, start);
            start += length;
        }
    }
}
