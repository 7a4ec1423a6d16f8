/*
 * Lengths, distances, normalizing and interpolation for the fixed-point vector. FastMagnitude is
 * the raw sum of squares, SqrMagnitude brings it back to the normal scale, and Magnitude takes the
 * root of that. Values from the Fast methods carry the scale twice, so they may be compared only
 * with each other. The interpolating methods all end in LerpedNoClamp, with Lerped handling
 * amounts at or beyond the ends.
 */
using static Mirevo.Client.Framework.FixedMath;

namespace Mirevo.Client.Framework;

public partial struct Vector2d
{
    /// <summary>
    /// Removes one of the two scale factors, so the result is an ordinary fixed-point number that
    /// FixSqrt can take. Very short vectors can round down to 0 here.
    /// </summary>
    public readonly long SqrMagnitude() => FastMagnitude() / FixedMath.One;

    /// <summary>In steps of 0.001.</summary>
    public readonly long Magnitude() => FixSqrt(SqrMagnitude());

    /// <summary>The unscaled square, to compare lengths with each other.</summary>
    public readonly long FastMagnitude() => x * x + y * y;

    public readonly long SqrDistance(Vector2d other) => (this - other).SqrMagnitude();

    public static long SqrDistance(Vector2d v, Vector2d other) => v.SqrDistance(other);

    public readonly long Distance(Vector2d other) => (this - other).Magnitude();

    public static long Distance(Vector2d v, Vector2d other) => v.Distance(other);

    public readonly long FastDistance(Vector2d other) => (this - other).FastMagnitude();

    public readonly long FastDistance(long otherX, long otherY) => FastDistance(new Vector2d(otherX, otherY));

    public readonly Vector2d Normalized
    {
        get
        {
            // Works on a copy because Normalize changes its vector. A length that rounds to 0
            // gives Zero here, while Normalize would keep the tiny vector.
            var unit = this;
            return unit.Normalize() == 0 ? Zero : unit;
        }
    }

    /// <returns>The previous length. A vector of length 0 doesn't change.</returns>
    public long Normalize()
    {
        var mag = Magnitude();
        // Skips the division for length 0, which has no direction, and for length One, where
        // nothing would change.
        if (mag != 0 && mag != FixedMath.One)
            this = FixDiv(mag);
        return mag;
    }

    public void Normalize(out long mag) => mag = Normalize();

    public void NormalizeTo(long mag)
    {
        var length = Magnitude();
        // Multiplies before dividing, which loses less precision than normalizing first. (3, 4)
        // has length 5, so for a mag of 10 it becomes (6, 8).
        if (length != 0)
            this = new Vector2d(Divide(x * mag, length), Divide(y * mag, length));
    }

    public readonly Vector2d GetNormalizeTo(long mag)
    {
        // NormalizeTo leaves a vector of length 0 unchanged, so this check is what makes the
        // result Zero.
        if (Magnitude() == 0)
            return Zero;
        var scaled = this;
        scaled.NormalizeTo(mag);
        return scaled;
    }

    /// <summary>
    /// Faster, without a square root. Uses the longer side plus half the shorter one as the length, which can be off by a tenth.
    /// </summary>
    public void FastNormalize()
    {
        const long Correction = 894_454;
        var (ax, ay) = (FixedMath.Abs(x), FixedMath.Abs(y));
        // Sides of 3 and 4 give 4 + 1.5 = 5.5 as the length instead of 5. The quotient is then
        // scaled by Correction.
        this = FixDiv(ax > ay ? ax + ay / 2 : ax / 2 + ay).FixMul(Correction);
    }

    public void Lerp(long targetx, long targety, long amount) => Lerp(new Vector2d(targetx, targety), amount);

    public void Lerp(Vector2d target, long amount) => this = Lerped(target, amount);

    public static Vector2d Lerp(Vector2d src, Vector2d target, long amount) => src.Lerped(target, amount);

    public readonly Vector2d Lerped(Vector2d target, long amount)
    {
        // Returning the ends directly gives exactly the target or the start, without rounding.
        if (amount >= FixedMath.One)
            return target;
        return amount <= 0 ? this : LerpedNoClamp(target, amount);
    }

    public void LerpNoClamp(long targetx, long targety, long amount) => LerpNoClamp(new Vector2d(targetx, targety), amount);

    public void LerpNoClamp(Vector2d target, long amount) => this = LerpedNoClamp(target, amount);

    public static Vector2d LerpNoClamp(Vector2d src, Vector2d target, long amount) => src.LerpedNoClamp(target, amount);

    public readonly Vector2d LerpedNoClamp(Vector2d target, long amount)
    {
        // The two weights add up to One, so one division restores the scale. Amounts outside 0 to
        // One go past the ends: from 10 to 20 with twice One gives -10 + 40 = 30.
        var rest = FixedMath.One - amount;
        return new((x * rest + target.x * amount) / FixedMath.One, (y * rest + target.y * amount) / FixedMath.One);
    }
}
