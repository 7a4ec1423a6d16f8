using System.Collections;

namespace Mirevo.Client.Render;

/// <summary>Keeps what is below this node right above or below a canvas: effects and figures in windows.</summary>
public class RenderDepthOffset : Component
{
    [Flags]
    public enum ApplyMode { OnWake = 1, OnStart = 2, OnEnabled = 4, OnUpdate = 8 }

    public ApplyMode Mode = ApplyMode.OnWake;

    /// <summary>What it is measured from: the first of these that is there, then <see cref="RootLayerName"/>.</summary>
    [Optional] public Canvas? AttachCanvas;

    /// <inheritdoc cref="AttachCanvas"/>
    [Optional] public Graphic? AttachGraphic;

    /// <inheritdoc cref="AttachCanvas"/>
    [Optional] public Renderer? AttachRenderer;

    public string RootLayerName = "UI";
    public int RootOrder;

    /// <summary>The node is a control.</summary>
    public bool IsUI;

    /// <summary>Waits for the end of the frame: then whoever makes this node has filled it.</summary>
    public bool DelayRefresh = true;

    public int SortingOrderOffset;

    /// <summary>Without anything else to measure from, the nearest canvas above is taken.</summary>
    public bool IsAutoFindCanvas;

    /// <summary>To be called when something new has come below this node.</summary>
    public void Refresh()
    {
        if (FindRoot() is not var (layer, order))
            return;
        if (IsUI)
            Node.SetUiRenderDepth(layer, order + SortingOrderOffset);
        else
            Node.SetRenderDepth(layer, order + SortingOrderOffset);
    }

    protected override void HookWake() => RefreshIn(ApplyMode.OnWake);

    protected override void HookStart() => RefreshIn(ApplyMode.OnStart);

    protected override void HookEnable() => RefreshIn(ApplyMode.OnEnabled);

    protected override void HookLateUpdate()
    {
        if ((Mode & ApplyMode.OnUpdate) != 0)
            Refresh();
    }

    static (string Layer, int Order) PlaceOf(Canvas canvas) => (canvas.SortLayer, canvas.SortOrder);

    (string Layer, int Order)? FindRoot()
    {
        if (AttachCanvas != null)
            return PlaceOf(AttachCanvas);
        if (AttachGraphic != null && AttachGraphic.Canvas is { } drawnIn)
            return PlaceOf(drawnIn);
        if (AttachRenderer != null)
            return (AttachRenderer.SortLayer, AttachRenderer.SortOrder);
        if (RootLayerName != "")
            return (RootLayerName, RootOrder);
        if (!IsAutoFindCanvas || GetAbove<Canvas>(includeSelf: false) is not { } above)
            return null;
        AttachCanvas = above;
        return PlaceOf(above);
    }

    void RefreshIn(ApplyMode moment)
    {
        if ((Mode & moment) == 0)
            return;
        if (!DelayRefresh)
        {
            Refresh();
            return;
        }
        StopAllRoutines(); // waking, starting and being switched on make one refresh
        StartRoutine(DoDelayRefresh());
    }

    IEnumerator DoDelayRefresh()
    {
        yield return Wait.EndOfFrame;
        Refresh();
    }
}
