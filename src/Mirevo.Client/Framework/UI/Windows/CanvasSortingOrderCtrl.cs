namespace Mirevo.Client.Framework;

/// <summary>Keeps a nested canvas a fixed number of orders above another one, wherever popups move that.</summary>
public class CanvasSortingOrderCtrl : Component
{
    /// <summary>None means the one on this object.</summary>
    [Optional] public Canvas? Canvas_;

    /// <summary>None means the nearest one above.</summary>
    [Optional] public Canvas? ParentCanvas;

    public int OrderOffset;

    protected override void HookWake()
    {
        if (Canvas_ == null)
            Canvas_ = Node.Get<Canvas>();
        if (ParentCanvas == null)
            ParentCanvas = Node.Parent?.GetAbove<Canvas>();
    }

    protected override void HookUpdate()
    {
        if (Canvas_ != null && ParentCanvas != null)
            Canvas_.SortOrder = ParentCanvas.SortOrder + OrderOffset;
    }
}
