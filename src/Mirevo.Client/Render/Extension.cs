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

    /// <summary>The same for controls: they get a canvas of their own.</summary>
    public static void SetUiRenderDepth(this Node go, string layerName, int order)
    {
        var canvas = go.GetOrAdd<Canvas>();
        (canvas.OverrideSorting, canvas.SortLayer, canvas.SortOrder) = (true, layerName, order);
    }
}
