namespace Mirevo.Client.UI;

/// <summary>Sets the order of this node's canvas relative to another one, at selected moments.</summary>
public class CanvasDepthOffset : Component
{
    [Flags]
    public enum ApplyMode { OnWake = 1, OnStart = 2, OnEnable = 4, OnUpdate = 8 }

    public ApplyMode Mode = ApplyMode.OnWake;

    [Optional] public Canvas? AttachCanvas;

    /// <summary>Waits until the end of the frame, because popups get their order after their parts are created.</summary>
    public bool DelayRefresh = true;

    public int SortingOrderOffset;

    Canvas? selfCanvas;
    int? lastSortLayer;
    bool isWaiting;

    public void Refresh()
    {
        isWaiting = false;
        if (AttachCanvas == null || selfCanvas == null || AttachCanvas.SortOrder + SortingOrderOffset is var order && order == lastSortLayer)
            return;
        lastSortLayer = order;
        (selfCanvas.SortLayer, selfCanvas.SortOrder) = (AttachCanvas.SortLayer, order);
    }

    protected override void HookWake()
    {
        selfCanvas = Get<Canvas>();
        ApplyAt(ApplyMode.OnWake);
    }

    protected override void HookStart() => ApplyAt(ApplyMode.OnStart);

    protected override void HookEnable() => ApplyAt(ApplyMode.OnEnable);

    protected override void HookLateUpdate()
    {
        if ((Mode & ApplyMode.OnUpdate) != 0)
            Refresh();
    }

    protected override void HookBeforeDraw()
    {
        if (isWaiting)
            Refresh();
    }

    void ApplyAt(ApplyMode moment)
    {
        if ((Mode & moment) == 0)
            return;
        if (DelayRefresh)
            isWaiting = true;
        else
            Refresh();
    }
}
