using SkiaSharp;

namespace Mirevo.Engine;

/// <summary>One weight of a font with the glyphs found so far, and measures for a font size of 1.</summary>
sealed class FontFace
{
    const int BlockSize = 256;

    readonly Glyph?[]?[] blocks = new Glyph?[0x110000 / BlockSize][];

    public FontFace(string name, SKTypeface typeface)
    {
        (Name, Typeface) = (name, typeface);
        using var font = new SKFont(typeface, 1000);
        var metrics = font.Metrics;
        Ascent = -metrics.Ascent / 1000;
        LineHeight = (metrics.Descent - metrics.Ascent + metrics.Leading) / 1000;
    }

    public string Name { get; }
    public SKTypeface Typeface { get; }

    /// <summary>From the top of a line to its base line.</summary>
    public float Ascent { get; }

    public float LineHeight { get; }

    public Glyph Find(int character)
    {
        var block = blocks[character / BlockSize] ??= new Glyph?[BlockSize];
        return block[character % BlockSize] ??= GlyphStore.Make(this, character);
    }
}
