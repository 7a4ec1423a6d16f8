namespace Mirevo.Engine;

/// <summary>Draws neighbouring effects together: what lies flat, then what covers, then what glows.</summary>
sealed class FxBatch : IDrawBatch
{
    static readonly PropertyId clipArea = "_ClipArea";
    static readonly Vector4 everywhere = new(-1e9f, -1e9f, 1e9f, 1e9f);

    readonly FxCanvas canvas = new();
    readonly Material material = new(ShaderList.Quads);

    public void Draw(DrawView view, ReadOnlySpan<IDrawn> neighbours)
    {
        while (!neighbours.IsEmpty)
        {
            var first = (FxInstance)neighbours[0];
            var end = 1;
            while (end < neighbours.Length && neighbours[end] is FxInstance next && next.ClipArea == first.ClipArea
                && ReferenceEquals(next.Run.Lib, first.Run.Lib))
                end++;
            Draw(view, neighbours[..end], first.Run.Lib.Page, first.ClipArea ?? everywhere);
            neighbours = neighbours[end..];
        }
    }

    void Draw(DrawView view, ReadOnlySpan<IDrawn> effects, FxPage page, Vector4 area)
    {
        canvas.Begin(view, page);
        for (var layer = FxLayer.Flat; layer <= FxLayer.Glowing; layer++)
        {
            canvas.Layer = layer;
            foreach (var effect in effects)
                ((FxInstance)effect).Run.Draw(canvas);
        }
        material.Texture = page.Texture;
        material.Set(clipArea, area);
        canvas.Quads.Draw(view, material);
    }
}
