using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Mirevo.Engine;

/// <summary>The pages of an atlas as they are packed: pixels ready for the card, so that nothing has to be decoded.</summary>
public static class AtlasAsset
{
    /// <summary>The asset in an atlas bundle that all its sprites are part of.</summary>
    public const string Name = "pages";

    const int Head = 4;

    /// <summary>Rows that are read together.</summary>
    const int Strip = 128;

    static Picture? strip;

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

    /// <summary>Puts the next page where canvases find it.</summary>
    internal static AtlasPage ReadPage(AssetPieces file)
    {
        Span<byte> head = stackalloc byte[Head];
        file.Read(head);
        var (width, height) = (BinaryPrimitives.ReadUInt16LittleEndian(head), BinaryPrimitives.ReadUInt16LittleEndian(head[2..]));
        var page = SpritePages.Add(width, height);
        for (var row = 0; row < height; row += Strip)
        {
            var rows = Math.Min(Strip, height - row);
            if (strip == null || (strip.Width, strip.Height) != (width, rows) || SpritePages.Texture.KeepsPictures)
                strip = new Picture(width, rows);
            file.Read(MemoryMarshal.AsBytes(strip.Pixels.AsSpan()));
            SpritePages.Write(page, strip, 0, row);
            page.AddHits(strip, row);
        }
        return page;
    }
}
