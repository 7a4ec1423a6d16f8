namespace Mirevo.Client.UI;

/// <summary>Calculations with 2D polygons. Y points up.</summary>
public static class ImageUtil
{
    const double Least = 1e-6, Slack = 1e-8;

    /// <summary>Returns the outline of the area that two polygons share. Concave parts are filled.</summary>
    /// <param name="interPoly">Clockwise. The leftmost point is both the first and the last.</param>
    /// <returns>False if they don't overlap.</returns>
    public static bool PolygonClip(List<Vector2> poly1, List<Vector2> poly2, out List<Vector2> interPoly)
    {
        interPoly = [];
        if (poly1.Count < 3 || poly2.Count < 3)
            return false;
        for (var i = 0; i < poly1.Count; i++)
            for (var j = 0; j < poly2.Count; j++)
                if (GetIntersection(poly1[i], poly1[(i + 1) % poly1.Count], poly2[j], poly2[(j + 1) % poly2.Count], out var crossing))
                    interPoly.Add(crossing);
        AddInner(poly1, poly2, interPoly);
        AddInner(poly2, poly1, interPoly);
        if (interPoly.Count == 0)
            return false;
        interPoly = EdgeUtil.CreateConvexOutside(interPoly);
        return true;
    }

    public static bool Contains(Vector2 p, List<Vector2> vertices)
    {
        var isInside = false;
        for (var i = 0; i < vertices.Count; i++)
        {
            var (a, b) = (vertices[i], vertices[(i + 1) % vertices.Count]);
            if (a.Y <= p.Y != b.Y <= p.Y && p.X < a.X + (b.X - a.X) * (p.Y - a.Y) / (b.Y - a.Y))
                isInside = !isInside;
        }
        return isInside;
    }

    /// <summary>The bounds are included and can be in any order.</summary>
    public static bool Between(float a, float X0, float X1) =>
        a - X0 < Slack && a - X1 > -Slack || a - X1 < Least && a - X0 > -Slack;

    /// <param name="interPoint">(0, 0) if they don't cross. Parallel lines never do.</param>
    public static bool GetIntersection(Vector2 p1, Vector2 p2, Vector2 p3, Vector2 p4, out Vector2 interPoint)
    {
        interPoint = default;
        var (isUpright, isOtherUpright) = (Math.Abs(p1.X - p2.X) < Least, Math.Abs(p3.X - p4.X) < Least);
        if (isUpright && isOtherUpright)
            return false;
        Vector2 point;
        if (isUpright)
            point = new Vector2(p1.X, HeightAt(p1.X, p3, p4));
        else if (isOtherUpright)
            point = new Vector2(p3.X, HeightAt(p3.X, p1, p2));
        else
        {
            var (slope, other) = ((p2.Y - p1.Y) / (p2.X - p1.X), (p4.Y - p3.Y) / (p4.X - p3.X));
            if (Math.Abs(slope - other) < Least)
                return false;
            var x = (p3.Y - p1.Y - (other * p3.X - slope * p1.X)) / (slope - other);
            point = new Vector2(x, p1.Y + slope * (x - p1.X));
        }
        var isOnBoth = (isUpright ? Between(point.Y, p1.Y, p2.Y) : Between(point.X, p1.X, p2.X))
            && (isOtherUpright ? Between(point.Y, p3.Y, p4.Y) : Between(point.X, p3.X, p4.X));
        if (isOnBoth)
            interPoint = point;
        return isOnBoth;
    }

    static float HeightAt(float x, Vector2 a, Vector2 b) => a.Y + (x - a.X) * (b.Y - a.Y) / (b.X - a.X);

    static void AddInner(List<Vector2> points, List<Vector2> polygon, List<Vector2> found)
    {
        foreach (var point in points)
            if (Contains(point, polygon))
                found.Add(point);
    }
}
