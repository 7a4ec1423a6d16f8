using static Mirevo.Client.Framework.FixedMath;

namespace Mirevo.Client.Framework;

/// <summary>Lines in the form a·x + b·y + c = 0, and cells of the grid.</summary>
public static class FixedMathUtility
{
    public static void GetLineAbc(Vector2d p0, Vector2d dir, out long a, out long b, out long c)
    {
        a = dir.y;
        b = -dir.x;
        c = Vector2d.Cross(dir, p0);
    }

    /// <summary>The sign shows the side of the line.</summary>
    public static long PointLineDistance(Vector2d point, long a, long b, long c) =>
        FixDiv(c + FixMul(a, point.x) + FixMul(b, point.y), FixSqrt(FixMul(a, a) + FixMul(b, b)));

    public static IntVec2 ToIntVec2(this Vector2d vec) => new(FixFloorToInt(vec.x), FixFloorToInt(vec.y));

    public static ShortVec2 ToShortVec2(this Vector2d vec) => new((short)FixFloorToInt(vec.x), (short)FixFloorToInt(vec.y));

    public static Vector2d ToVector2D(this IntVec2 vec) => new(vec);

    public static Vector2d ToVector2D(this ShortVec2 vec) => new(IntToFix(vec.x), IntToFix(vec.y));
}
