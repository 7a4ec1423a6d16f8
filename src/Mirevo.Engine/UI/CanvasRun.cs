namespace Mirevo.Engine;

/// <summary>Neighbours in the drawing order that one draw call can serve.</summary>
readonly record struct CanvasRun(int First, int Count, Material? Material, Texture? Picture, ShapeMask? Mask)
{
    /// <summary>Figures stand here in place of vertices.</summary>
    public FigureSlot? Slot { get; init; }

    /// <summary>Of the slot.</summary>
    public DrawScope? Scope { get; init; }

    public bool IsLike(in CanvasEntry entry)
        => Slot is null && ReferenceEquals(Material, entry.Graphic.Material) && ReferenceEquals(Picture, entry.Graphic.OwnTexture) && ReferenceEquals(Mask, entry.Mask);
}
