using System.Globalization;

namespace Mirevo.Client.Framework;

public static partial class ObjectMemberReflector
{
    [Flags]
    enum Format
    {
        Absolute = 0x1,
        Percent = 0x2,
        PerMille = 0x4,
        Down = 0x8,
        Up = 0x10,
        Times1000 = 0x20,
        By1000 = 0x40,
        /// <summary>Removes trailing zeros.</summary>
        Short = 0x80,
        Decimals0 = 0x400,
        Decimals1 = 0x800,
        Decimals2 = 0x1000,
        Decimals3 = 0x2000,
        MinusLast = 0x4000,
        PlusLast = 0x8000,
        TimesLast = 0x10000,
    }

    /// <param name="format">Bits of <see cref="Format"/>.</param>
    public static string FormatDoubleVal(double val, int format)
    {
        var bits = (Format)format;
        if (bits.HasFlag(Format.MinusLast))
            val -= _lastVal;
        if (bits.HasFlag(Format.PlusLast))
            val += _lastVal;
        if (bits.HasFlag(Format.TimesLast))
            val *= _lastVal;
        if (bits.HasFlag(Format.Absolute))
            val = Math.Abs(val);
        if (bits.HasFlag(Format.Times1000))
            val *= 1000;
        if (bits.HasFlag(Format.By1000))
            val /= 1000;
        if (bits.HasFlag(Format.PerMille))
            val *= 1000;
        else if (bits.HasFlag(Format.Percent))
            val *= 100;

        var decimals = DecimalsOf(bits);
        val = Rounded(val, bits, decimals);
        _lastVal = val;
        var pattern = decimals < 0 ? "" : bits.HasFlag(Format.Short) ? "0." + new string('#', decimals) : "F" + decimals;
        var sign = bits.HasFlag(Format.PerMille) ? "‰" : bits.HasFlag(Format.Percent) ? "%" : "";
        return val.ToString(pattern, CultureInfo.InvariantCulture) + sign;
    }

    /// <returns>-1 if the format doesn't specify it.</returns>
    static int DecimalsOf(Format bits)
    {
        if (bits.HasFlag(Format.Decimals3))
            return 3;
        if (bits.HasFlag(Format.Decimals2))
            return 2;
        if (bits.HasFlag(Format.Decimals1))
            return 1;
        return bits.HasFlag(Format.Decimals0) ? 0 : -1;
    }

    static double Rounded(double val, Format bits, int decimals)
    {
        var scale = Math.Pow(10, Math.Max(0, decimals));
        if (bits.HasFlag(Format.Up))
            return Math.Ceiling(val * scale) / scale;
        if (bits.HasFlag(Format.Down))
            return Math.Floor(val * scale) / scale;
        return decimals < 0 ? val : Math.Round(val * scale) / scale;
    }
}
