namespace Mirevo.Client.Render;

/// <summary>A panel in the scene whose borders aren't stretched.</summary>
public class NineSlicedQuad : FlatMesh
{
    const float Least = 1e-6f;

    public Pivot Pivot = Pivot.Center;

    /// <summary>Size of everything, and of the part that is stretched.</summary>
    public Vector2 SizeTotal = Vector2.One, SizeCenter = Vector2.One;

    /// <summary>Where the texture has the outer and the inner lower left corner, then the inner and the outer upper right one.</summary>
    public Vector2 UvMinTotal, UvMinCenter, UvMaxCenter = Vector2.One, UvMaxTotal = Vector2.One;

    public bool FillCenter = true;

    /// <summary>The borders stay as wide as they are.</summary>
    /// <param name="autoRebuild">At once, not with the next picture.</param>
    public void Resize(Vector2 total, bool autoRebuild) => Resize(total, total - (SizeTotal - SizeCenter), autoRebuild);

    /// <inheritdoc cref="Resize(Vector2, bool)"/>
    public void Resize(Vector2 total, Vector2 center, bool autoRebuild)
    {
        if ((total, center) == (SizeTotal, SizeCenter))
            return;
        (SizeTotal, SizeCenter, WantRebuild) = (total, center, true);
        if (autoRebuild)
            Rebuild();
    }

    protected override void Build()
    {
        var corner = (Pivot.Shift() - new Vector2(.5f)) * SizeTotal;
        var (border, low, high) = (SizeTotal - SizeCenter, UvMinCenter - UvMinTotal, UvMaxTotal - UvMaxCenter);
        Span<float> x = stackalloc float[Lines], y = stackalloc float[Lines];
        SetLines(x, corner.X, border.X * Share(low.X, high.X), SizeCenter.X, SizeTotal.X);
        SetLines(y, corner.Y, border.Y * Share(low.Y, high.Y), SizeCenter.Y, SizeTotal.Y);
        AddSlices(x, y, [UvMinTotal.X, UvMinCenter.X, UvMaxCenter.X, UvMaxTotal.X],
            [UvMinTotal.Y, UvMinCenter.Y, UvMaxCenter.Y, UvMaxTotal.Y], Vector3.Zero, ByteColor.White, FillCenter);
    }

    /// <summary>How much of both borders the first one takes.</summary>
    static float Share(float before, float after) => MathF.Abs(before + after) < Least ? .5f : before / (before + after);

    static void SetLines(Span<float> lines, float first, float border, float center, float total)
        => (lines[0], lines[1], lines[2], lines[3]) = (first, first + border, first + border + center, first + total);
}
