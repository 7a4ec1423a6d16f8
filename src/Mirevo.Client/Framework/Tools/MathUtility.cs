namespace Mirevo.Client.Framework;

public static class MathUtility
{
    /// <summary>The primes below 5000.</summary>
    public static readonly int[] PrimAry = FindPrimes(5000);

    /// <returns>The first one if both are equal.</returns>
    public static T Min<T>(T f1, T f2) where T : INumber<T> => f2 < f1 ? f2 : f1;

    /// <returns>The first one if both are equal.</returns>
    public static T Max<T>(T f1, T f2) where T : INumber<T> => f1 < f2 ? f2 : f1;

    public static T Abs<T>(T v) where T : INumber<T>, ISignedNumber<T> => v < T.Zero ? -v : v;

    /// <summary>Checks the lower bound first. If the bounds are swapped, values above the first return the second.</summary>
    public static T Clamp<T>(T v, T min, T max) where T : INumber<T>
    {
        if (v <= min)
            return min;
        return v < max ? v : max;
    }

    public static void Swap<T>(ref T t1, ref T t2) => (t1, t2) = (t2, t1);

    /// <summary>Moves towards a target like a damped spring: fast at first, never past it.</summary>
    /// <param name="speed">The caller keeps this value between frames.</param>
    /// <param name="smoothTime">Approximate duration in seconds.</param>
    public static float SmoothDamp(float from, float to, ref float speed, float smoothTime, float seconds)
    {
        if (seconds <= 0)
            return from;
        var omega = 2 / smoothTime;
        var decay = MathF.Exp(-omega * seconds);
        var distance = from - to;
        var push = (speed + omega * distance) * seconds;
        speed = (speed - omega * push) * decay;
        return to + (distance + push) * decay;
    }

    /// <summary>Always greater than x. 0 if there is none.</summary>
    public static uint NextPowerOfTwo(uint x) => x >= 1u << 31 ? 0 : BitOperations.RoundUpToPowerOf2(x + 1);

    public static bool IsPowerOfTwo(uint x) => BitOperations.IsPow2(x);

    /// <summary>0 on the line. The sign shows the side.</summary>
    public static long EvaluatePointToLine(Vector2d p, Vector2d p1, Vector2d p2) =>
        FixedMath.FixMul(p2.x, p1.y) + FixedMath.FixMul(p2.y - p1.y, p.x) + FixedMath.FixMul(p1.x - p2.x, p.y)
            - FixedMath.FixMul(p1.x, p2.y);

    /// <summary>Includes the edges.</summary>
    public static bool IsPointInTriangle(Vector2d p, Vector2d p1, Vector2d p2, Vector2d p3)
    {
        var a = Math.Sign(EvaluatePointToLine(p, p1, p2));
        var b = Math.Sign(EvaluatePointToLine(p, p2, p3));
        var c = Math.Sign(EvaluatePointToLine(p, p3, p1));
        return a * b >= 0 && b * c >= 0 && c * a >= 0;
    }

    /// <summary>Touching counts as intersecting.</summary>
    public static bool IsCircleIntersectLineSeg(Vector2d p, long radius, Vector2d p1, Vector2d p2)
    {
        var direction = p2 - p1;
        var length = direction.Normalize();
        var along = FixedMath.Clamp(Vector2d.Dot(p - p1, direction), 0, length);
        var nearest = along == length ? p2 : p1 + direction.FixMul(along);
        return FixedMath.FixSquare(radius) >= p.SqrDistance(nearest);
    }

    static int[] FindPrimes(int below)
    {
        var primes = new List<int>();
        for (var number = 2; number < below; number++)
            if (primes.TakeWhile(prime => prime * prime <= number).All(prime => number % prime != 0))
                primes.Add(number);
        return [.. primes];
    }
}
