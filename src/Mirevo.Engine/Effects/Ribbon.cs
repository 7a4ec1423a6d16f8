namespace Mirevo.Engine;

/// <summary>Draws a band through points, turned to the camera.</summary>
static class Ribbon
{
    static readonly QuadBatch _quads = new();
    static readonly PropertyBlock _block = new();
    static readonly PropertyId _texture = "_MainTex", _color = "_Color";
    static Material? _plain;

    /// <summary>Used by ribbons that have no material of their own.</summary>
    static Material Plain => _plain ??= new Material(ShaderList.Quads);

    /// <param name="material">Gives its texture, which runs along the band once, and its colour.</param>
    public static void Draw(DrawView view, ReadOnlySpan<RibbonPoint> points, Material? material)
    {
        _quads.Clear();
        var tint = material != null && material.Has(_color) ? material.Color : Color.White;
        for (var i = 1; i < points.Length; i++)
        {
            var (a, b) = (points[i - 1], points[i]);
            var (sideA, sideB) = (Side(view, points, i - 1), Side(view, points, i));
            var (colorA, colorB) = (Multiplied(a.Color * tint), Multiplied(b.Color * tint));
            var (from, to) = ((i - 1f) / (points.Length - 1), i / (points.Length - 1f));
            var corners = _quads.Add();
            corners[0] = new QuadVertex(a.Place - sideA, new Vector2(from, 0), colorA);
            corners[1] = new QuadVertex(a.Place + sideA, new Vector2(from, 1), colorA);
            corners[2] = new QuadVertex(b.Place + sideB, new Vector2(to, 1), colorB);
            corners[3] = new QuadVertex(b.Place - sideB, new Vector2(to, 0), colorB);
        }
        _block.Set(_texture, material?.Texture);
        _quads.Draw(view, Plain, _block);
    }

    /// <summary>Half of the width, in the picture's plane; neighbours share it, so that a bend has no gap.</summary>
    static Vector3 Side(DrawView view, ReadOnlySpan<RibbonPoint> points, int index)
    {
        var along = points[Math.Min(index + 1, points.Length - 1)].Place - points[Math.Max(index - 1, 0)].Place;
        var side = Vector3.Cross(along, view.Forward);
        return side.LengthSquared() < 1e-12f ? default : Vector3.Normalize(side) * (points[index].Width / 2);
    }

    static ByteColor Multiplied(Color color) => ((ByteColor)color).Multiplied();
}
