namespace Mirevo.Client.UI;

public static class EdgeUtil
{
    const float SamePoint = 1e-10f;

    /// <summary>Returns the convex hull of the points, clockwise. The leftmost point is both the first and the last.</summary>
    /// <param name="corners">At least one. The corners of the outline are removed.</param>
    public static List<Vector2> CreateConvexOutside(List<Vector2> corners)
    {
        var start = corners.MinBy(static corner => corner.X);
        List<Vector2> outline = [start];
        var (current, direction) = (start, Vector2.UnitY);
        while (FindNext(corners, current, direction) is { } next)
        {
            if (outline.Count >= 2 && Angle(next - outline[^2], outline[^1] - outline[^2]) == 0)
                outline.RemoveAt(outline.Count - 1); // it is on a straight line
            outline.Add(next);
            corners.Remove(next);
            (direction, current) = (next - current, next);
            if (IsSame(next, start))
                break;
        }
        return outline;
    }

    /// <summary>Returns the corner that needs the smallest turn. Null if all are at the current position.</summary>
    static Vector2? FindNext(List<Vector2> corners, Vector2 current, Vector2 direction)
    {
        var (best, least) = ((Vector2?)null, 360f);
        foreach (var corner in corners)
            if (!IsSame(corner, current) && Angle(direction, corner - current) is var angle && angle < least)
                (best, least) = (corner, angle);
        return best;
    }

    static bool IsSame(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < SamePoint;

    /// <summary>Unsigned angle in degrees. 0 if one of the vectors has no length.</summary>
    static float Angle(Vector2 a, Vector2 b)
    {
        var lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        return lengths < 1e-15f ? 0 : float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector2.Dot(a, b) / lengths, -1, 1)));
    }
}
