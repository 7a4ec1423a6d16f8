namespace Mirevo.Engine;

/// <summary>Takes the pieces of effects and turns them to the eye.</summary>
sealed class FxCanvas
{
    FxPage _page = FxPage.Empty;

    public QuadBatch Quads { get; } = new();
    public FxLayer Layer { get; set; }
    public Vector3 Eye { get; private set; }
    public Vector3 Right { get; private set; }
    public Vector3 Up { get; private set; }
    public Vector3 Forward { get; private set; }

    public void Begin(DrawView view, FxPage pictures)
    {
        (_page, Eye, Right, Up, Forward) = (pictures, view.Eye, view.Right, view.Up, view.Forward);
        Quads.Clear();
    }

    /// <summary>Corners from the upper left one against the clock; the picture's top is at the first and the last.</summary>
    /// <param name="from">Share of the picture's height, counted from its top, at the first corner.</param>
    /// <param name="color">Multiplied by its alpha; with alpha 0 it glows.</param>
    public void Add(Vector3 a, Vector3 b, Vector3 c, Vector3 d, int cell, Vector4 color, float from = 0, float to = 1)
    {
        var (low, high) = _page.UvOf(cell);
        var (top, bottom) = (float.Lerp(high.Y, low.Y, from), float.Lerp(high.Y, low.Y, to));
        var bytes = (ByteColor)Color.From(color);
        var corners = Quads.Add();
        corners[0] = new QuadVertex(a, new Vector2(low.X, top), bytes);
        corners[1] = new QuadVertex(b, new Vector2(low.X, bottom), bytes);
        corners[2] = new QuadVertex(c, new Vector2(high.X, bottom), bytes);
        corners[3] = new QuadVertex(d, new Vector2(high.X, top), bytes);
    }

    /// <summary>Without a picture.</summary>
    public void AddPlain(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector4 color) => Add(a, b, c, d, FxPage.White, color, .5f, .5f);

    /// <summary>A direction as the eye sees it, flattened to the picture.</summary>
    public Vector3 Seen(Vector3 direction) => Right * Vector3.Dot(direction, Right) + Up * Vector3.Dot(direction, Up);

    /// <summary>Sideways to a direction, in the picture's plane.</summary>
    public Vector3 Beside(Vector3 direction) => Vector3.Normalize(Vector3.Cross(direction, Forward));
}
