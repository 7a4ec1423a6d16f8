using System.Globalization;

namespace Mirevo.Client.Framework;

/// <summary>
/// Decimal fixed point: a long holds a real number times one million. Whole-number arithmetic only, so that every device gets the same
/// results. Overflow wraps, division truncates toward zero, and a division by 0 gives 0.
/// </summary>
public static partial class FixedMath
{
    public const long SqrtOne = 1_000;
    public const long One = 1_000_000;
    public const long CeilOfOne = One - 1;
    public const long Zero = 0;
    public const long Half = One / 2;
    public const long Two = One * 2;
    public const long Pi = 3_141_592;
    public const long TwoPi = Pi * 2;
    public const long PiOver2 = Pi / 2;
    public const long TenDegrees = 173_600;
    public const long Epsilon = 256;
    public const long Rad2Deg = 57_295_791;
    public const long Deg2Rad = 17_453;
    public const long ExpBase = 2_718_282;
    public const float OneF = One;
    public const double OneD = One;

    public static long LongToFix(long v) => v * One;

    public static long IntToFix(int v) => v * One;

    /// <summary>Rounds halves to the even neighbour.</summary>
    public static long DoubleToFix(double v) => ToLong(v * OneD);

    public static long FloatToFix(float v) => ToLong(v * OneF);

    public static long Create(long Numerator, long Denominator) => Divide(Numerator * One, Denominator);

    /// <summary>Ignores digits after the sixth decimal.</summary>
    public static bool TryParse(string? s, out long result)
    {
        result = 0;
        var text = s.AsSpan().Trim();
        var point = text.IndexOf('.');
        var whole = point < 0 ? text : text[..point];
        if (!long.TryParse(whole, NumberStyles.Integer, CultureInfo.InvariantCulture, out var units))
            return false;

        var fraction = 0L;
        if (point >= 0 && !TryParseFraction(text[(point + 1)..], out fraction))
            return false;
        var magnitude = Abs(units) * One + fraction;
        result = text[0] == '-' ? -magnitude : magnitude;
        return true;
    }

    public static long FixToLong(long v) => v / One;

    public static int FixToInt(long f) => (int)(f / One);

    public static float FixToFloat(long f) => (float)(f / OneD);

    public static double FixToDouble(long f) => f / OneD;

    /// <summary>At most four decimals.</summary>
    public static string FixGetString(long f) =>
        Math.Round(f / OneD, 4, MidpointRounding.AwayFromZero).ToString(CultureInfo.InvariantCulture);

    public static long FixRad2Deg(long rad) => rad * (180 * One) / Pi;

    /// <param name="rad">Degrees.</param>
    public static long FixDeg2Rad(long rad) => rad * Pi / (180 * One);

    /// <summary>All divisions here use this method. Dividing by 0 returns 0, and the smallest value divided by -1 stays the same.</summary>
    internal static long Divide(long a, long b) => b switch { 0 => 0, -1 => -a, _ => a / b };

    static long ToLong(double v) => (long)Math.Round(v, MidpointRounding.ToEven);

    static bool TryParseFraction(ReadOnlySpan<char> digits, out long fraction)
    {
        fraction = 0;
        if (digits.IsEmpty || digits.ContainsAnyExceptInRange('0', '9'))
            return false;
        for (var i = 0; i < 6; i++)
            fraction = fraction * 10 + (i < digits.Length ? digits[i] - '0' : 0);
        return true;
    }
}
