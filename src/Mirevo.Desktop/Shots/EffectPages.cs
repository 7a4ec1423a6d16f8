using Mirevo.Engine;
using SkiaSharp;
using Svg.Skia;

namespace Mirevo.Desktop;

/// <summary>Paints the pictures of effects from their drawings.</summary>
static class EffectPages
{
    /// <summary>Each piece of a drawing that is as wide as this is one frame.</summary>
    const int FrameUnits = 64;

    public static FxPage Paint(string folder)
        => FxPage.Build([.. Directory.GetFiles(folder, "*.svg").Order(StringComparer.Ordinal).Select(file => (Path.GetFileNameWithoutExtension(file), Strip(file)))]);

    static Picture Strip(string file)
    {
        using var svg = new SKSvg();
        var drawing = svg.Load(file) ?? throw new InvalidDataException($"{file}: nothing can be drawn of it.");
        const float Scale = FxPage.CellSide / (float)FrameUnits;
        using var bitmap = new SKBitmap((int)(drawing.CullRect.Width * Scale), FxPage.CellSide);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(Scale);
        canvas.DrawPicture(drawing);
        return Picture.From(bitmap);
    }
}
