using System.Globalization;

namespace Mirevo.Engine;

/// <summary>The colours of everything in the game, by name. "wood-1" is a step darker, "leaf+2" two steps lighter.</summary>
public static class Palette
{
    const float Darker = .80f, Lighter = .78f;

    static readonly Dictionary<string, ByteColor> _colors = new()
    {
        ["ink"] = Of(0x0B1C2C), ["night"] = Of(0x12304A), ["dusk"] = Of(0x1B4A66), ["tide"] = Of(0x2F7F90),
        ["mist"] = Of(0xA6CFD4), ["paper"] = Of(0xFFF4DC), ["sand"] = Of(0xE9D3A6), ["wood"] = Of(0xA5602F),
        ["bark"] = Of(0x54291C), ["skin"] = Of(0xF0B98A), ["lantern"] = Of(0xFFC845), ["amber"] = Of(0xF08A24),
        ["coral"] = Of(0xF2554F), ["leaf"] = Of(0x5CCB6B), ["sky"] = Of(0x4FB4F0), ["plum"] = Of(0x8A5AD6),
    };

    public static IEnumerable<string> Names => _colors.Keys;

    /// <summary>A name or "#RRGGBB", either with steps.</summary>
    /// <exception cref="KeyNotFoundException">There is no such colour.</exception>
    public static Color Of(string word) =>
        TryGet(word, out var color) ? color : throw new KeyNotFoundException($"there is no colour '{word}'");

    public static bool TryGet(string word, out Color color)
    {
        var (name, steps) = Split(word);
        color = default;
        if (name.StartsWith('#')
            ? !Color.TryParse(name, out color) : !_colors.TryGetValue(name, out var known) || (color = known) == default)
            return false;
        color = Shade(color, steps);
        return true;
    }

    /// <summary>"leaf-2" is ("leaf", −2).</summary>
    public static (string Name, int Steps) Split(string word)
    {
        var sign = word.IndexOfAny(['+', '-']);
        return sign > 0 && int.TryParse(word.AsSpan(sign), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var steps)
            ? (word[..sign], steps)
            : (word, 0);
    }

    /// <param name="steps">Positive ones go towards white.</param>
    public static Color Shade(Color color, int steps)
    {
        var share = MathF.Pow(steps < 0 ? Darker : Lighter, Math.Abs(steps));
        return steps < 0
            ? new Color(color.R * share, color.G * share, color.B * share, color.A)
            : new Color(1 - (1 - color.R) * share, 1 - (1 - color.G) * share, 1 - (1 - color.B) * share, color.A);
    }

    static ByteColor Of(uint rgb) => new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb);
}
