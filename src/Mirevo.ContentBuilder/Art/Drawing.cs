using System.Globalization;
using System.Text.RegularExpressions;
using Mirevo.Engine;
using SkiaSharp;
using Svg.Skia;

namespace Mirevo.ContentBuilder;

/// <summary>An SVG file that can be painted at any size.</summary>
sealed partial class Drawing : IPainting
{
    /// <summary>What is shown even larger, such as a ground or a glow, is soft anyway.</summary>
    const float MostEnlarged = 3;

    readonly SKSvg _svg = new();
    readonly SKPicture _picture;

    public Drawing(SourceFile file)
    {
        SKPicture? loaded = null;
        try
        {
            using var stream = new MemoryStream(file.Bytes);
            loaded = _svg.Load(stream);
        }
        catch (System.Xml.XmlException exception)
        {
            throw file.Fault(exception.LineNumber, "MC402", exception.Message);
        }
        _picture = loaded is { CullRect.IsEmpty: false }
            ? loaded : throw file.Fault(1, "MC402", "nothing can be drawn of it: it needs a width, a height and plain shapes");
        Size = new Vector2(_picture.CullRect.Width, _picture.CullRect.Height);
    }

    /// <summary>In its own units, one of which is one unit on the canvas of the game.</summary>
    public Vector2 Size { get; }

    /// <summary>As the head of the file tells it.</summary>
    public static Vector2 SizeOf(SourceFile file)
    {
        var head = SizeInHead().Match(file.Text);
        return head.Success
            ? new Vector2(float.Parse(head.Groups[1].ValueSpan, CultureInfo.InvariantCulture),
                float.Parse(head.Groups[2].ValueSpan, CultureInfo.InvariantCulture))
            : throw file.Fault(1, "MC402", "a drawing begins with <svg … width=\"…\" height=\"…\">");
    }

    public SKBitmap Paint(Vector2 size) => Paint(size, default);

    /// <param name="ground">Transparent without one.</param>
    public SKBitmap Paint(Vector2 size, SKColor ground)
    {
        var bitmap =
            new SKBitmap(new SKImageInfo((int)MathF.Round(size.X), (int)MathF.Round(size.Y), SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(ground);
        canvas.Scale(bitmap.Width / Size.X, bitmap.Height / Size.Y);
        canvas.DrawPicture(_picture);
        return bitmap;
    }

    public static byte[] PaintPng(SourceFile file, SKColor ground = default)
    {
        using var drawing = new Drawing(file);
        using var bitmap = drawing.Paint(drawing.Size, ground);
        return Picture.From(bitmap).ToPng();
    }

    /// <param name="shown">Where it is shown larger than it is drawn, it is painted larger, so that it stays sharp.</param>
    public static byte[] PaintPng(SourceFile file, Vector2 shown)
    {
        using var drawing = new Drawing(file);
        var larger = shown / drawing.Size;
        using var bitmap = drawing.Paint(drawing.Size * Math.Clamp(MathF.Max(larger.X, larger.Y), 1, MostEnlarged));
        return Picture.From(bitmap).ToPng();
    }

    public void Dispose() => _svg.Dispose();

    [GeneratedRegex("""<svg\s[^>]*?\bwidth="([\d.]+)"[^>]*?\bheight="([\d.]+)""")]
    private static partial Regex SizeInHead();
}
