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

    internal static Atlas Load(AssetFile file)
    {
        var atlas = new Atlas(file.Bundle.Name);
        foreach (var page in Read(file.Bytes)) atlas.AddPage(page);
        return atlas;
    }

    /// <summary>Values: page, place and size in pixels, pixels for each unit, border.</summary>
    internal static Sprite LoadSprite(AssetFile file)
    {
        var atlas = file.Whole<Atlas>();
        var values = file.Values;
        var sprite = new Sprite(file.Name, atlas.Pages[(int)values[0]], new Rect(values[1], values[2], values[3], values[4]), new Vector4(values[6..10]), values[5]);
        atlas.Add(sprite);
        return sprite;
    }

    /// <summary>A sprite that is a texture of its own. Values: its border.</summary>
    internal static Sprite LoadPicture(AssetFile file) => new(file.Whole<Texture>(), new Vector4(file.Values));

    static IEnumerable<Picture> Read(byte[] bytes)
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
