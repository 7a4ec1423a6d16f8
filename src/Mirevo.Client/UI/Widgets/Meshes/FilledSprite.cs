namespace Mirevo.Client.UI;

/// <summary>Shows part of a sprite as a bar or pie.</summary>
public class FilledSprite : MeshSprite
{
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
        Span<Vector2> points = stackalloc Vector2[QuadFill.MostPoints];
        foreach (var point in points[..QuadFill.Outline(points, Method, Ratio, 0, Invert)])
            AddVertex(point * Extent, point + new Vector2(.5f));
        AddFan();
    }
}
