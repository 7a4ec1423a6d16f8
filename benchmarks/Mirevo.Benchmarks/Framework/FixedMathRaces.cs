/*
 * Compares FixMul and FixDiv with the bare product and quotient of longs, scaled by a million.
 * Both sides of a ratio go through the same random numbers and add to one sum, which is kept alive
 * at the end so that the results count as used.
 */
using Mirevo.Client.Framework;

namespace Mirevo.Benchmarks.Framework;

/// <summary>Fixed-point arithmetic against the plain operations that it is made of.</summary>
static class FixedMathRaces
{
    const int Count = 10_000;

    public static void Run(Report report)
    {
        var random = new FastRandom();
        var a = Numbers(random);
        var b = Numbers(random);
        var sum = 0L;
        report.Limit("FixMul against a product and a quotient of longs", Measure.Ratio(() =>
        {
            for (var i = 0; i < a.Length; i++)
                sum += FixedMath.FixMul(a[i], b[i]);
        }, () =>
        {
            for (var i = 0; i < a.Length; i++)
                sum += a[i] * b[i] / 1_000_000;
        }), "times", 2);
        report.Limit("FixDiv against the same", Measure.Ratio(() =>
        {
            for (var i = 0; i < a.Length; i++)
                sum += FixedMath.FixDiv(a[i], b[i]);
        }, () =>
        {
            for (var i = 0; i < a.Length; i++)
                sum += a[i] * 1_000_000 / b[i];
        }), "times", 2);
        GC.KeepAlive(sum);
    }

    /// <summary>
    /// From 1 up, so that no divisor is 0, and at most 10^9, so that a product stays within 10^18
    /// and fits a long, whose limit is about 9.2 × 10^18.
    /// </summary>
    static long[] Numbers(FastRandom random) => [.. Enumerable.Range(0, Count).Select(_ => random.NextLong(1, 1_000_000_000))];
}
