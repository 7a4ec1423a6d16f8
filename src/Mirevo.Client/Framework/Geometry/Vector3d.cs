/*
 * A fixed-point vector in space, stored as three raw components scaled by FixedMath.One. Sums and
 * whole-number factors work on the raw values, while Dot and Cross divide by One after
 * multiplying. Conversions to and from Vector2d use x and y and treat z as the extra component.
 * The Xzy conversion swaps y and z for a space in which the second component is the height.
 */
using static Mirevo.Client.Framework.FixedMath;

namespace Mirevo.Client.Framework;

/// <summary>A point or direction in space, in fixed-point numbers.</summary>
public struct Vector3d(long X, long Y, long Z) : IEquatable<Vector3d>
{
    public static readonly Vector3d Front = new(0, 0, FixedMath.One);
    public static readonly Vector3d Back = new(0, 0, -FixedMath.One);
    public static readonly Vector3d Up = new(0, FixedMath.One, 0);
    public static readonly Vector3d Right = new(FixedMath.One, 0, 0);
    public static readonly Vector3d Down = new(0, -FixedMath.One, 0);
    public static readonly Vector3d Left = new(-FixedMath.One, 0, 0);
    public static readonly Vector3d One = new(FixedMath.One, FixedMath.One, FixedMath.One);
    public static readonly Vector3d Half = new(FixedMath.Half, FixedMath.Half, FixedMath.Half);
    /// <summary>
    /// Static fields are set in the order they are written, so this has to stay below One; above
    /// it, it would negate a vector of zeros.
    /// </summary>
    public static readonly Vector3d Negative = -One;
    public static readonly Vector3d Zero = default;

    /// <summary>
    /// The constructor stores its arguments as raw values, so whole numbers passed to it aren't
    /// scaled.
    /// </summary>
    [FixedNumber] public long x = X;
    [FixedNumber] public long y = Y;
    [FixedNumber] public long z = Z;

    public Vector3d(Vector3 vec3) : this(FloatToFix(vec3.X), FloatToFix(vec3.Y), FloatToFix(vec3.Z)) { }

    public void Set(long new_x, long new_y, long new_z) => (x, y, z) = (new_x, new_y, new_z);

    public void SetZero() => this = Zero;

    /// <summary>Keeps the third component.</summary>
    public void SetVector2d(Vector2d vec2d) => (x, y) = (vec2d.x, vec2d.y);

    /// <summary>
    /// Drops z, so converting back needs the height again.
    /// </summary>
    public readonly Vector2d ToVector2d() => new(x, y);

    public readonly Vector3 ToVector3() => new(x / OneF, y / OneF, z / OneF);

    /// <summary>
    /// Swaps the last two components, so (1, 2, 3) becomes (1, 3, 2).
    /// </summary>
    public readonly Vector3 ToVector3Xzy() => new(x / OneF, z / OneF, y / OneF);

    /// <summary>
    /// Extends the other vector with 0, so z stays as it is.
    /// </summary>
    public void Add(Vector2d other) => this += other.ToVector3d(0);

    public void Add(Vector3d other) => this += other;

    /// <summary>By a whole number.</summary>
    public void Mul(int i) => this *= i;

    /// <summary>
    /// A long is a fixed-point factor here, while the int overload takes a whole number. The
    /// argument's type decides: Mul(2) doubles the vector, but Mul(2L) scales it by two raw steps.
    /// The operator * differs again and treats a long as a whole number.
    /// </summary>
    public void Mul(long f1) => this = FixMul(f1);

    public readonly Vector3d FixMul(long mag) => new(FixedMath.FixMul(x, mag), FixedMath.FixMul(y, mag), FixedMath.FixMul(z, mag));

    public readonly long SqrMagnitude() => Dot(this, this);

    public void Normalize()
    {
        // The length is found before the vector is replaced, so all three components are divided
        // by the same value.
        var mag = FixSqrt(FixSquare(x) + FixSquare(y) + FixSquare(z));
        this = new Vector3d(FixDiv(x, mag), FixDiv(y, mag), FixDiv(z, mag));
    }

    public readonly long Distance(Vector3d other)
    {
        // Takes the root of the squared differences, each brought back to the normal scale by
        // FixSquare before they are added.
        var d = this - other;
        return FixSqrt(FixSquare(d.x) + FixSquare(d.y) + FixSquare(d.z));
    }

    /// <summary>
    /// The single division comes after the sum, so rounding happens once, but the three raw
    /// products together have to fit into a long.
    /// </summary>
    public static long Dot(Vector3d v1, Vector3d v2) => (v1.x * v2.x + v1.y * v2.y + v1.z * v2.z) / FixedMath.One;

    /// <summary>
    /// Follows the order of the arguments: Right and Up give Front, and Up and Right give Back. The
    /// raw products carry the scale twice, and dividing by One removes one of them.
    /// </summary>
    public static Vector3d Cross(Vector3d a, Vector3d b) =>
        new Vector3d(a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x) / FixedMath.One;

    /// <summary>
    /// Weights the components differently, so that swapping two of them usually changes the hash.
    /// Raw (1, 2, 3) gives 31 + 14 + 33 = 78.
    /// </summary>
    public readonly long LongStateHash => x * 31 + y * 7 + z * 11;

    /// <summary>The same on all devices.</summary>
    public readonly int StateHash => (int)(LongStateHash % int.MaxValue);

    /// <summary>
    /// Prints the components unrounded, unlike Vector2d.
    /// </summary>
    public override readonly string ToString() => FormattableString.Invariant($"({x / OneD}, {y / OneD}, {z / OneD})");

    /// <summary>
    /// Exact comparison of raw values. The struct defines no == operator, so callers have to use
    /// Equals.
    /// </summary>
    public readonly bool Equals(Vector3d other) => x == other.x && y == other.y && z == other.z;

    public override readonly bool Equals(object? obj) => obj is Vector3d other && Equals(other);

    /// <summary>
    /// Changes with the components, so a vector used as a key must stay unchanged.
    /// </summary>
    public override readonly int GetHashCode() => StateHash;

    public static Vector3d operator +(Vector3d v1, Vector3d v2) => new(v1.x + v2.x, v1.y + v2.y, v1.z + v2.z);

    public static Vector3d operator -(Vector3d v1, Vector3d v2) => new(v1.x - v2.x, v1.y - v2.y, v1.z - v2.z);

    public static Vector3d operator -(Vector3d v) => new(-v.x, -v.y, -v.z);

    /// <summary>By a whole number.</summary>
    public static Vector3d operator *(Vector3d v, long mul) => new(v.x * mul, v.y * mul, v.z * mul);

    /// <summary>By a whole number.</summary>
    public static Vector3d operator /(Vector3d v, long mul) => new(Divide(v.x, mul), Divide(v.y, mul), Divide(v.z, mul));
}
