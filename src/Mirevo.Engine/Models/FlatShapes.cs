namespace Mirevo.Engine;

/// <summary>Boxes and carved plates.</summary>
static class FlatShapes
{
    static readonly int[] _signs = [-1, 1];

    /// <param name="bevel">Width of the cut edges; 0 leaves them sharp.</param>
    public static void Box(Shape shape, Vector3 half, float bevel)
    {
        bevel = MathF.Min(bevel, MathF.Min(half.X, MathF.Min(half.Y, half.Z)) * .95f);
        foreach (var a in _signs)
        {
            Quad(Corner(a, -1, -1, 0), Corner(a, 1, -1, 0), Corner(a, 1, 1, 0), Corner(a, -1, 1, 0));
            Quad(Corner(-1, a, -1, 1), Corner(1, a, -1, 1), Corner(1, a, 1, 1), Corner(-1, a, 1, 1));
            Quad(Corner(-1, -1, a, 2), Corner(1, -1, a, 2), Corner(1, 1, a, 2), Corner(-1, 1, a, 2));
            if (bevel <= 0)
                continue;
            foreach (var b in _signs)
            {
                Quad(Corner(a, b, -1, 0), Corner(a, b, 1, 0), Corner(a, b, 1, 1), Corner(a, b, -1, 1));
                Quad(Corner(a, -1, b, 0), Corner(a, 1, b, 0), Corner(a, 1, b, 2), Corner(a, -1, b, 2));
                Quad(Corner(-1, a, b, 1), Corner(1, a, b, 1), Corner(1, a, b, 2), Corner(-1, a, b, 2));
                foreach (var c in _signs)
                    Triangle(Corner(a, b, c, 0), Corner(a, b, c, 1), Corner(a, b, c, 2));
            }
        }

        // Each corner of the box is three points, one on each side that meets there.
        Vector3 Corner(int x, int y, int z, int side) => new(
            x * (side == 0 ? half.X : half.X - bevel), y * (side == 1 ? half.Y : half.Y - bevel),
            z * (side == 2 ? half.Z : half.Z - bevel));

        void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
        {
            Triangle(a, b, c);
            Triangle(a, c, d);
        }

        void Triangle(Vector3 a, Vector3 b, Vector3 c)
        {
            if (Vector3.Dot(Vector3.Cross(b - a, c - a), a + b + c) < 0)
                (b, c) = (c, b); // outwards, whichever side it is
            shape.Add(Point(a), Point(b), Point(c));
        }

        ShapePoint Point(Vector3 place) => new(place, place.Y / half.Y * .5f + .5f);
    }

    /// <summary>
    /// An outline in X and Y, thickest in its middle. Both sides have normals of their own that lean outwards at the rim:
    /// smooth ones would make thin plates all edge.
    /// </summary>
    /// <param name="thick">Half of the thickness.</param>
    /// <param name="open">Only the front.</param>
    public static void Plate(Shape shape, float thick, Vector2[] outline, bool open, Detail detail)
    {
        if (Area(outline) < 0)
            Array.Reverse(outline);
        var (low, high) = (outline.Min(static point => point.Y), outline.Max(static point => point.Y));
        var middle = outline.Aggregate(Vector2.Zero, static (sum, point) => sum + point) / outline.Length;
        for (var i = 0; i < outline.Length; i++)
        {
            var (a, b) = (outline[i], outline[(i + 1) % outline.Length]);
            if (detail == Detail.Light || open)
            {
                shape.Add(At(middle, thick, 1, 0), At(a, 0, 1, .7f), At(b, 0, 1, .7f));
                if (!open)
                    shape.Add(At(middle, -thick, -1, 0), At(b, 0, -1, .7f), At(a, 0, -1, .7f));
                continue;
            }
            var (c, d) = (Vector2.Lerp(a, middle, .08f), Vector2.Lerp(b, middle, .08f)); // a sharpened edge
            foreach (var side in _signs)
            {
                Add(side, At(middle, side * thick * 1.3f, side, 0), At(c, side * thick * .8f, side, .2f),
                    At(d, side * thick * .8f, side, .2f));
                Add(side, At(c, side * thick * .8f, side, .2f), At(a, 0, side, 1), At(b, 0, side, 1));
                Add(side, At(c, side * thick * .8f, side, .2f), At(b, 0, side, 1), At(d, side * thick * .8f, side, .2f));
            }
        }

        ShapePoint At(Vector2 point, float depth, float side, float lean)
        {
            var outwards = point == middle ? default : Vector2.Normalize(point - middle) * lean;
            return new ShapePoint(new Vector3(point, depth), high > low ? (point.Y - low) / (high - low) : 0, new Vector3(outwards, side));
        }

        void Add(int side, ShapePoint a, ShapePoint b, ShapePoint c)
        {
            if (side > 0)
                shape.Add(a, b, c);
            else
                shape.Add(a, c, b);
        }
    }

    static float Area(Vector2[] outline)
    {
        var area = 0f;
        for (var i = 0; i < outline.Length; i++)
        {
            var (a, b) = (outline[i], outline[(i + 1) % outline.Length]);
            area += a.X * b.Y - b.X * a.Y;
        }
        return area;
    }
}
