namespace Mirevo.Client.Render;

/// <summary>Gives all renderers of a tree the same values.</summary>
public class RendererGroup : Component
{
    [NotAuthored] public Renderer[] Renderers = [];

    /// <summary>To be called when the tree below has changed.</summary>
    public void RereshRenderers() => Renderers = [.. Node.GetAllBelow<Renderer>()];

    /// <param name="block">Null gives the materials their own values back.</param>
    public void SetPropertyBlock(PropertyBlock? block)
    {
        foreach (var renderer in Renderers)
            renderer.SetBlock(block);
    }

    protected override void HookWake() => RereshRenderers();
}
