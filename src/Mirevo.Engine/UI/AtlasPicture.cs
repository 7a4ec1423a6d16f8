using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Mirevo.Engine;

/// <summary>
/// A picture of an atlas, packed as it came from the file. It gets its place on the pages that all canvases share when it is first shown:
/// of the pictures in an open atlas, windows show few.
/// </summary>
public sealed class AtlasPicture
{
    /// <summary>Pixels along each edge that a page has room for.</summary>
    public const int Longest = SpritePages.Side - 2 * Rim;

    /// <summary>Clear pixels around it, so that its edges don't mix with its neighbours.</summary>
    const int Rim = 1;

    const int Quality = 7, Window = 22; // higher qualities take much longer to build, and save little

    const int Coarseness = 4; // pixels along each edge of a cell of the hit map

    /// <summary>Pixels that are unpacked together.</summary>
    const int Portion = 1 << 16;

    static ByteColor[] portion = [];

    readonly int width, height, wide, tall, start;
    readonly FiledBytes atlas;
    TakenRoom? room;
    byte[]? hitMap;

    /// <param name="start">Where the packed picture lies in the atlas, with a clear rim on all sides.</param>
    internal AtlasPicture(int width, int height, FiledBytes atlas, int start)
    {
        (this.width, this.height, wide, tall) = (width, height, width + 2 * Rim, height + 2 * Rim);
        (this.atlas, this.start) = (atlas, start);
    }

    public int Width => width;
    public int Height => height;

    /// <summary>Its lower left corner.</summary>
    internal PagePlace Place
    {
        get
        {
            if (room is null or { IsLost: true })
                room = Show();
            room.UsedIn = Time.Frame;
            var corner = room.Place;
            return corner with { X = corner.X + Rim, Y = corner.Y + Rim };
        }
    }

    /// <summary>None before it is first shown.</summary>
    internal TakenRoom? Room => room;

    public static ReadOnlyMemory<byte> Pack(Picture picture)
    {
        var framed = picture.Part(-Rim, -Rim, picture.Width + 2 * Rim, picture.Height + 2 * Rim);
        var pixels = MemoryMarshal.AsBytes(framed.Pixels.AsSpan());
        var packed = new byte[BrotliEncoder.GetMaxCompressedLength(pixels.Length)];
        BrotliEncoder.TryCompress(pixels, packed, out var length, Quality, Window);
        return packed.AsMemory(0, length);
    }

    internal Picture Unpack()
    {
        var framed = new Picture(wide, tall);
        using var unpacked = Open();
        Fill(framed.Pixels, unpacked);
        return framed.Part(Rim, Rim, width, height);
    }

    internal void Release()
    {
        if (room != null)
            SpritePages.Release(room);
    }

    /// <summary>How much it covers at a place, 0 to 1; for presses that should miss its clear parts.</summary>
    /// <param name="uv">Share of the whole page from its lower left corner.</param>
    internal float AlphaAt(Vector2 uv)
    {
        var (corner, columns) = (Place, (width + Coarseness - 1) / Coarseness);
        var x = Math.Clamp((int)(uv.X * SpritePages.Side - corner.X), 0, width - 1) / Coarseness;
        var y = Math.Clamp((int)(uv.Y * SpritePages.Side - corner.Y), 0, height - 1) / Coarseness;
        return (hitMap ??= FindHits(columns))[y * columns + x] / 255f;
    }

    /// <summary>Each cell has the alpha of a pixel near its middle.</summary>
    byte[] FindHits(int columns)
    {
        var picture = Unpack();
        var hits = new byte[(height + Coarseness - 1) / Coarseness * columns];
        for (var i = 0; i < hits.Length; i++)
            hits[i] = picture[Math.Min(i % columns * Coarseness + Coarseness / 2, width - 1),
                Math.Min(i / columns * Coarseness + Coarseness / 2, height - 1)].A;
        return hits;
    }

    TakenRoom Show()
    {
        var taken = SpritePages.Take(wide, tall);
        var (page, x, y) = taken.Place;
        using var unpacked = Open();
        var most = Math.Max(1, Portion / wide);
        if (portion.Length < wide * most)
            portion = new ByteColor[Portion];
        for (var row = 0; row < tall; row += most)
        {
            var rows = Math.Min(most, tall - row);
            var pixels = portion.AsSpan(0, wide * rows);
            Fill(pixels, unpacked);
            SpritePages.Texture.Write(pixels, wide, rows, x, y + row, page);
        }
        return taken;
    }

    BrotliStream Open() => new(atlas.At(start), CompressionMode.Decompress, leaveOpen: true);

    /// <summary>Clear where the file can't be read any more.</summary>
    static void Fill(Span<ByteColor> pixels, BrotliStream unpacked)
    {
        try
        {
            unpacked.ReadExactly(MemoryMarshal.AsBytes(pixels));
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException or InvalidOperationException)
        {
            pixels.Clear();
            Log.Error($"A picture can't be read any more: {fault.Message}");
        }
    }
}
