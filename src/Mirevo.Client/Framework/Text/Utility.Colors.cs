/*
 * Converts between packed integers, hexadecimal text and Color, and between RGB and YIQ. The
 * packed forms meet in RGBAToColor and ToUint32, which use ByteColor for the step between bytes
 * and Color.
 */
using System.Globalization;

namespace Mirevo.Client.Framework;

/// <summary>Packed colours have red in their highest byte: 0xRRGGBB and 0xRRGGBBAA.</summary>
public static partial class Utility
{
    /// <summary>
    /// Shifting makes room for an opaque alpha: 0x102030 becomes 0x102030FF.
    /// </summary>
    public static Color RGBToColor(uint color) => RGBAToColor(color << 8 | 0xFF);

    public static Color RGBAToColor(uint color) => new ByteColor((byte)(color >> 24), (byte)(color >> 16), (byte)(color >> 8), (byte)color);

    /// <param name="strColor">Six hexadecimal digits.</param>
    public static Color StringRGBToColor(string strColor) => RGBToColor(uint.Parse(strColor, NumberStyles.AllowHexSpecifier));

    public static uint ToUint32(this Color color)
    {
        var bytes = (ByteColor)color;
        return (uint)(bytes.R << 24 | bytes.G << 16 | bytes.B << 8 | bytes.A);
    }

    /// <summary>
    /// The shift drops the alpha byte: 0x102030FF becomes 0x102030.
    /// </summary>
    public static uint ToUint24(this Color color) => color.ToUint32() >> 8;

    /// <summary>Converts a colour to the YIQ colour space.</summary>
    public static Color Rgb2Yiq(this Color c) => new(
        .299f * c.R + .587f * c.G + .114f * c.B,
        .595716f * c.R - .274453f * c.G - .321263f * c.B,
        .211456f * c.R - .522591f * c.G + .311135f * c.B, c.A);

    public static Color Yiq2Rgb(this Color c) => new(
        c.R + .9563f * c.G + .621f * c.B,
        c.R - .2721f * c.G - .6474f * c.B,
        c.R - 1.107f * c.G + 1.7046f * c.B, c.A);
}
