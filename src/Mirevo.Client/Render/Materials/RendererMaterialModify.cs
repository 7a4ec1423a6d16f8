namespace Mirevo.Client.Render;

/// <summary>A change of a figure's materials.</summary>
public class RendererMaterialModify
{
    public virtual void Apply(RendererMaterialInfo info) { }

    /// <summary>Only asked of changes that were meant to be temporary.</summary>
    public virtual void Remove(RendererMaterialInfo info) { }
}
