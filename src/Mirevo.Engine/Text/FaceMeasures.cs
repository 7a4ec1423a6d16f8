using SkiaSharp;

namespace Mirevo.Engine;

/// <summary>What lines and neighbouring letters of a face need, for a font size of 1.</summary>
/// <param name="Ascent">
/// From the top of a line to its base line. Capitals and digits stand in the middle of the line, so that labels do on their buttons.
/// </param>
/// <param name="Kerning">How much nearer or farther pairs of letters stand, by <see cref="PairOf"/>.</param>
sealed record FaceMeasures(float Ascent, float LineHeight, Dictionary<int, float> Kerning)
{
    /// <summary>Behind the last letter of Latin, Greek and Cyrillic, whose pairs are fitted to each other.</summary>
    public const int EndOfPairs = 0x530;

    const int UnitsPerSize = 1000;

    public static int PairOf(int first, int second) => first * EndOfPairs + second;

    public static FaceMeasures Of(SKTypeface face)
    {
        using var font = new SKFont(face, UnitsPerSize);
        var metrics = font.Metrics;
        var height = metrics.Descent - metrics.Ascent + metrics.Leading;
        return new FaceMeasures((height + metrics.CapHeight) / 2 / UnitsPerSize, height / UnitsPerSize, []);
    }

    public static float KerningOf(SKTypeface face, int first, int second)
    {
        using var font = new SKFont(face);
        ReadOnlySpan<ushort> glyphs = [font.GetGlyph(first), font.GetGlyph(second)];
        return glyphs[0] == 0 || glyphs[1] == 0 ? 0 : face.GetKerningPairAdjustments(glyphs)[0] / (float)face.UnitsPerEm;
    }
}
