namespace Mirevo.Engine;

/// <summary>Four bytes, as they lie in vertices.</summary>
public readonly record struct ByteColor(byte R, byte G, byte B, byte A = 255)
{
    public static readonly ByteColor White = new(255, 255, 255);
    public static readonly ByteColor Clear = new(0, 0, 0, 0);

    public ByteColor WithAlpha(float alpha) => this with { A = (byte)(255 * Math.Clamp(alpha, 0, 1)) };

    /// <summary>Colour times alpha, the form that all blending expects.</summary>
    public ByteColor Multiplied() => new((byte)(R * A / 255), (byte)(G * A / 255), (byte)(B * A / 255), A);

    public static ByteColor Mix(ByteColor from, ByteColor to, float share)
    {
        byte Between(byte a, byte b) => (byte)(a + (b - a) * share);
        return new ByteColor(Between(from.R, to.R), Between(from.G, to.G), Between(from.B, to.B), Between(from.A, to.A));
    }

    public static implicit operator Color(ByteColor color) => new(color.R / 255f, color.G / 255f, color.B / 255f, color.A / 255f);
}
