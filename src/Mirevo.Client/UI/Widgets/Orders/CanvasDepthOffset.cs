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

    Canvas? _selfCanvas;
    int? _lastSortLayer;
    bool _isWaiting;

    public void Refresh()
    {
        _isWaiting = false;
        if (AttachCanvas == null || _selfCanvas == null
            || AttachCanvas.SortOrder + SortingOrderOffset is var order && order == _lastSortLayer)
            return;
        _lastSortLayer = order;
        (_selfCanvas.SortLayer, _selfCanvas.SortOrder) = (AttachCanvas.SortLayer, order);
    }

    protected override void HookWake()
    {
        _selfCanvas = Get<Canvas>();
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
        if (_isWaiting)
            Refresh();
    }

    void ApplyAt(ApplyMode moment)
    {
        if ((Mode & moment) == 0)
            return;
        if (DelayRefresh)
            _isWaiting = true;
        else
            Refresh();
    }
}
