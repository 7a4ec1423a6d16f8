/*
 * Lets a fixed-point number be written before the vector in FixMul and Cross.
 */
namespace Mirevo.Client.Framework;

public static class Vector2dExt
{
    public static Vector2d FixMul(this long mag, Vector2d v1) => v1.FixMul(mag);

    public static Vector2d Cross(this long s, Vector2d a) => new(-FixedMath.FixMul(s, a.y), FixedMath.FixMul(s, a.x));
}
