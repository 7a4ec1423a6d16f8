namespace Mirevo.Engine;

/// <summary>Makes the triangles that a line of a recipe describes, around the shape's own place.</summary>
static class ShapeReader
{
    /// <summary>Word, bone, colour and place come before what is special to a shape.</summary>
    const int First = 6;

    /// <summary>Things with so few sides are meant to have corners, or to be round already.</summary>
    const int MostAngular = 4, LeastRound = 16;

    static readonly HashSet<string> _kinds = ["box", "ball", "lathe", "rod", "plate", "tube", "dot"];

    public static bool Knows(string word) => _kinds.Contains(word);

    public static Shape Read(RecipeLine line, Detail detail)
    {
        var shape = new Shape();
        var open = line.Has("open");
        switch (line[0])
        {
            case "box": FlatShapes.Box(shape, line.Vector(First) / 2, detail == Detail.Light ? 0 : Option("bevel")); break;
            case "ball":
                var radii = line.Vector(First);
                var largest = MathF.Max(radii.X, MathF.Max(radii.Y, radii.Z));
                RoundShapes.Ball(shape, radii, Roundness.Rows(largest, detail), Sides(Roundness.Sides(largest, detail)));
                break;
            case "lathe":
                var outline = Flat();
                RoundShapes.Lathe(shape, outline, Sides(Roundness.Sides(outline.Max(static point => point.X), detail)), open,
                    Vector3.One, Option("wave"));
                break;
            case "rod":
                var (start, end) = (line.Number(First + 3), line.Number(First + 4));
                var sides = Roundness.Sides(MathF.Max(start, end), detail) - (detail == Detail.Light ? 1 : 0);
                RoundShapes.Tube(shape,
                    [new Vector4(0, 0, 0, start), new Vector4(line.Vector(First) - line.Vector(3), end)], Sides(sides), open);
                break;
            case "tube":
                Vector4[] path = [.. Points(4).Select(static point => new Vector4(point))];
                RoundShapes.Tube(shape, path, Sides(Roundness.TubeSides(detail)), open);
                break;
            case "plate": FlatShapes.Plate(shape, line.Number(First) / 2, Flat(), open, detail); break;
            case "dot": RoundShapes.Dot(shape, line.Number(First), line.Number(First + 1), Sides(Roundness.DotSides(detail))); break;
        }
        return shape;

        float Option(string name) => line.Find(name) is var at and > 0 ? line.Number(at + 1) : 0;

        // What a recipe saves on small figures would show its corners on large ones. Waves are meant as they are.
        int Sides(int usual)
        {
            if (line.Find("sides") is not (> 0 and var at))
                return usual;
            var own = line.Whole(at + 1);
            return own > MostAngular && own < LeastRound && !line.Has("wave") ? own * (2 + (int)detail) / 2 : own;
        }

        Vector2[] Flat() => [.. Points(2).Select(static point => new Vector2(point))];

        List<float[]> Points(int numbers)
        {
            var points = new List<float[]>();
            foreach (var word in line.Words[First..])
                if (word.Contains(','))
                    points.Add(line.ToNumbers(word) is { Length: var length } point && length == numbers
                        ? point : throw line.Fault($"'{word}' needs {numbers} numbers"));
            return points.Count >= 2 ? points : throw line.Fault("the outline needs at least two points");
        }
    }
}
