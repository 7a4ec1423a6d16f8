namespace Mirevo.Client.UI;

/// <summary>Shows part of a sprite as a bar or pie.</summary>
public class FilledSprite : MeshSprite
{
    const float Least = .001f;

    static readonly Vector2[] corners = [new(.5f), new(-.5f, .5f), new(-.5f), new(.5f, -.5f)];

    public Pivot Pivot = Pivot.Center;

    /// <summary>All radial methods fill a full circle, counter-clockwise from the right.</summary>
    public FillMethod Method = FillMethod.Horizontal;

    [Optional] public Shader? Shader;

    /// <summary>Fills from the other end.</summary>
    public bool Invert;

    /// <summary>0 to 1.</summary>
    public float Ratio = 1;

    /// <summary>Offset from the node.</summary>
    public Vector3 Offset;

    protected override Vector3 Middle => Offset + new Vector3(Pivot.Shift() * Extent, 0);

    protected override Shader? DrawnWith => Shader ??= ShaderLab.Find(DefaultShader);

    public void SetRatio(float r) => Set(ref Ratio, r);

    protected override void Build()
    {
        if (Ratio <= Least)
            return;
        var (from, to) = Invert ? (Math.Max(0, 1 - Ratio), 1f) : (0, Math.Min(1, Ratio));
        if (Ratio >= 1 || Method == FillMethod.Horizontal)
            AddArea(from, 0, to, 1);
        else if (Method == FillMethod.Vertical)
            AddArea(0, from, 1, to);
        else
            AddPie(from * 360, to * 360);
    }

    void AddArea(float left, float low, float right, float high)
    {
        Add(new Vector2(right, high) - new Vector2(.5f));
        Add(new Vector2(left, high) - new Vector2(.5f));
        Add(new Vector2(left, low) - new Vector2(.5f));
        Add(new Vector2(right, low) - new Vector2(.5f));
        AddTriangle(0, 2, 1);
        AddTriangle(3, 2, 0);
    }

    void AddPie(float start, float end)
    {
        Add(Vector2.Zero);
        Add(EdgeAt(start));
        for (var corner = CornerAfter(start); corner < CornerAfter(end); corner++)
            Add(corners[corner % 4]);
        Add(EdgeAt(end));
        for (var i = 1; i < VertexCount - 1; i++)
            AddTriangle(0, i + 1, i);
    }

    /// <param name="place">Relative to the centre. The picture has the size 1.</param>
    void Add(Vector2 place) => AddVertex(place * Extent, place + new Vector2(.5f));

    /// <summary>Index of the next corner. The top right one is 0.</summary>
    static int CornerAfter(float angle) => (int)((angle + 45) / 90);

    static Vector2 EdgeAt(float angle)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        return new Vector2(cos, sin) / (2 * Math.Max(MathF.Abs(cos), MathF.Abs(sin)));
    }
}
