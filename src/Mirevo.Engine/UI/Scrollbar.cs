/*
 * Turns pointer positions into a value from 0 to 1 and shows it by writing the anchors of the
 * handle. ShareAt reads a screen position as a share of the track, OnDrag and OnPointerDown turn
 * that into a value, and SetValue clamps it, lets ShowValue place the handle and then tells the
 * listeners. Presses and drags invert what Start computes, so these formulas must change together.
 */
namespace Mirevo.Engine;

/// <summary>Shows which part of something long is seen, and moves it.</summary>
public class Scrollbar : Selectable, IBeginDrag, IDrag
{
    [Authored] float _value, _size = .2f;
    [Authored] BarDirection _direction;
    [Authored, Optional] RectNode? _handle;
    [Authored] UiEvent<float> _onChanged = new();

    /// <summary>
    /// Share of the track from the start of the handle to the press, so that the handle does not
    /// jump under the pointer. With value .5 and size .2, Start is .4: a press at .45 gives a grip
    /// of .05, and a drag to .65 gives (.65 - .05) / .8 = .75.
    /// </summary>
    float _grip;

    /// <summary>0 to 1.</summary>
    public float Value { get => _value; set => SetValue(value); }

    /// <summary>Share of the track that the handle covers: its anchors span it.</summary>
    public float Size
    {
        get => _size;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (_size == value)
                return;
            _size = value;
            ShowValue();
        }
    }

    public BarDirection Direction
    {
        get => _direction;
        set
        {
            _direction = value;
            ShowValue();
        }
    }

    public RectNode? Handle
    {
        get => _handle;
        set
        {
            _handle = value;
            ShowValue();
        }
    }

    public UiEvent<float> OnChanged { get => _onChanged; set => _onChanged = value; }

    public void SetValue(float newValue, bool notify = true)
    {
        newValue = Math.Clamp(newValue, 0, 1);
        if (_value == newValue)
            return;
        _value = newValue;
        ShowValue();
        if (notify)
            _onChanged.Invoke(_value);
    }

    public void OnBeginDrag(PointerEvent pointer) => _grip = ShareAt(pointer.PressPosition) - Start;

    public void OnDrag(PointerEvent pointer)
    {
        // A handle as long as the track has no way to go, and 1 - _size would be a division by
        // zero.
        if (IsActive && IsInteractable() && _size < 1)
            SetValue((ShareAt(pointer.Position) - _grip) / (1 - _size));
    }

    /// <summary>A press beside the handle jumps there.</summary>
    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (!IsInteractable() || _size >= 1)
            return;
        var share = ShareAt(pointer.Position);
        if (share < Start || share > Start + _size)
            SetValue((share - _size / 2) / (1 - _size));
    }

    protected override void HookEnable()
    {
        base.HookEnable();
        ShowValue();
    }

    float Start => _value * (1 - _size);

    /// <summary>How far along the track a place of the screen lies, from where values begin.</summary>
    float ShareAt(Vector2 point)
    {
        if ((_handle?.Parent ?? Node) is not RectNode track || GetAbove<Canvas>() is not { } canvas)
            return 0;
        var axis = _direction.Axis();
        var place = track.PointToLocal(canvas.ScreenToWorld(point)).AsVector2() - track.Rect.Min;
        // The divisor is at least 1, for tracks without length. The share may leave 0 to 1 with
        // the pointer; SetValue clamps later.
        var share = place.Along(axis) / Math.Max(1, track.Size.Along(axis));
        return _direction.IsReversed() ? 1 - share : share;
    }

    void ShowValue()
    {
        if (_handle is not { IsDestroyed: false })
            return;
        var axis = _direction.Axis();
        // Reversed, values begin at the far end: value 0 and size .2 span .8 to 1.
        var from = _direction.IsReversed() ? 1 - Start - _size : Start;
        (_handle.AnchorMin, _handle.AnchorMax) = (_handle.AnchorMin.With(axis, from), _handle.AnchorMax.With(axis, from + _size));
    }
}
