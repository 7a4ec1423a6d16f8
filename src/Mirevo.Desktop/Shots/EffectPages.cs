using SkiaSharp;
using Svg.Skia;

namespace Mirevo.Desktop;

/// <summary>Renders the pictures of effects from their SVG drawings.</summary>
static class EffectPages
{
    /// <summary>Width of one frame in a drawing.</summary>
    const int FrameUnits = 64;

    public static FxPage Paint(string folder)
        => FxPage.Build(
            [.. Directory.GetFiles(folder, "*.svg").Order(StringComparer.Ordinal)
                .Select(file => (Path.GetFileNameWithoutExtension(file), Strip(file)))]);

    static Picture Strip(string file)
    {
        using var svg = new SKSvg();
        var drawing = svg.Load(file) ?? throw new InvalidDataException($"{file} isn't a valid SVG drawing.");
        const float Scale = FxPage.CellSide / (float)FrameUnits;
        using var bitmap = new SKBitmap((int)(drawing.CullRect.Width * Scale), FxPage.CellSide);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(Scale);
        canvas.DrawPicture(drawing);
        return Picture.From(bitmap);
    }
}
