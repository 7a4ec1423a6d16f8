namespace Mirevo.Client.UI;

/// <summary>A panel whose borders aren't stretched.</summary>
public class NineSlicedSprite : MeshSprite
{
    const int Lines = 4;

    public Pivot Pivot = Pivot.Center;

    [Optional] public Shader? Shader;

    protected override Vector3 Middle => new(Pivot.Shift() * Extent, 0);

    protected override Shader? DrawnWith => Shader ??= ShaderLab.Find(DefaultShader);

    protected override void Build()
    {
        var (border, whole) = (Sprite!.Border, Sprite.Size);
        Span<float> x = stackalloc float[Lines], y = stackalloc float[Lines], u = stackalloc float[Lines], v = stackalloc float[Lines];
        SetLines(x, u, border.X, border.Z, whole.X, Size.X);
        SetLines(y, v, border.Y, border.W, whole.Y, Size.Y);
        for (var i = 0; i < Lines; i++)
            for (var j = 0; j < Lines; j++)
                AddVertex(new Vector2(x[i], y[j]) / PixPerUnit, new Vector2(u[i], v[j]));
        for (var column = 0; column < Lines - 1; column++)
            for (var row = 0; row < Lines - 1; row++)
            {
                var corner = Lines * column + row;
                AddTriangle(corner, corner + 1, corner + Lines);
                AddTriangle(corner + Lines, corner + 1, corner + Lines + 1);
            }
    }

    /// <summary>Borders that are too large shrink proportionally.</summary>
    static void SetLines(Span<float> places, Span<float> shares, float before, float after, float whole, float size)
    {
        var fit = before + after > size ? size / (before + after) : 1;
        (places[0], places[1], places[2], places[3]) = (-size / 2, before * fit - size / 2, size / 2 - after * fit, size / 2);
        (shares[0], shares[1], shares[2], shares[3]) = (0, before / whole, 1 - after / whole, 1);
    }
}
