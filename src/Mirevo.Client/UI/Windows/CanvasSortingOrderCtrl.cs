namespace Mirevo.Client.UI;

/// <summary>Keeps a nested canvas a fixed distance above another one, even when popups change its order.</summary>
public class CanvasSortingOrderCtrl : Component
{
    /// <summary>Defaults to the one on this node.</summary>
    [Optional] public Canvas? Canvas_;

    /// <summary>Defaults to the nearest one above this node.</summary>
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
