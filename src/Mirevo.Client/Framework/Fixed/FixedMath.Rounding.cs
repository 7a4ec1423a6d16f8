/*
 * Rounds, interpolates, clamps and wraps longs that hold a real number times one million. The
 * rounding methods shift the raw value first, then let a division that truncates toward zero drop
 * the rest. Repeat goes through Divide, so a length of 0 returns the value unchanged instead of
 * throwing.
 */
namespace Mirevo.Client.Framework;

public static partial class FixedMath
{
    public static long Abs(long f1) => f1 < 0 ? -f1 : f1;

    /// <summary>Rounds halves up: -1.5 becomes -1.</summary>
    public static long FixRound(long f1) => (f1 < 0 ? f1 - (Half - 1) : f1 + Half) / One * One;

    /// <summary>
    /// Truncation already moves negatives up, so only the others are shifted: 1 becomes 1,000,000
    /// and -1 becomes 0.
    /// </summary>
    public static long FixCeil(long f1) => (f1 < 0 ? f1 : f1 + CeilOfOne) / One * One;

    public static long FixFloor(long f1) => (f1 < 0 ? f1 - CeilOfOne : f1) / One * One;

    /// <summary>Never negative.</summary>
    public static long FixFractionalPart(long f) => f - FixFloor(f);

    /// <summary>Rounds halves away from zero, unlike <see cref="FixRound"/>.</summary>
    public static int FixRoundToInt(long f1) => (int)((f1 < 0 ? f1 - Half : f1 + Half) / One);

    public static int FixCeilToInt(long f1) => (int)(FixCeil(f1) / One);

    public static int FixFloorToInt(long f1) => (int)(FixFloor(f1) / One);

    public static long FixLerp(long from, long to, long t)
    {
        if (t >= One)
            return to;
        return t <= 0 ? from : (to * t + (One - t) * from) / One;
    }

    public static long Min(long f1, long f2) => f2 < f1 ? f2 : f1;

    public static long Max(long f1, long f2) => f2 > f1 ? f2 : f1;

    /// <summary>Checks the lower bound first.</summary>
    public static long Clamp(long f1, long min, long max)
    {
        if (f1 < min)
            return min;
        return f1 > max ? max : f1;
    }

    public static long FixClamp01(long f1) => Clamp(f1, 0, One);

    public static int Sign(long f1) => Math.Sign(f1);

    /// <summary>
    /// An s of 0 counts as positive and keeps val.
    /// </summary>
    public static long SignBy(long val, long s) => s < 0 ? -val : val;

    public static long SignedBy(long val, int s) => s < 0 ? -val : val;

    /// <summary>Wraps into the range that begins at the offset.</summary>
    public static long Repeat(long v, long length, long offset)
    {
        var x = v - offset;
        // Lifts a negative x to between 1 and a positive length: with length 10, -1 becomes 9 and
        // -10 becomes 10, which the last line turns into 0.
        if (x < 0)
            x -= (Divide(x, length) - 1) * length;
        return offset + x - Divide(x, length) * length;
    }
}
