/*
 * Componentwise arithmetic and products for the fixed-point vector. Components are raw numbers
 * scaled by FixedMath.One, so sums and whole-number factors apply directly, while a product of two
 * components carries the scale twice and is divided by One again. The Fix methods therefore expect
 * a fixed-point factor, and the operators * and / a whole number. Methods without a result change
 * this vector; the others leave it alone and return a new value.
 */
using static Mirevo.Client.Framework.FixedMath;

namespace Mirevo.Client.Framework;

public partial struct Vector2d
{
    public static Vector2d operator +(Vector2d v1, Vector2d v2) => new(v1.x + v2.x, v1.y + v2.y);

    public static Vector2d operator -(Vector2d v1, Vector2d v2) => new(v1.x - v2.x, v1.y - v2.y);

    public static Vector2d operator -(Vector2d v) => new(-v.x, -v.y);

    /// <summary>By a whole number.</summary>
    public static Vector2d operator *(Vector2d v, int mul) => new(v.x * mul, v.y * mul);

    /// <summary>By a whole number.</summary>
    public static Vector2d operator /(Vector2d v, int mul) => new(Divide(v.x, mul), Divide(v.y, mul));

    public static Vector2d operator <<(Vector2d v, int shift) => new(v.x << shift, v.y << shift);

    /// <summary>
    /// Rounds towards negative infinity, so a raw -3 shifted by 1 gives -2.
    /// </summary>
    public static Vector2d operator >>(Vector2d v, int shift) => new(v.x >> shift, v.y >> shift);

    public void Add(Vector2d other) => this += other;

    public void Subtract(Vector2d other) => this -= other;

    /// <summary>
    /// A factor of FixedMath.One stands for 1 and keeps the length.
    /// </summary>
    public readonly Vector2d FixMul(long mag) => FixScale(mag, mag);

    public readonly Vector2d FixScale(long s) => FixScale(s, s);

    public readonly Vector2d FixScale(long sx, long sy) => new(FixedMath.FixMul(x, sx), FixedMath.FixMul(y, sy));

    public readonly Vector2d FixDiv(long div) => new(FixedMath.FixDiv(x, div), FixedMath.FixDiv(y, div));

    public readonly Vector2d Abs() => new(FixedMath.Abs(x), FixedMath.Abs(y));

    public static Vector2d Min(Vector2d v1, Vector2d v2) => new(FixedMath.Min(v1.x, v2.x), FixedMath.Min(v1.y, v2.y));

    public static Vector2d Max(Vector2d v1, Vector2d v2) => new(FixedMath.Max(v1.x, v2.x), FixedMath.Max(v1.y, v2.y));

    public void Clamp(Vector2d min, Vector2d max) => this = Clamp(this, min, max);

    public static Vector2d Clamp(Vector2d v, Vector2d min, Vector2d max) =>
        new(FixedMath.Clamp(v.x, min.x, max.x), FixedMath.Clamp(v.y, min.y, max.y));

    public readonly bool IsZero() => x == 0 && y == 0;

    public readonly bool NotZero() => !IsZero();

    public readonly long Dot(Vector2d other) => Dot(this, other);

    /// <summary>
    /// Adds the raw products before the single division, so the result is rounded only once. The
    /// undivided sum has to fit into a long, which limits how large the components may be.
    /// </summary>
    public static long Dot(Vector2d v1, Vector2d v2) => (v1.x * v2.x + v1.y * v2.y) / FixedMath.One;

    public readonly long AbsDot(Vector2d other) => FixedMath.Abs(x * other.x + y * other.y) / FixedMath.One;

    public readonly long Cross(Vector2d other) => Cross(this, other);

    /// <summary>
    /// Positive if v2 lies counter-clockwise from v1: Right and Up give One, and swapping them
    /// gives -One.
    /// </summary>
    public static long Cross(Vector2d v1, Vector2d v2) => (v1.x * v2.y - v1.y * v2.x) / FixedMath.One;

    public readonly Vector2d Cross(long s) => Cross(this, s);

    /// <summary>
    /// Turns v clockwise by a quarter and scales it by s, so Up with s = One becomes Right.
    /// </summary>
    public static Vector2d Cross(Vector2d v, long s) => new(FixedMath.FixMul(s, v.y), FixedMath.FixMul(-s, v.x));

    /// <summary>
    /// With the scalar first the turn is counter-clockwise, so One and Right give Up. The order of
    /// the arguments matters.
    /// </summary>
    public static Vector2d Cross(long s, Vector2d a) => new(FixedMath.FixMul(-s, a.y), FixedMath.FixMul(s, a.x));
}
