/*
 * Builds a sprite as a grid of four lines per axis, so that only the middle parts stretch with
 * Size. Build computes the places and texture shares of the lines for each axis, and AddSlices
 * turns them into the mesh.
 */
namespace Mirevo.Client.UI;

/// <summary>A panel whose borders aren't stretched.</summary>
public class NineSlicedSprite : MeshSprite
{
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
        AddSlices(x, y, u, v, Middle, Color);
    }

    /// <summary>Borders that are too large shrink proportionally.</summary>
    void SetLines(Span<float> places, Span<float> shares, float before, float after, float whole, float size)
    {
        // Borders of 30 and 30 on a size of 40 give a fit of 2/3 and lines at -20, 0, 0 and 20, so
        // the lines never cross. The texture shares keep the full borders.
        var fit = before + after > size ? size / (before + after) : 1;
        (places[0], places[1], places[2], places[3]) = (-size / 2, before * fit - size / 2, size / 2 - after * fit, size / 2);
        foreach (ref var place in places)
            place /= PixPerUnit;
        (shares[0], shares[1], shares[2], shares[3]) = (0, before / whole, 1 - after / whole, 1);
    }
}
