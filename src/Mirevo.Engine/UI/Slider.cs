namespace Mirevo.Engine;

/// <summary>Chooses a number between two others. Locked, it is a progress bar.</summary>
public class Slider : Selectable, IPotentialDrag, IDrag
{
    [Authored] float min, max = 1, value;
    [Authored] bool whole;
    [Authored] BarDirection direction;
    [Authored, Optional] RectNode? fill, handle;
    [Authored] UiEvent<float> onChanged = new();

    public float Min { get => min; set => SetRange(ref min, value); }
    public float Max { get => max; set => SetRange(ref max, value); }

    /// <summary>Whole numbers only.</summary>
    public bool Whole { get => whole; set => SetRange(ref whole, value); }

    public float Value { get => value; set => SetValue(value); }

    /// <summary>0 at <see cref="Min"/>, 1 at <see cref="Max"/>.</summary>
    public float Normalized
    {
        get => max == min ? 0 : Math.Clamp((value - min) / (max - min), 0, 1);
        set => SetValue(float.Lerp(min, max, value));
    }

    public BarDirection Direction { get => direction; set => SetPart(ref direction, value); }

    /// <summary>Grows with the value; its anchors lie on its parent, the track.</summary>
    public RectNode? Fill { get => fill; set => SetPart(ref fill, value); }

    /// <summary>Moves with the value along its parent.</summary>
    public RectNode? Handle { get => handle; set => SetPart(ref handle, value); }

    public UiEvent<float> OnChanged { get => onChanged; set => onChanged = value; }

    public void SetValue(float newValue, bool notify = true)
    {
        newValue = Math.Clamp(whole ? MathF.Round(newValue) : newValue, Math.Min(min, max), Math.Max(min, max));
        if (value == newValue)
            return;
        value = newValue;
        ShowValue();
        if (notify)
            onChanged.Invoke(value);
    }

    /// <summary>A press on the track jumps there.</summary>
    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        MoveTo(pointer);
    }

    public void OnPotentialDrag(PointerEvent pointer) { }

    public virtual void OnDrag(PointerEvent pointer) => MoveTo(pointer);

    protected override void HookEnable()
    {
        base.HookEnable();
        ShowValue();
    }

    void MoveTo(PointerEvent pointer)
    {
        if (!IsActive || !IsInteractable() || GetAbove<Canvas>() is not { } canvas)
            return;
        if ((handle?.Parent ?? fill?.Parent ?? Node) is not RectNode track)
            return;
        var place = track.PointToLocal(canvas.ScreenToWorld(pointer.Position)).AsVector2();
        var axis = direction.Axis();
        var size = track.Size.Along(axis);
        if (size <= 0)
            return;
        var share = (place - track.Rect.Min).Along(axis) / size;
        Normalized = Math.Clamp(direction.IsReversed() ? 1 - share : share, 0, 1);
    }

    void ShowValue()
    {
        var (axis, share) = (direction.Axis(), Normalized);
        var (from, to) = direction.IsReversed() ? (1 - share, 1f) : (0f, share);
        if (fill is { IsDestroyed: false })
        {
            if (fill.Get<Image>() is { Type: ImageType.Filled } image)
                image.FillAmount = share;
            else
                (fill.AnchorMin, fill.AnchorMax) = (fill.AnchorMin.With(axis, from), fill.AnchorMax.With(axis, to));
        }
        if (handle is { IsDestroyed: false })
        {
            var place = direction.IsReversed() ? from : to;
            (handle.AnchorMin, handle.AnchorMax) = (handle.AnchorMin.With(axis, place), handle.AnchorMax.With(axis, place));
        }
    }

    void SetRange<T>(ref T field, T newValue)
    {
        if (EqualityComparer<T>.Default.Equals(field, newValue))
            return;
        field = newValue;
        SetValue(value);
        ShowValue();
    }

    void SetPart<T>(ref T field, T newValue)
    {
        field = newValue;
        ShowValue();
    }
}
