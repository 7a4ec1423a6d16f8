/*
 * Cuts corners off a ring of point indices until two are left, recording a triangle for each cut.
 * Triangulate first uses Area to make the ring counterclockwise, because IsEar and IsInside take
 * positive cross products as the inner side. The points themselves stay unchanged.
 */
namespace Mirevo.Client.UI;

/// <summary>Splits a polygon into triangles, one corner at a time. Its outline must not cross itself.</summary>
public class Triangulator(Vector2[] points)
{
    readonly Vector2[] _points = points;

    /// <summary>Returns three point indices per triangle. If the outline crosses itself, some triangles are missing.</summary>
    public int[] Triangulate()
    {
        if (_points.Length < 3)
            return [];
        List<int> ring = [.. Enumerable.Range(0, _points.Length)], found = [];
        if (Area() <= 0)
            ring.Reverse();
        // Allows two rounds without a cut before giving up; each cut restarts the count for the
        // smaller ring.
        var tries = 2 * ring.Count;
        for (var at = ring.Count - 1; ring.Count > 2;)
        {
            if (tries-- <= 0)
                return [.. found];
            // After a cut, at already indexes the next corner, or lies past the end if the last
            // one was removed.
            var before = at >= ring.Count ? 0 : at;
            at = (before + 1) % ring.Count;
            var after = (at + 1) % ring.Count;
            if (!IsEar(ring, before, at, after))
                continue;
            found.AddRange([ring[before], ring[at], ring[after]]);
            ring.RemoveAt(at);
            tries = 2 * ring.Count;
        }
        found.Reverse();
        return [.. found];
    }

    /// <summary>
    /// Signed area, positive if counterclockwise: (0,0), (1,0), (1,1), (0,1) gives 1.
    /// </summary>
    float Area()
    {
        var sum = 0f;
        for (int i = 0, before = _points.Length - 1; i < _points.Length; before = i++)
            sum += Cross(_points[before], _points[i]);
        return sum / 2;
    }

    bool IsEar(List<int> ring, int u, int v, int w)
    {
        var (a, b, c) = (_points[ring[u]], _points[ring[v]], _points[ring[w]]);
        // Rejects inward and straight corners, whose cross product is zero or less.
        if (Cross(b - a, c - a) < float.Epsilon)
            return false;
        for (var i = 0; i < ring.Count; i++)
            if (i != u && i != v && i != w && IsInside(_points[ring[i]], a, b, c))
                return false;
        return true;
    }

    static bool IsInside(Vector2 p, Vector2 a, Vector2 b, Vector2 c) =>
        Cross(b - a, p - a) >= 0 && Cross(c - b, p - b) >= 0 && Cross(a - c, p - c) >= 0;

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
