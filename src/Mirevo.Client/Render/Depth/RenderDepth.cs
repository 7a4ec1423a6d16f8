/*
 * Writes one sort layer and order to a canvas, to the listed renderers or to the whole tree. The
 * hooks go through RefreshIn, which lets through the moments that Mode holds.
 */
namespace Mirevo.Client.Render;

/// <summary>Puts what is below this node at a fixed depth.</summary>
public class RenderDepth : Component
{
    [Flags]
    public enum ApplyMode { Manual = 0, OnWake = 1, OnStart = 2, OnEnabled = 4 }

    public ApplyMode Mode = ApplyMode.OnWake;

    /// <summary>The node is a control.</summary>
    public bool IsUI;

    public string SortingLayer = SortLayers.Default;
    public int SortingOrder;

    /// <summary>Empty for all below this node.</summary>
    public Renderer[] Renderers = [];

    public void Refresh()
    {
        if (IsUI)
            Node.SetUiRenderDepth(SortingLayer, SortingOrder);
        else if (Renderers.Length == 0)
            Node.SetRenderDepth(SortingLayer, SortingOrder);
        // Listed renderers are set for a control too; with an empty list this does nothing.
        foreach (var renderer in Renderers)
            (renderer.SortLayer, renderer.SortOrder) = (SortingLayer, SortingOrder);
    }

    protected override void HookWake() => RefreshIn(ApplyMode.OnWake);

    protected override void HookStart() => RefreshIn(ApplyMode.OnStart);

    protected override void HookEnable() => RefreshIn(ApplyMode.OnEnabled);

    void RefreshIn(ApplyMode moment)
    {
        // OnWake with OnEnabled is 5: 5 & 2 is 0, so the start is passed over. Manual, being 0,
        // matches no moment.
        if ((Mode & moment) != 0)
            Refresh();
    }
}
