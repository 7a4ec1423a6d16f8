using SkiaSharp;

namespace Mirevo.Engine;

/// <summary>
/// One weight of a font with the glyphs found so far. As long as all of them were baked, the font itself is never opened.
/// </summary>
sealed class FontFace(string name, Func<SKTypeface> open)
{
    const int BlockSize = 256;

    readonly Glyph?[]?[] _blocks = new Glyph?[0x110000 / BlockSize][];
    readonly Lazy<SKTypeface> _typeface = new(open);
    FaceMeasures? _measures;
    bool _isBaked;

    public string Name => name;

    public SKTypeface Typeface => _typeface.Value;

    public FaceMeasures Measures => _measures ??= FindMeasures();

    public Glyph Find(int character)
    {
        var block = _blocks[character / BlockSize] ??= new Glyph?[BlockSize];
        return block[character % BlockSize] ??= GlyphStore.Make(this, character);
    }

    /// <summary>How much nearer (below 0) or farther the second letter stands, for a font size of 1.</summary>
    public float Kerning(int first, int second)
    {
        if (first >= FaceMeasures.EndOfPairs || second >= FaceMeasures.EndOfPairs)
            return 0;
        var (pairs, pair) = (Measures.Kerning, FaceMeasures.PairOf(first, second));
        if (!pairs.TryGetValue(pair, out var kerning) && !_isBaked)
            pairs[pair] = kerning = FaceMeasures.KerningOf(Typeface, first, second);
        return kerning;
    }

    FaceMeasures FindMeasures()
    {
        var baked = GlyphStore.MeasuresOf(name);
        _isBaked = baked != null;
        return baked ?? FaceMeasures.Of(Typeface);
    }
}
