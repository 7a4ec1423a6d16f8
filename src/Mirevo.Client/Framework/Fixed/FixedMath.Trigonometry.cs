namespace Mirevo.Client.Framework;

public static partial class FixedMath
{
    /// <summary>For the approximation atan z = z / (1 + 0.28 z²).</summary>
    const long AtanParam = 280_000;

    /// <summary>Uses the first five terms of the series. The error is up to 0.007 near a half turn.</summary>
    public static long FixSin(long theta)
    {
        var wrapped = theta >= 0 ? theta : Pi - theta; // sin(-a - π) = sin a
        var t = (wrapped + Pi) % TwoPi - Pi;
        var t2 = t * t / One;
        var t5 = t2 * (t2 * t / One);
        var t7 = t2 * (t5 / One);
        return t - t2 * t / (6 * One) + t5 / (120 * One) - t7 / (5040 * One) + t2 * (t7 / One) / (362880 * One);
    }

    public static long FixCos(long theta) => FixSin(PiOver2 - theta);

    /// <summary>The cosine comes from the sine, in steps of 0.001.</summary>
    public static void FixSinCos(long theta, out long s, out long c)
    {
        s = FixSin(theta);
        c = FixSinToCos(s);
        if ((Abs(theta) + PiOver2) % TwoPi > Pi)
            c = -c;
    }

    /// <summary>Never negative.</summary>
    public static long FixSinToCos(long sin) => FixSqrt(One - FixMul(sin, sin));

    public static long FixTan(long theta)
    {
        FixSinCos(theta, out var s, out var c);
        return FixDiv(s, c);
    }

    /// <summary>From -π to π, within 0.005.</summary>
    public static long FixAtan2(long y, long x)
    {
        if (x == 0)
            return Sign(y) * PiOver2;
        var z = FixDiv(y, x);
        if (z >= One || z <= -One)
        {
            var steep = FixDiv(z, FixMul(z, z) + AtanParam);
            return y < 0 ? -steep - PiOver2 : PiOver2 - steep;
        }
        var flat = FixDiv(z, FixMul(FixMul(AtanParam, z), z) + One);
        if (x > 0)
            return flat;
        return y < 0 ? flat - Pi : flat + Pi;
    }

    public static long FixAtan(long tangent) => FixAtan2(tangent, One);

    public static long FixAsin(long y) => FixAtan2(y, Abs(y) > One ? 0 : FixSqrt(One - FixSquare(y)));

    public static long FixAcos(long x) => FixAtan2(Abs(x) > One ? 0 : FixSqrt(One - FixSquare(x)), x);
}
