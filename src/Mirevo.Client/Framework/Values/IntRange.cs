/*
 * Pairs two integer bounds, kept as given without ordering them.
 */
namespace Mirevo.Client.Framework;

public struct IntRange(int min, int max)
{
    public int Min = min;
    public int Max = max;

    public IntRange(int v) : this(v, v) { }
}
