namespace Mirevo.Client.Framework;

/// <summary>Creates random values in different ranges. The upper limit is excluded.</summary>
public static class Extension
{
    public static float NextFloat(this IRandom r) => r.NextRandom() % 1_000_000 / 1_000_000f;

    public static float NextFloat(this IRandom r, float max) => r.NextFloat() * max;

    public static float NextFloat(this IRandom r, float min, float max) => (max - min) * r.NextFloat() + min;

    public static double NextDouble(this IRandom r) => r.NextRandom() % 1_000_000_000_000 / 1e12;

    public static double NextDouble(this IRandom r, double max) => r.NextDouble() * max;

    public static double NextDouble(this IRandom r, double min, double max) => (max - min) * r.NextDouble() + min;

    /// <summary>Returns 0 for 0, without using a random number.</summary>
    public static long NextLong(this IRandom r, long max) => max == 0 ? 0 : r.NextRandom() % max;

    public static long NextLong(this IRandom r, long min, long max) => min + r.NextLong(max - min);

    public static int NextInt(this IRandom r, int max) => (int)r.NextLong(max);

    public static int NextInt(this IRandom r, int min, int max) => min + r.NextInt(max - min);

    /// <summary>Fills the start of the array with different numbers below max, in ascending order.</summary>
    public static void NextArray<T>(this IRandom r, T max, int count, T[] result) where T : IBinaryInteger<T> =>
        r.NextList(max, count, result);

    /// <inheritdoc cref="NextArray"/>
    public static void NextList<T>(this IRandom r, T max, int count, IList<T> result) where T : IBinaryInteger<T>
    {
        for (var i = 0; i < count; i++)
        {
            var drawn = T.CreateTruncating(r.NextLong(long.CreateTruncating(max) + i - count));
            var place = 0;
            while (place < i && result[place] < drawn)
                place++;
            for (var k = i; k > place; k--)
                result[k] = result[k - 1] + T.One;
            result[place] = drawn;
        }
    }

    /// <summary>Evenly distributed over the disc.</summary>
    public static Vector2d NextPosInRadius(this IRandom r, long raidus) => raidus < 1 ? Vector2d.Zero : r.NextPosInRadius(0, raidus);

    /// <summary>Evenly distributed over the ring.</summary>
    public static Vector2d NextPosInRadius(this IRandom r, long minRaidus, long maxRaidus)
    {
        var angle = r.NextLong(FixedMath.TwoPi);
        var dist = FixedMath.FixSqrt(r.NextLong(FixedMath.FixSquare(minRaidus), FixedMath.FixSquare(maxRaidus)));
        return Vector2d.CreateRotation(angle).FixMul(dist);
    }

    public static Vector2d NextPosOnRectEdge(this IRandom r, Vector2d leftBottom, long width, long height)
    {
        var around = 2 * (width + height);
        var way = r.NextRandom();
        if (around != 0)
            way %= around;

        if (way < width)
            return leftBottom + new Vector2d(way, 0);
        way -= width;
        if (way < height)
            return leftBottom + new Vector2d(width, way);
        way -= height;
        if (way < width)
            return leftBottom + new Vector2d(width - way, height);
        return leftBottom + new Vector2d(0, height + width - way);
    }
}
