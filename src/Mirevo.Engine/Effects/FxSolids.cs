namespace Mirevo.Engine;

/// <summary>Small carved solids, drawn face by face with a dark edge behind them.</summary>
static class FxSolids
{
    const float EdgeWidth = .015f;

    static readonly Vector3 _light = Vector3.Normalize(new Vector3(-.55f, 1, -.35f));
    static readonly Vector4 _ink = Palette.Of("ink").ToVector();

    sealed record Kind(string Name, Vector3 Size, Vector3[] Corners, int[] Faces);

    static readonly Vector3[] _cube =
        [new(-1, -1, -1), new(1, -1, -1), new(1, 1, -1), new(-1, 1, -1), new(-1, -1, 1), new(1, -1, 1), new(1, 1, 1), new(-1, 1, 1)];
    static readonly int[] _cubeFaces = [0, 1, 2, 3, 5, 4, 7, 6, 4, 0, 3, 7, 1, 5, 6, 2, 3, 2, 6, 7, 4, 5, 1, 0];
    static readonly Vector3[] _gem = [new(0, 1.3f, 0), new(0, -1.3f, 0), new(1, 0, 0), new(0, 0, 1), new(-1, 0, 0), new(0, 0, -1)];
    static readonly int[] _gemFaces = [0, 2, 3, 3, 0, 3, 4, 4, 0, 4, 5, 5, 0, 5, 2, 2, 1, 3, 2, 2, 1, 4, 3, 3, 1, 5, 4, 4, 1, 2, 5, 5];

    static readonly Kind[] _kinds =
    [
        new("cube", Vector3.One, _cube, _cubeFaces),
        new("gem", Vector3.One, _gem, _gemFaces),
        new("plank", new Vector3(1, .28f, .5f), _cube, _cubeFaces),
    ];

    /// <summary>Null when there is no such solid.</summary>
    public static int? Named(string name) => Array.FindIndex(_kinds, kind => kind.Name == name) is var index and >= 0 ? index : null;

    /// <param name="size">Half of the length.</param>
    public static void Draw(FxCanvas canvas, int which, Vector3 place, float size, float width, Quaternion turn, Vector4 color)
    {
        var kind = _kinds[which];
        var shape = kind.Size * new Vector3(width, 1, 1) * size;
        DrawFaces(canvas, kind, place, shape * (1 + EdgeWidth / size), turn, _ink * color.W, shaded: false);
        DrawFaces(canvas, kind, place, shape, turn, color, shaded: true);
    }

    /// <summary>Any mesh, which should be convex: its triangles are not sorted.</summary>
    public static void Draw(FxCanvas canvas, Mesh mesh, Vector3 place, float scale, Quaternion turn, Vector4 color)
    {
        var (corners, colors) = (mesh.Positions, mesh.Colors);
        for (var i = 0; i + 2 < mesh.Triangles.Length; i += 3)
        {
            var (a, b, c) = (Corner(i), Corner(i + 1), Corner(i + 2));
            var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            if (Vector3.Dot(normal, canvas.Forward) > 0)
                continue; // turned away
            var own = colors.Length > 0 ? ((Color)colors[mesh.Triangles[i]]).ToVector() : Vector4.One;
            canvas.AddPlain(place + a, place + b, place + c, place + c, Shaded(color * own with { W = 1 }, normal));
        }

        Vector3 Corner(int index) => Vector3.Transform(corners[mesh.Triangles[index]] * scale, turn);
    }

    static Vector4 Shaded(Vector4 color, Vector3 normal) =>
        new(color.AsVector3() * (.62f + .38f * MathF.Max(0, Vector3.Dot(normal, _light))), color.W);

    static void DrawFaces(FxCanvas canvas, Kind kind, Vector3 place, Vector3 shape, Quaternion turn, Vector4 color, bool shaded)
    {
        for (var face = 0; face < kind.Faces.Length; face += 4)
        {
            var (a, b, c, d) = (Corner(face), Corner(face + 1), Corner(face + 2), Corner(face + 3));
            var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            if (Vector3.Dot(normal, a + b + c + d) < 0)
                normal = -normal;
            if (Vector3.Dot(normal, canvas.Forward) > 0)
                continue; // turned away
            canvas.AddPlain(place + a, place + b, place + c, place + d, shaded ? Shaded(color, normal) : color);
        }

        Vector3 Corner(int index) => Vector3.Transform(kind.Corners[kind.Faces[index]] * shape, turn);
    }
}
