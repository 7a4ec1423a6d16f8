namespace Mirevo.Engine;

/// <summary>Shapes that are turned around a line.</summary>
static class RoundShapes
{
    public static void Ball(Shape shape, Vector3 radii, int rows, int sides)
    {
        var outline = new Vector2[rows + 1];
        for (var i = 0; i <= rows; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / rows - MathF.PI / 2);
            outline[i] = new Vector2(cos, sin);
        }
        Lathe(shape, outline, sides, open: true, radii);
    }

    /// <param name="outline">Radius and height, running upwards on the outside.</param>
    /// <param name="wave">Every second corner is this much higher. Those of a band follow its slope, and so what it lies on.</param>
    public static void Lathe(Shape shape, Vector2[] outline, int sides, bool open, Vector3 stretch, float wave = 0)
    {
        var (low, high) = (outline.Min(static point => point.Y), outline.Max(static point => point.Y));
        var narrower = outline is [var foot, var top] && high > low ? (foot.X - top.X) / (top.Y - foot.Y) * wave : 0;
        if (!open)
            outline = [new Vector2(0, outline[0].Y), .. outline, new Vector2(0, outline[^1].Y)];
        for (var row = 0; row + 1 < outline.Length; row++)
            for (var side = 0; side < sides; side++)
                shape.Add(At(row, side), At(row + 1, side), At(row + 1, side + 1), At(row, side + 1));

        ShapePoint At(int row, int side)
        {
            var (radius, height) = (outline[row].X, outline[row].Y);
            var (sin, cos) = MathF.SinCos((side + .5f) * MathF.Tau / sides);
            var lifted = height;
            if (side % 2 == 0 && radius > 0)
                (radius, lifted) = (radius - narrower, height + wave);
            return new ShapePoint(new Vector3(radius * cos, lifted, radius * sin) * stretch,
                high > low ? (height - low) / (high - low) : 0);
        }
    }

    /// <summary>A round bar along a path. W is the radius at each point; 0 makes a tip.</summary>
    public static void Tube(Shape shape, Vector4[] path, int sides, bool open)
    {
        var rings = Rings(path, sides);
        for (var i = 0; i + 1 < rings.Length; i++)
            for (var side = 0; side < sides; side++)
            {
                var next = (side + 1) % sides;
                shape.Add(rings[i][side], rings[i + 1][side], rings[i + 1][next], rings[i][next]);
            }
        if (open)
            return;
        for (var side = 1; side + 1 < sides; side++)
        {
            shape.Add(rings[0][0], rings[0][side], rings[0][side + 1]);
            shape.Add(rings[^1][0], rings[^1][side + 1], rings[^1][side]);
        }
    }

    /// <summary>A flat little dome that looks along +Z.</summary>
    public static void Dot(Shape shape, float width, float height, int sides)
    {
        var top = new ShapePoint(new Vector3(0, 0, MathF.Min(width, height) * .3f), .5f);
        for (var side = 0; side < sides; side++)
            shape.Add(top, Rim(side), Rim(side + 1));

        ShapePoint Rim(int side)
        {
            var (sin, cos) = MathF.SinCos((side + .5f) * MathF.Tau / sides);
            return new ShapePoint(new Vector3(width * cos, height * sin, 0), sin * .5f + .5f);
        }
    }

    /// <summary>One ring of points around each point of the path; none turns against its neighbour.</summary>
    static ShapePoint[][] Rings(Vector4[] path, int sides)
    {
        var rings = new ShapePoint[path.Length][];
        var across = Vector3.Zero;
        for (var i = 0; i < path.Length; i++)
        {
            var along = Vector3.Normalize((path[Math.Min(i + 1, path.Length - 1)] - path[Math.Max(i - 1, 0)]).AsVector3());
            if (i == 0)
                across = MathF.Abs(along.Z) < .9f ? Vector3.UnitZ : Vector3.UnitX;
            across = Vector3.Normalize(across - along * Vector3.Dot(across, along));
            var other = Vector3.Cross(across, along);
            rings[i] = new ShapePoint[sides];
            for (var side = 0; side < sides; side++)
            {
                var (sin, cos) = MathF.SinCos((side + .5f) * MathF.Tau / sides);
                rings[i][side] = new ShapePoint(path[i].AsVector3() + (across * cos + other * sin) * path[i].W, i / (path.Length - 1f));
            }
        }
        return rings;
    }
}
