using Mirevo.Engine;
using SkiaSharp;

namespace Mirevo.ContentBuilder;

/// <summary>A board of the game with some of its figures in front, the first one largest and in the middle.</summary>
sealed class MapCover
{
    const int Width = 560, Height = 315;
    const float FigureHeight = 250, Smaller = .82f, Apart = 135;

    readonly SourceFolder _folder;
    readonly SourceFile _scene;
    readonly SourceFile[] _figures;

    /// <param name="parts">The names of the scene and of the figures.</param>
    public MapCover(SourceTree sources, SourceFile owner, string parts)
    {
        _folder = new SourceFolder(sources, "art/");
        var names = parts.Split(' ');
        _scene = Find($"art/scenes/{names[0]}.scene");
        _figures = [.. names[1..].Select(name => Find($"art/models/{name}.model"))];
        Files = [_scene, .. _figures, .. sources.Under("art/kit")];

        SourceFile Find(string path) => sources.Find(path) ?? throw owner.Fault(owner.LineOf(parts), "MC902", $"there is no {path}");
    }

    public IReadOnlyList<SourceFile> Files { get; }

    public byte[] Paint()
    {
        using var picture = PaintPart(_scene, new Vector2(Width, Height));
        using var canvas = new SKCanvas(picture);
        using var shade = new SKPaint();
        shade.Shader = SKShader.CreateRadialGradient(new SKPoint(Width / 2f, Height * .55f), Width * .62f,
            [new SKColor(255, 214, 130, 90), new SKColor(11, 28, 44, 150)], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, Width, Height, shade);
        for (var i = _figures.Length - 1; i >= 0; i--)
            Place(canvas, i);
        return Picture.From(picture).ToPng();
    }

    void Place(SKCanvas canvas, int index)
    {
        var size = ModelPhoto.SizeOf(_figures[index]) * (FigureHeight / 230 * (index == 0 ? 1 : Smaller));
        var side = (index + 1) / 2 * (index % 2 == 0 ? 1 : -1);
        using var figure = PaintPart(_figures[index], size);
        using var shadow = new SKPaint { Color = new SKColor(6, 18, 31, 130), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9) };
        var middle = Width / 2f + side * Apart;
        canvas.DrawOval(middle, Height - 20, size.X * .36f, 13, shadow);
        canvas.DrawBitmap(figure, middle - size.X / 2, Height - 14 - size.Y, new SKSamplingOptions(SKFilterMode.Linear));
    }

    SKBitmap PaintPart(SourceFile part, Vector2 size)
    {
        using var photo = new ModelPhoto(_folder, part);
        return photo.Paint(size);
    }
}
