using SkiaSharp;

namespace Mirevo.Desktop;

/// <summary>
/// An overview picture of all windows, panels and rows, with their names. Texts that are hard to read are listed on the console.
/// </summary>
static class ContactSheet
{
    public const string Name = "windows";

    const int Columns = 8, Width = 333, Height = 187, Gap = 8, Caption = 20;

    /// <param name="take">Draws a single one.</param>
    public static Picture Paint(Func<string, Picture?> take)
    {
        Backstage.Open();
        var names = WindowShow.Names.Order(StringComparer.OrdinalIgnoreCase).ToArray();
        var rows = (names.Length + Columns - 1) / Columns;
        using var sheet = new SKBitmap(Columns * (Width + Gap) + Gap, rows * (Height + Caption + Gap) + Gap);
        using var canvas = new SKCanvas(sheet);
        using var font = new SKFont(SKTypeface.Default, 14);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.Clear(new SKColor(0xFF12304A));
        for (var i = 0; i < names.Length; i++)
        {
            var (x, y) = (Gap + i % Columns * (Width + Gap), Gap + i / Columns * (Height + Caption + Gap));
            if (take(names[i]) is { } picture)
            {
                using var small = picture.Resized(Width, Height).ToBitmap();
                canvas.DrawBitmap(small, x, y, SKSamplingOptions.Default);
                foreach (var fault in TextCheck.Run())
                    Console.WriteLine($"{names[i]}: {fault}");
            }
            canvas.DrawText(names[i], x, y + Height + 15, SKTextAlign.Left, font, paint);
            Backstage.Clear();
        }
        return Picture.From(sheet);
    }
}
