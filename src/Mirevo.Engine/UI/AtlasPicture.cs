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

    static ByteColor[] _portion = [];

    readonly int _width, _height, _wide, _tall, _start;
    readonly FiledBytes _atlas;
    TakenRoom? _room;
    byte[]? _hitMap;

    /// <param name="start">Where the packed picture lies in the atlas, with a clear rim on all sides.</param>
    internal AtlasPicture(int width, int height, FiledBytes atlas, int start)
    {
        (_width, _height, _wide, _tall) = (width, height, width + 2 * Rim, height + 2 * Rim);
        (_atlas, _start) = (atlas, start);
    }

    public int Width => _width;
    public int Height => _height;

    /// <summary>Its lower left corner.</summary>
    internal PagePlace Place
    {
        get
        {
            if (_room is null or { IsLost: true })
                _room = Show();
            _room.UsedIn = Time.Frame;
            var corner = _room.Place;
            return corner with { X = corner.X + Rim, Y = corner.Y + Rim };
        }
    }

    /// <summary>None before it is first shown.</summary>
    internal TakenRoom? Room => _room;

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
        var framed = new Picture(_wide, _tall);
        using var unpacked = Open();
        Fill(framed.Pixels, unpacked);
        return framed.Part(Rim, Rim, _width, _height);
    }

    internal void Release()
    {
        if (_room != null)
            SpritePages.Release(_room);
    }

    /// <summary>How much it covers at a place, 0 to 1; for presses that should miss its clear parts.</summary>
    /// <param name="uv">Share of the whole page from its lower left corner.</param>
    internal float AlphaAt(Vector2 uv)
    {
        var (corner, columns) = (Place, (_width + Coarseness - 1) / Coarseness);
        var x = Math.Clamp((int)(uv.X * SpritePages.Side - corner.X), 0, _width - 1) / Coarseness;
        var y = Math.Clamp((int)(uv.Y * SpritePages.Side - corner.Y), 0, _height - 1) / Coarseness;
        return (_hitMap ??= FindHits(columns))[y * columns + x] / 255f;
    }

    /// <summary>Each cell has the alpha of a pixel near its middle.</summary>
    byte[] FindHits(int columns)
    {
        var picture = Unpack();
        var hits = new byte[(_height + Coarseness - 1) / Coarseness * columns];
        for (var i = 0; i < hits.Length; i++)
            hits[i] = picture[Math.Min(i % columns * Coarseness + Coarseness / 2, _width - 1),
                Math.Min(i / columns * Coarseness + Coarseness / 2, _height - 1)].A;
        return hits;
    }

    TakenRoom Show()
    {
        var taken = SpritePages.Take(_wide, _tall);
        var (page, x, y) = taken.Place;
        using var unpacked = Open();
        var most = Math.Max(1, Portion / _wide);
        if (_portion.Length < _wide * most)
            _portion = new ByteColor[Portion];
        for (var row = 0; row < _tall; row += most)
        {
            var rows = Math.Min(most, _tall - row);
            var pixels = _portion.AsSpan(0, _wide * rows);
            Fill(pixels, unpacked);
            SpritePages.Texture.Write(pixels, _wide, rows, x, y + row, page);
        }
        return taken;
    }

    BrotliStream Open() => new(_atlas.At(_start), CompressionMode.Decompress, leaveOpen: true);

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
