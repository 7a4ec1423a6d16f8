namespace Mirevo.Engine;

/// <summary>Shows which part of something long is seen, and moves it.</summary>
public class Scrollbar : Selectable, IBeginDrag, IDrag
{
    [Authored] float value, size = .2f;
    [Authored] BarDirection direction;
    [Authored, Optional] RectNode? handle;
    [Authored] UiEvent<float> onChanged = new();

    float grip;

    /// <summary>0 to 1.</summary>
    public float Value { get => value; set => SetValue(value); }

    /// <summary>Share of the track that the handle covers: its anchors span it.</summary>
    public float Size
    {
        get => size;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (size == value)
                return;
            size = value;
            ShowValue();
        }
    }

    public BarDirection Direction
    {
        get => direction;
        set
        {
            direction = value;
            ShowValue();
        }
    }

    public RectNode? Handle
    {
        get => handle;
        set
        {
            handle = value;
            ShowValue();
        }
    }

    public UiEvent<float> OnChanged { get => onChanged; set => onChanged = value; }

    public void SetValue(float newValue, bool notify = true)
    {
        newValue = Math.Clamp(newValue, 0, 1);
        if (value == newValue)
            return;
        value = newValue;
        ShowValue();
        if (notify)
            onChanged.Invoke(value);
    }

    public void OnBeginDrag(PointerEvent pointer) => grip = ShareAt(pointer.PressPosition) - Start;

    public void OnDrag(PointerEvent pointer)
    {
        if (IsActive && IsInteractable() && size < 1)
            SetValue((ShareAt(pointer.Position) - grip) / (1 - size));
    }

    /// <summary>A press beside the handle jumps there.</summary>
    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (!IsInteractable() || size >= 1)
            return;
        var share = ShareAt(pointer.Position);
        if (share < Start || share > Start + size)
            SetValue((share - size / 2) / (1 - size));
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        ShowValue();
    }

    float Start => value * (1 - size);

    /// <summary>How far along the track a place of the screen lies, from where values begin.</summary>
    float ShareAt(Vector2 point)
    {
        if ((handle?.Parent ?? Node) is not RectNode track || GetAbove<Canvas>() is not { } canvas)
            return 0;
        var axis = direction.Axis();
        var place = track.PointToLocal(canvas.ScreenToWorld(point)).AsVector2() - track.Rect.Min;
        var share = place.Along(axis) / Math.Max(1, track.Size.Along(axis));
        return direction.IsReversed() ? 1 - share : share;
    }

    void ShowValue()
    {
        if (handle is not { IsDestroyed: false })
            return;
        var axis = direction.Axis();
        var from = direction.IsReversed() ? 1 - Start - size : Start;
        (handle.AnchorMin, handle.AnchorMax) = (handle.AnchorMin.With(axis, from), handle.AnchorMax.With(axis, from + size));
    }
}
