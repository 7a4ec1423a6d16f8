namespace Mirevo.Client.Render;

public static class Extension
{
    /// <summary>Draws the object and all below it at one place among canvases and other objects.</summary>
    public static void SetRenderDepth(this Node go, string layerName, int order)
    {
        foreach (var renderer in go.GetAllBelow<Renderer>(includeInactive: true))
        {
            renderer.SortLayer = layerName;
            renderer.SortOrder = order;
        }
    }
}
