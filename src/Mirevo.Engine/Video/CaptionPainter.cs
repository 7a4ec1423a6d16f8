using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Mirevo.Engine;

/// <summary>Paints what is said in a film as a picture: light letters with a dark rim.</summary>
static class CaptionPainter
{
    /// <summary>Pixels for each unit of the film, which large screens show larger.</summary>
    public const int Density = 2;

    const float FontSize = 34, Rim = 7;

    public static Texture Paint(string text)
    {
        using var font = new SKFont(TypefaceFor(text), FontSize);
        using var shaper = new SKShaper(font.Typeface);
        var width = (int)(shaper.Shape(text, font).Width + 2 * Rim) + 1;
        using var bitmap = new SKBitmap(Math.Min(width, Storyboard.Width) * Density, (int)(FontSize * 1.5f) * Density);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(Density);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = Rim, StrokeJoin = SKStrokeJoin.Round,
            Color = ColorOf("ink") };
        canvas.DrawShapedText(shaper, text, Rim, FontSize * 1.08f, SKTextAlign.Left, font, paint);
        (paint.Style, paint.Color) = (SKPaintStyle.Fill, ColorOf("paper"));
        canvas.DrawShapedText(shaper, text, Rim, FontSize * 1.08f, SKTextAlign.Left, font, paint);
        return new Texture(Picture.From(bitmap), "caption");
    }

    /// <summary>The game's own, or one that has what it lacks: those hold Latin letters, too.</summary>
    static SKTypeface TypefaceFor(string text)
    {
        var own = Font.Default.Face(isBold: true).Typeface;
        using var font = new SKFont(own);
        foreach (var character in text.EnumerateRunes())
            if (!font.ContainsGlyph(character.Value) && Font.StandInFor(character.Value, own.FontStyle) is { } other)
                return other;
        return own;
    }

    static SKColor ColorOf(string name) => (ByteColor)Palette.Of(name) is var color ? new SKColor(color.R, color.G, color.B) : default;
}
