namespace Mirevo.Client.Render;

/// <summary>Keeps effects on this node at the right depth between canvases.</summary>
public class RenderDepthOffset : Component
{
    /// <summary>Updates the sort order from the surrounding canvas.</summary>
    [Pending]
    public void Refresh() { }
}
