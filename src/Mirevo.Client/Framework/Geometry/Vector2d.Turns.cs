/*
 * Rotation, mirroring and conversion between angles and directions for the fixed-point vector.
 * Turning by an angle first finds its sine and cosine and then uses the overload for these, so
 * callers that turn many vectors by one angle can compute the pair once.
 */
using static Mirevo.Client.Framework.FixedMath;

namespace Mirevo.Client.Framework;

/// <summary>Angles are radians, counter-clockwise.</summary>
public partial struct Vector2d
{
    public void Rotate(long angle) => this = Rotated(angle);

    /// <summary>
    /// Takes the cosine first, whereas FixSinCos returns the sine first.
    /// </summary>
    public void Rotate(long cos, long sin) => this = Rotated(cos, sin);

    public readonly Vector2d Rotated(long angle)
    {
        FixSinCos(angle, out var sin, out var cos);
        return Rotated(cos, sin);
    }

    public readonly Vector2d Rotated(long cos, long sin) => new((x * cos - y * sin) / FixedMath.One, (x * sin + y * cos) / FixedMath.One);

    /// <param name="rotation">Cosine and sine.</param>
    public readonly Vector2d Rotated(Vector2d rotation) => Rotated(rotation.x, rotation.y);

    /// <summary>
    /// The negated sine belongs to the opposite angle, so this undoes Rotate with the same pair.
    /// </summary>
    public void RotateInverse(long cos, long sin) => Rotate(cos, -sin);

    public void RotateRight() => this = rotatedRight;

    /// <summary>
    /// Quarter turns only swap and negate components, so they are exact.
    /// </summary>
    public readonly Vector2d rotatedRight => new(y, -x);

    public readonly Vector2d rotatedLeft => new(-y, x);

    /// <summary>Mirrors across the line along a direction of length 1.</summary>
    public void Reflect(Vector2d v) => Reflect(v.x, v.y, Dot(v));

    /// <param name="projection">Length of this vector along the axis.</param>
    public void Reflect(long axisX, long axisY, long projection) =>
        this = new Vector2d(2 * FixedMath.FixMul(projection, axisX) - x, 2 * FixedMath.FixMul(projection, axisY) - y);

    public readonly Vector2d Reflected(Vector2d v)
    {
        // Mirrors a copy. (3, 4) along Right has projection 3 and becomes (6 - 3, 0 - 4) = (3,
        // -4).
        var mirrored = this;
        mirrored.Reflect(v);
        return mirrored;
    }

    /// <summary>Returns the direction for an angle.</summary>
    public static Vector2d CreateRotation(long angle)
    {
        FixSinCos(angle, out var sin, out var cos);
        return new Vector2d(cos, sin);
    }

    /// <summary>
    /// Swapping the components turns an angle of 30 degrees into 60. ToDirection does the same
    /// swap, so one undoes the other.
    /// </summary>
    public readonly Vector2d ToRotation() => new(y, x);

    public readonly Vector2d ToDirection() => new(y, x);

    public readonly long ToAngle() => FixAtan2(y, x);
}
