namespace Mirevo.Client.Render;

/// <summary>Keeps effects on this node between the canvases where they belong.</summary>
public class RenderDepthOffset : Component
{
    /// <summary>Takes the order of the canvas around it again.</summary>
    [Pending]
    public void Refresh() { }
}
