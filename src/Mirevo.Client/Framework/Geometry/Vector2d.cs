/*
 * The core of the fixed-point plane vector: its two raw components, constants, conversions,
 * equality and hashing. Constructors from floating-point or whole-number types scale their input
 * into raw values, and ToVector2 and ToVector3 divide by the same scale on the way out. Equality
 * and hashes use only the raw integers.
 */
using static Mirevo.Client.Framework.FixedMath;

namespace Mirevo.Client.Framework;

/// <summary>A point or direction in the plane, in fixed-point numbers.</summary>
public partial struct Vector2d : IEquatable<Vector2d>
{
    public static readonly Vector2d Up = new(0, FixedMath.One);
    public static readonly Vector2d Right = new(FixedMath.One, 0);
    public static readonly Vector2d Down = new(0, -FixedMath.One);
    public static readonly Vector2d Left = new(-FixedMath.One, 0);
    /// <summary>
    /// Inside this struct the plain name One means this vector, so the number has to be written as
    /// FixedMath.One.
    /// </summary>
    public static readonly Vector2d One = new(FixedMath.One, FixedMath.One);
    public static readonly Vector2d Half = new(FixedMath.Half, FixedMath.Half);
    public static readonly Vector2d Negative = new(-FixedMath.One, -FixedMath.One);
    public static readonly Vector2d Zero = default;

    [FixedNumber] public long x;
    [FixedNumber] public long y;

    /// <summary>
    /// Takes raw values without scaling. Integer literals choose this overload, so new Vector2d(1,
    /// 0) is one raw step long, while new Vector2d(1f, 0f) is one unit long.
    /// </summary>
    public Vector2d(long xFixed, long yFixed) => (x, y) = (xFixed, yFixed);

    public Vector2d(float xFloat, float yFloat) : this(FloatToFix(xFloat), FloatToFix(yFloat)) { }

    public Vector2d(double xDoub, double yDoub) : this(DoubleToFix(xDoub), DoubleToFix(yDoub)) { }

    public Vector2d(Vector2 vec2) : this(vec2.X, vec2.Y) { }

    /// <summary>
    /// Drops the third component.
    /// </summary>
    public Vector2d(Vector3 vec3) : this(vec3.X, vec3.Y) { }

    public Vector2d(IntVec2 vec2) : this(IntToFix(vec2.x), IntToFix(vec2.y)) { }

    /// <summary>
    /// Index 0 is x and 1 is y; other indexes throw on reading and writing.
    /// </summary>
    public long this[int index]
    {
        readonly get => index switch { 0 => x, 1 => y, _ => throw new IndexOutOfRangeException() };
        set
        {
            switch (index)
            {
                case 0: x = value; break;
                case 1: y = value; break;
                default: throw new IndexOutOfRangeException();
            }
        }
    }

    public void Set(long new_x, long new_y) => (x, y) = (new_x, new_y);

    public void Set(long new_xy) => x = y = new_xy;

    public void SetZero() => this = Zero;

    public readonly Vector2 ToVector2() => new(x / OneF, y / OneF);

    public readonly Vector3 ToVector3(float z = 0) => new(x / OneF, y / OneF, z);

    /// <summary>Converts it to a point on the ground, with z as its height.</summary>
    public readonly Vector3 ToVector3Xzy(float z = 0) => new(x / OneF, z, y / OneF);

    /// <summary>
    /// Expects z as a raw fixed-point value, unlike the float in ToVector3.
    /// </summary>
    public readonly Vector3d ToVector3d(long z) => new(x, y, z);

    /// <summary>
    /// Uses the invariant culture and two decimals, so vectors that differ slightly can print the
    /// same.
    /// </summary>
    public override readonly string ToString() => FormattableString.Invariant($"({Rounded(x)}, {Rounded(y)})");

    public readonly long GetLongHashCode() => x * 31 + y * 7;

    /// <summary>The same on all devices, for comparing the states of two battles.</summary>
    public readonly int GetStateHash() => (int)(GetLongHashCode() % int.MaxValue);

    /// <summary>
    /// Depends on the current components, so a vector in a hash table must not be changed while it
    /// is a key.
    /// </summary>
    public override readonly int GetHashCode() => GetStateHash();

    public readonly bool Equals(Vector2d other) => this == other;

    public override readonly bool Equals(object? obj) => obj is Vector2d other && this == other;

    /// <summary>
    /// Compares raw values exactly, with no tolerance for rounding.
    /// </summary>
    public static bool operator ==(Vector2d v1, Vector2d v2) => v1.x == v2.x && v1.y == v2.y;

    public static bool operator !=(Vector2d v1, Vector2d v2) => !(v1 == v2);

    /// <summary>
    /// Midpoints move away from zero: 0.125 becomes 0.13 and -0.125 becomes -0.13.
    /// </summary>
    static double Rounded(long value) => Math.Round(value / OneD, 2, MidpointRounding.AwayFromZero);
}
