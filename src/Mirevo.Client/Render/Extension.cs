namespace Mirevo.Client.Render;

public static class Extension
{
    /// <summary>Sets layer and sort order of a node and everything below it.</summary>
    public static void SetRenderDepth(this Node go, string layerName, int order)
    {
        foreach (var renderer in go.GetAllBelow<Renderer>(includeInactive: true))
        {
            renderer.SortLayer = layerName;
            renderer.SortOrder = order;
        }
    }
}
