using SkiaSharp;

namespace Mirevo.ContentBuilder;

/// <summary>All sprites of a folder with their names, for whoever looks for a picture.</summary>
static class SpriteSheet
{
    const int Columns = 9, Cell = 170, Picture = 110, LetterSize = 13;

    public static byte[] Paint(SourceTree sources, string folder)
    {
        var sprites = new SpriteFolder(sources, folder, new FaultList());
        var names = sprites.Names.OrderBy(name => name.Name, StringComparer.Ordinal).ToArray();
        using var bitmap = new SKBitmap(Columns * Cell, (names.Length + Columns - 1) / Columns * Cell);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(new SKColor(0xFF1B4A66));
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var font = new SKFont(SKFontManager.Default.MatchFamily("Lato") ?? SKTypeface.Default, LetterSize);
        for (var i = 0; i < names.Length; i++)
        {
            var (left, top) = (i % Columns * Cell, i / Columns * Cell);
            using var drawing = sprites.Open(names[i]);
            var scale = Math.Min(1, Picture / Math.Max(drawing.Size.X, drawing.Size.Y));
            using var picture = drawing.Paint(Vector2.Max(Vector2.One, drawing.Size * scale));
            canvas.DrawBitmap(picture, left + (Cell - picture.Width) / 2, top + (Picture - picture.Height) / 2 + 8,
                SKSamplingOptions.Default);
            var size = sprites.InfoOf(names[i], "").Size;
            canvas.DrawText(names[i].Name, left + Cell / 2, top + Cell - 28, SKTextAlign.Center, font, paint);
            canvas.DrawText($"{size.X:0} x {size.Y:0}", left + Cell / 2, top + Cell - 12, SKTextAlign.Center, font, paint);
        }
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
