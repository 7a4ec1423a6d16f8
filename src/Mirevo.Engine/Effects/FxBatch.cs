/*
 * Splits neighbouring effects into stretches with the same clip area and Lib, and draws each
 * stretch with one material setup. For each, Begin empties the shared canvas, the effects fill it
 * layer by layer, and its quads are drawn with the page's texture.
 */
namespace Mirevo.Engine;

/// <summary>Draws neighbouring effects together: what lies flat, then what covers, then what glows.</summary>
sealed class FxBatch : IDrawBatch
{
    static readonly PropertyId _clipArea = "_ClipArea";
    /// <summary>
    /// Used for effects without a clip area, wide enough to leave ordinary scenes uncut.
    /// </summary>
    static readonly Vector4 _everywhere = new(-1e9f, -1e9f, 1e9f, 1e9f);

    readonly FxCanvas _canvas = new();
    readonly Material _material = new(ShaderList.Quads);

    public void Draw(DrawView view, ReadOnlySpan<IDrawn> neighbours)
    {
        while (!neighbours.IsEmpty)
        {
            var first = (FxInstance)neighbours[0];
            var end = 1;
            // Only direct neighbours are joined, which keeps the given order: libs A, A, B, A make
            // three stretches.
            while (end < neighbours.Length && neighbours[end] is FxInstance next && next.ClipArea == first.ClipArea
                && ReferenceEquals(next.Run.Lib, first.Run.Lib))
                end++;
            Draw(view, neighbours[..end], first.Run.Lib.Page, first.ClipArea ?? _everywhere);
            neighbours = neighbours[end..];
        }
    }

    void Draw(DrawView view, ReadOnlySpan<IDrawn> effects, FxPage page, Vector4 area)
    {
        _canvas.Begin(view, page);
        // The layer is the outer loop, so each effect is asked once per layer.
        for (var layer = FxLayer.Flat; layer <= FxLayer.Glowing; layer++)
        {
            _canvas.Layer = layer;
            foreach (var effect in effects)
                ((FxInstance)effect).Run.Draw(_canvas);
        }
        _material.Texture = page.Texture;
        _material.Set(_clipArea, area);
        _canvas.Quads.Draw(view, _material);
    }
}
