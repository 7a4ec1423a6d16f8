using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Mirevo.Engine;

/// <summary>The pages of an atlas as they are packed: pixels ready for the card, so that nothing has to be decoded.</summary>
public static class AtlasAsset
{
    /// <summary>The asset in an atlas bundle that all its sprites are part of.</summary>
    public const string Name = "pages";

    const int Head = 4;

    public static byte[] Write(IReadOnlyCollection<Picture> pages)
    {
        var bytes = new byte[pages.Sum(page => Head + page.Pixels.Length * 4)];
        var at = 0;
        foreach (var page in pages)
        {
            BinaryPrimitives.WriteUInt16LittleEndian(bytes.AsSpan(at), (ushort)page.Width);
            BinaryPrimitives.WriteUInt16LittleEndian(bytes.AsSpan(at + 2), (ushort)page.Height);
            MemoryMarshal.AsBytes(page.Pixels.AsSpan()).CopyTo(bytes.AsSpan(at + Head));
            at += Head + page.Pixels.Length * 4;
        }
        return bytes;
    }

    internal static IEnumerable<Picture> Read(byte[] bytes)
    {
        for (var at = 0; at < bytes.Length;)
        {
            var picture = new Picture(BinaryPrimitives.ReadUInt16LittleEndian(bytes.AsSpan(at)), BinaryPrimitives.ReadUInt16LittleEndian(bytes.AsSpan(at + 2)));
            bytes.AsSpan(at + Head, picture.Pixels.Length * 4).CopyTo(MemoryMarshal.AsBytes(picture.Pixels.AsSpan()));
            at += Head + picture.Pixels.Length * 4;
            yield return picture;
        }
    }
}
