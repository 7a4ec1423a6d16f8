namespace Mirevo.Client.UI;

/// <summary>Clips effects and models at the edges of a control, as lists do with their rows.</summary>
public class MaterialUIClip : Component
{
    static readonly PropertyId _area = "_ClipArea";

    public Renderer?[] Renderers = [];

    protected override void HookWake() => Apply();

    protected override void HookRectChanged() => Apply();

    void Apply()
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        RectNode.GetWorldCorners(corners);
        var seen = new Vector4(corners[0].X, corners[0].Y, corners[2].X, corners[2].Y);
        foreach (var renderer in Renderers)
            if (renderer != null)
                renderer.Material?.Set(_area, seen);
    }
}
