using System.Globalization;

namespace Mirevo.Engine;

/// <summary>Red, green, blue and alpha, usually 0 to 1; not multiplied by alpha.</summary>
public record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);
    public static readonly Color Red = new(1, 0, 0);
    public static readonly Color Green = new(0, 1, 0);
    public static readonly Color Blue = new(0, 0, 1);
    public static readonly Color Yellow = new(1, .92f, .016f);
    public static readonly Color Gray = new(.5f, .5f, .5f);

    public readonly Color WithAlpha(float alpha) => this with { A = alpha };

    public readonly Vector4 ToVector() => new(R, G, B, A);

    public static Color From(Vector4 vector) => new(vector.X, vector.Y, vector.Z, vector.W);

    public static Color Lerp(Color from, Color to, float share)
    {
        share = Math.Clamp(share, 0, 1);
        return from + (to - from) * share;
    }

    /// <summary>Reads "#RGB", "#RRGGBB" or "#RRGGBBAA", with or without the mark.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        if (text.StartsWith("#"))
            text = text[1..];
        if (!uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return false;
        switch (text.Length)
        {
            case 3: color = new ByteColor(Doubled(value >> 8), Doubled(value >> 4), Doubled(value)); return true;
            case 6: color = new ByteColor((byte)(value >> 16), (byte)(value >> 8), (byte)value); return true;
            case 8: color = new ByteColor((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value); return true;
            default: return false;
        }

        static byte Doubled(uint digit) => (byte)((digit & 15) * 17);
    }

    /// <summary>"RRGGBBAA".</summary>
    public readonly string ToHex()
    {
        var bytes = (ByteColor)this;
        return $"{bytes.R:X2}{bytes.G:X2}{bytes.B:X2}{bytes.A:X2}";
    }

    public static Color operator +(Color a, Color b) => new(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A);
    public static Color operator -(Color a, Color b) => new(a.R - b.R, a.G - b.G, a.B - b.B, a.A - b.A);
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    public static Color operator *(Color a, float factor) => new(a.R * factor, a.G * factor, a.B * factor, a.A * factor);

    public static implicit operator ByteColor(Color color) => new(ToByte(color.R), ToByte(color.G), ToByte(color.B), ToByte(color.A));

    static byte ToByte(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + .5f);
}
