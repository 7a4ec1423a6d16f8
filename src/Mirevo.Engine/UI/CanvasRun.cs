namespace Mirevo.Engine;

/// <summary>Neighbours in the drawing order that one draw call can serve.</summary>
readonly record struct CanvasRun(int First, int Count, Material? Material, Texture? Picture, ShapeMask? Mask)
{
    public bool IsLike(in CanvasEntry entry)
        => ReferenceEquals(Material, entry.Graphic.Material) && ReferenceEquals(Picture, entry.Graphic.OwnTexture)
        && ReferenceEquals(Mask, entry.Mask);
}
