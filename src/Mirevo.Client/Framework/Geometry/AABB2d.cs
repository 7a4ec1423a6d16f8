/*
 * Holds a box as two corners and derives size, centre and perimeter from them on each read. The
 * constructor doesn't sort the corners, but the tests and sizes rely on Min not exceeding Max on
 * either axis. CombineFrom builds the smallest box around two others, and both Combine methods
 * store its result in this one.
 */
namespace Mirevo.Client.Framework;

/// <summary>An upright box between two corners.</summary>
public struct AABB2d(Vector2d min, Vector2d max)
{
    public Vector2d Min = min;
    public Vector2d Max = max;

    public readonly Vector2d Size => Max - Min;

    /// <summary>Half the size.</summary>
    public readonly Vector2d Extents => Size / 2;

    public readonly Vector2d Center => (Max + Min) / 2;

    /// <summary>
    /// Both corners use the same halved size, so an odd raw size such as 5 can't be kept exactly.
    /// </summary>
    public static AABB2d FromCenterSize(Vector2d center, Vector2d size) => new(center - size / 2, center + size / 2);

    public static AABB2d CombineFrom(AABB2d aabb1, AABB2d aabb2) =>
        new(Vector2d.Min(aabb1.Min, aabb2.Min), Vector2d.Max(aabb1.Max, aabb2.Max));

    public void Combine(AABB2d aabb1, AABB2d aabb2) => this = CombineFrom(aabb1, aabb2);

    public void Combine(AABB2d other) => this = CombineFrom(this, other);

    /// <summary>Boxes that only touch don't overlap.</summary>
    public readonly bool TestOverlap(AABB2d other) =>
        other.Min.x < Max.x && other.Min.y < Max.y && Min.x < other.Max.x && Min.y < other.Max.y;

    /// <summary>
    /// Shared edges count as inside, so a box contains itself.
    /// </summary>
    public readonly bool Contains(AABB2d other) =>
        other.Min.x >= Min.x && other.Min.y >= Min.y && other.Max.x <= Max.x && other.Max.y <= Max.y;

    public readonly long GetPerimeter() => (Size.x + Size.y) * 2;
}
