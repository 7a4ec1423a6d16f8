namespace Mirevo.Client.Framework;

public static partial class FixedMath
{
    /// <summary>Larger dividends overflow when scaled.</summary>
    const long LargestDividend = (1L << 62) / One;

    /// <summary>Only exact while the raw product doesn't overflow, up to about 3037 * 3037.</summary>
    public static long FixMul(long f1, long f2) => f1 * f2 / One;

    /// <summary>Also works for large numbers.</summary>
    public static long FixMulSafe(long a, long b)
    {
        if (a == 0 || b == 0)
            return 0;
        if (Divide(a, b) == 0)
            (a, b) = (b, a);
        var whole = a / One;
        return whole * b + (a - whole * One) * b / One;
    }

    /// <summary>Only exact if the dividend is below about nine million.</summary>
    public static long FixDiv(long f1, long f2) => Divide(f1 * One, f2);

    /// <summary>Also works for large dividends. Large divisors then lose their decimals.</summary>
    public static long FixDivSafe(long a, long b)
    {
        if (a >= -LargestDividend && a <= LargestDividend)
            return Divide(a * One, b);
        if (a < 0 || b > LargestDividend)
            return Divide(a, b / One);
        var whole = Divide(a, b);
        return whole * One + Divide((a - whole * b) * One, b);
    }

    public static long FixInv(long v) => Divide(One * One, v);

    /// <summary>Never negative for a positive divisor.</summary>
    public static long FixMod(long f1, long f2)
    {
        var rest = f1 - Divide(f1, f2) * f2;
        return rest < 0 ? rest + f2 : rest;
    }

    public static long FastSquare(long f1) => f1 * f1;

    public static long FixSquare(long f1) => f1 * f1 / One;

    /// <summary>In steps of 0.001.</summary>
    public static long FixSqrt(long f1)
    {
        if (f1 < 1)
            return 0;
        // Newton's method, starting with a power of two above the root.
        var root = 1L << ((65 - (int)long.LeadingZeroCount(f1)) / 2);
        while ((root + f1 / root) >> 1 is var next && next < root)
            root = next;
        return root * SqrtOne;
    }

    public static long FixExp(long f)
    {
        const long LargestExponent = 29_852_760;
        if (f == 0)
            return One;
        if (f < 0)
            return FixInv(FixExp(-f));
        if (f > LargestExponent)
            return long.MaxValue;

        var power = One;
        var factor = ExpBase;
        for (var whole = FixFloorToInt(f); whole > 0; whole >>= 1)
        {
            if ((whole & 1) != 0)
                power = FixMulSafe(power, factor);
            factor = FixMulSafe(factor, factor);
        }

        var x = f % One;
        var sum = One + x;
        for (long term = x, i = 2; term > 0; i++)
        {
            term = term * x / One / i;
            sum += term;
        }
        return FixMulSafe(power, sum);
    }

    /// <summary>Natural logarithm. Returns the smallest value for 0 and below.</summary>
    public static long FixLog(long f1)
    {
        if (f1 < 1)
            return long.MinValue;
        if (f1 == One)
            return 0;

        var sum = 0L;
        if (f1 >= 1_462_118)
        {
            for (; f1 >= 1_462_118; sum += One)
                f1 = FixDivSafe(f1, ExpBase);
        }
        else if (f1 <= 537_881)
        {
            // Small numbers are calculated with six more digits.
            long product;
            var fine = f1 * One;
            do
            {
                product = fine * ExpBase;
                fine = product / One;
                sum -= One;
            }
            while (product < 537_882_000_000_000_000);
            f1 = product / (One * One);
        }
        for (; f1 <= 735_757; sum -= One)
            f1 = f1 * ExpBase / One;

        // ln(1 - x) = -x - x²/2 - x³/3 …
        var x = One - f1;
        var power = x;
        var term = x;
        for (var i = 2; term != 0; i++)
        {
            power = power * x / One;
            sum -= term;
            term = power / i;
        }
        return sum;
    }

    public static long FixLog(long f1, long f2) => Divide(FixLog(f1) * One, FixLog(f2));

    public static long FixPow(long f1, long f2) => FixExp(f2 * FixLog(f1) / One);
}
