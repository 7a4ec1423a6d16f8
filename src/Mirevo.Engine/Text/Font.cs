using SkiaSharp;

namespace Mirevo.Engine;

/// <summary>A family of letters in two weights. Characters that it lacks come from any font of the system that has them.</summary>
public sealed class Font
{
    static readonly Dictionary<string, Font> _known = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Friendly round letters; what follows stands in where the first is not installed.</summary>
    public static readonly Font Default =
        Add(new Font("Lato", 700, 900, "Lato", "Noto Sans", "Open Sans", "Segoe UI", "Helvetica Neue", "DejaVu Sans"));

    /// <summary>Asked first for characters that a font lacks: Chinese comes in its simplified forms, whatever the system prefers.</summary>
    static readonly string[] _standIns = ["Noto Sans CJK SC", "Noto Sans Arabic"];

    readonly FontFace _plain, _bold;

    /// <param name="weight">100 to 900.</param>
    public Font(string name, int weight, int boldWeight, params string[] families)
    {
        Name = name;
        _plain = new FontFace($"{name}-{weight}", () => FindFace(families, weight));
        _bold = new FontFace($"{name}-{boldWeight}", () => FindFace(families, boldWeight));
    }

    public string Name { get; }

    /// <summary>An unknown name is taken for a family of the system.</summary>
    public static Font Named(string name)
    {
        if (name == "")
            return Default;
        return _known.TryGetValue(name, out var font) ? font : Add(new Font(name, 400, 700, name, "Lato"));
    }

    internal FontFace Face(bool isBold) => isBold ? _bold : _plain;

    /// <summary>Any typeface with a character; none when the system has no such font.</summary>
    internal static SKTypeface? StandInFor(int character, SKFontStyle style)
    {
        foreach (var family in _standIns)
        {
            if (SKFontManager.Default.MatchFamily(family, style) is not { } face || face.FamilyName != family)
                continue;
            using var font = new SKFont(face);
            if (font.ContainsGlyph(character))
                return face;
        }
        return SKFontManager.Default.MatchCharacter(null, style, null, character);
    }

    static Font Add(Font font)
    {
        _known[font.Name] = font;
        return font;
    }

    static SKTypeface FindFace(string[] families, int weight)
    {
        var style = new SKFontStyle(weight, (int)SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
        foreach (var family in families)
            if (SKFontManager.Default.MatchFamily(family, style) is { } face)
                return face;
        return SKTypeface.Default;
    }
}
