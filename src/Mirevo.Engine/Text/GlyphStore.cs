using System.Diagnostics;
using SkiaSharp;

namespace Mirevo.Engine;

/// <summary>
/// Makes glyphs when they are first asked for. Their measures are known at once, their pictures follow, a few each frame:
/// a chat full of new characters must not stop the game.
/// </summary>
public static class GlyphStore
{
    /// <summary>Pixels on the page for a font size of 1.</summary>
    internal const int Resolution = 48;

    /// <summary>For glyphs that are drawn beforehand, when there is time.</summary>
    const int FineDetail = 5;

    readonly record struct Waiting(FontFace Face, int Character, GlyphPage Page, byte Channel, int X, int Y, int Left,
        int Top, int Width, int Height);

    static readonly List<GlyphPage> _pages = [];
    static readonly Queue<Waiting> _waiting = new();
    static readonly List<GlyphSheet> _sheets = [];
    static byte[] _mask = [], _field = [];
    static int _drawnIn;
    static double _timeLeft;

    /// <summary>Seconds that drawing new glyphs may take in one frame. Pictures for files want all of them at once.</summary>
    public static double TimePerFrame { get; set; } = .003;

    /// <summary>Rises when texts look different because the glyphs that they waited for have come, whoever asked for them.</summary>
    internal static uint Version { get; private set; }

    /// <summary>Glyphs drawn beforehand are read from here when they are needed.</summary>
    public static void Add(GlyphSheet sheet) => _sheets.Add(sheet);

    /// <summary>None for a face that nobody has baked.</summary>
    internal static FaceMeasures? MeasuresOf(string face)
    {
        foreach (var sheet in _sheets)
            if (sheet.MeasuresOf(face) is { } found)
                return found;
        return null;
    }

    internal static Glyph Make(FontFace face, int character)
    {
        foreach (var sheet in _sheets)
            if (sheet.Find(face.Name, character) is { } baked)
                return Place(baked);

        using var font = FontFor(face, character);
        var text = char.ConvertFromUtf32(character);
        var advance = font.MeasureText(text, out var bounds) / Resolution;
        if (bounds.IsEmpty || character is < ' ' or 0x00AD)
            return new Glyph(character < ' ' ? 0 : advance, default, default, default);

        var (left, top, width, height) = FieldAround(bounds);
        var page = PageWithRoom(width, height, out var channel, out var x, out var y);
        _waiting.Enqueue(new Waiting(face, character, page, channel, x, y, left, top, width, height));
        return Placed(advance, left, top, width, height, page, channel, x, y);
    }

    /// <summary>Draws what is waiting, as far as the time allows.</summary>
    internal static void DrawWaiting()
    {
        if (_waiting.Count == 0)
            return;
        if (_drawnIn != Time.Frame)
            (_drawnIn, _timeLeft) = (Time.Frame, TimePerFrame);
        var (start, before) = (Stopwatch.GetTimestamp(), _waiting.Count);
        while (_waiting.Count > 0 && Stopwatch.GetElapsedTime(start).TotalSeconds < _timeLeft)
        {
            var next = _waiting.Dequeue();
            Draw(next.Face, next.Character, next.Left, next.Top, next.Width, next.Height);
            next.Page.Write(_field, next.Width, next.Height, next.Channel, next.X, next.Y);
        }
        _timeLeft -= Stopwatch.GetElapsedTime(start).TotalSeconds;
        if (_waiting.Count < before)
            Version++;
    }

    /// <summary>Draws a glyph for a sheet.</summary>
    internal static BakedGlyph Bake(FontFace face, int character)
    {
        using var font = FontFor(face, character);
        var advance = font.MeasureText(char.ConvertFromUtf32(character), out var bounds) / Resolution;
        if (bounds.IsEmpty)
            return new BakedGlyph(advance, 0, 0, 0, 0, []);
        var (left, top, width, height) = FieldAround(bounds);
        Draw(face, character, left, top, width, height, FineDetail);
        return new BakedGlyph(advance, left, top, width, height, _field[..(width * height)]);
    }

    /// <summary>In whole pixels, with room on all sides for the distances.</summary>
    static (int Left, int Top, int Width, int Height) FieldAround(SKRect ink)
    {
        var (left, top) = ((int)MathF.Floor(ink.Left) - DistanceField.Reach, (int)MathF.Floor(ink.Top) - DistanceField.Reach);
        return (left, top, (int)MathF.Ceiling(ink.Right) + DistanceField.Reach - left,
            (int)MathF.Ceiling(ink.Bottom) + DistanceField.Reach - top);
    }

    static Glyph Place(BakedGlyph baked)
    {
        if (baked.Width == 0)
            return new Glyph(baked.Advance, default, default, default);
        var page = PageWithRoom(baked.Width, baked.Height, out var channel, out var x, out var y);
        page.Write(baked.Field, baked.Width, baked.Height, channel, x, y);
        return Placed(baked.Advance, baked.Left, baked.Top, baked.Width, baked.Height, page, channel, x, y);
    }

    /// <summary>The field reaches beyond the ink on all sides; what is drawn of it depends on the text.</summary>
    static Glyph Placed(float advance, int left, int top, int width, int height, GlyphPage page, byte channel, int x, int y)
    {
        const int Rim = DistanceField.Reach;
        var area = new Rect(left + Rim, -(top + height - Rim), width - 2 * Rim, height - 2 * Rim);
        var uv = new Vector4(x + Rim, page.FirstRow + y + Rim, x + width - Rim, page.FirstRow + y + height - Rim) / SpritePages.Side;
        return new Glyph(advance, new Rect(area.Min / Resolution, area.Size / Resolution), uv, new Ink(page.Index, channel, 128));
    }

    static GlyphPage PageWithRoom(int width, int height, out byte channel, out int x, out int y)
    {
        foreach (var page in _pages)
            if (page.TryPlace(width, height, out channel, out x, out y))
                return page;
        _pages.Add(_pages.Count == 0
            ? new GlyphPage(SpritePages.First, holdsWhiteSpot: true)
            : new GlyphPage(SpritePages.TakeRows(GlyphPage.Rows), holdsWhiteSpot: false));
        _pages[^1].TryPlace(width, height, out channel, out x, out y);
        return _pages[^1];
    }

    static SKFont FontFor(FontFace face, int character)
    {
        var font = new SKFont(face.Typeface, Resolution) { Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None, Subpixel = true };
        if (!font.ContainsGlyph(character) && Font.StandInFor(character, face.Typeface.FontStyle) is { } other)
            font.Typeface = other;
        return font;
    }

    /// <summary>Leaves the distance field in <see cref="_field"/>, top row first.</summary>
    static unsafe void Draw(FontFace face, int character, int left, int top, int width, int height, int detail = 1)
    {
        var size = width * height * detail * detail;
        if (_mask.Length < size)
            (_mask, _field) = (new byte[size], new byte[size]);
        _mask.AsSpan(0, size).Clear();
        fixed (byte* pixels = _mask)
        {
            using var surface = SKSurface.Create(new SKImageInfo(width * detail, height * detail, SKColorType.Alpha8), (nint)pixels,
                width * detail);
            using var font = FontFor(face, character);
            using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
            surface.Canvas.Scale(detail);
            surface.Canvas.DrawText(char.ConvertFromUtf32(character), -left, -top, SKTextAlign.Left, font, paint);
            surface.Canvas.Flush();
        }
        DistanceField.Make(_mask.AsSpan(0, size), width, height, _field, detail);
    }
}
