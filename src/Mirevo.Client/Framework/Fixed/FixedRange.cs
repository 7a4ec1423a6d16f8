/*
 * Holds two fixed-point bounds; a single value sets both equal.
 */
namespace Mirevo.Client.Framework;

public struct FixedRange(long min, long max)
{
    [FixedNumber] public long Min = min;
    [FixedNumber] public long Max = max;

    public FixedRange(long v) : this(v, v) { }
}
