/*
 * Keeps a number between two limits and shows it through the anchors or fill amount of its parts.
 * A press or drag goes through MoveTo, which finds the share of the track under the pointer and
 * sets Normalized; that becomes a value in SetValue, which rounds, clamps, redraws and then tells
 * the listeners. ShowValue goes the other way, from the value to the share.
 */
namespace Mirevo.Engine;

/// <summary>Chooses a number between two others. Locked, it is a progress bar.</summary>
public class Slider : Selectable, IPotentialDrag, IDrag
{
    [Authored] float _min, _max = 1, _value;
    [Authored] bool _whole;
    [Authored] BarDirection _direction;
    [Authored, Optional] RectNode? _fill, _handle;
    [Authored] UiEvent<float> _onChanged = new();

    public float Min { get => _min; set => SetRange(ref _min, value); }
    public float Max { get => _max; set => SetRange(ref _max, value); }

    /// <summary>Whole numbers only.</summary>
    public bool Whole { get => _whole; set => SetRange(ref _whole, value); }

    public float Value { get => _value; set => SetValue(value); }

    /// <summary>0 at <see cref="Min"/>, 1 at <see cref="Max"/>.</summary>
    public float Normalized
    {
        // Equal limits would divide by zero. Min may be above Max: from 10 to 0, the value 4 gives
        // -6 / -10 = .6.
        get => _max == _min ? 0 : Math.Clamp((_value - _min) / (_max - _min), 0, 1);
        set => SetValue(float.Lerp(_min, _max, value));
    }

    public BarDirection Direction { get => _direction; set => SetPart(ref _direction, value); }

    /// <summary>Grows with the value; its anchors lie on its parent, the track.</summary>
    public RectNode? Fill { get => _fill; set => SetPart(ref _fill, value); }

    /// <summary>Moves with the value along its parent.</summary>
    public RectNode? Handle { get => _handle; set => SetPart(ref _handle, value); }

    public UiEvent<float> OnChanged { get => _onChanged; set => _onChanged = value; }

    public void SetValue(float newValue, bool notify = true)
    {
        // The limits are put in order first, as Math.Clamp throws when the lower one is greater.
        // MathF.Round takes halves to the even number: 2.5 becomes 2, 3.5 becomes 4.
        newValue = Math.Clamp(_whole ? MathF.Round(newValue) : newValue, Math.Min(_min, _max), Math.Max(_min, _max));
        if (_value == newValue)
            return;
        _value = newValue;
        ShowValue();
        if (notify)
            _onChanged.Invoke(_value);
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
        // Measured on the same parent that the anchors refer to, so that the handle lands under
        // the pointer; the handle's parent goes before that of the fill.
        if ((_handle?.Parent ?? _fill?.Parent ?? Node) is not RectNode track)
            return;
        var place = track.PointToLocal(canvas.ScreenToWorld(pointer.Position)).AsVector2();
        var axis = _direction.Axis();
        var size = track.Size.Along(axis);
        if (size <= 0)
            return;
        var share = (place - track.Rect.Min).Along(axis) / size;
        Normalized = Math.Clamp(_direction.IsReversed() ? 1 - share : share, 0, 1);
    }

    void ShowValue()
    {
        var (axis, share) = (_direction.Axis(), Normalized);
        // The filled stretch: a share of .3 spans 0 to .3, or .7 to 1 when reversed.
        var (from, to) = _direction.IsReversed() ? (1 - share, 1f) : (0f, share);
        if (_fill is { IsDestroyed: false })
        {
            // A filled image is cut by its amount, so its anchors stay as they are.
            if (_fill.Get<Image>() is { Type: ImageType.Filled } image)
                image.FillAmount = share;
            else
                (_fill.AnchorMin, _fill.AnchorMax) = (_fill.AnchorMin.With(axis, from), _fill.AnchorMax.With(axis, to));
        }
        if (_handle is { IsDestroyed: false })
        {
            // The handle sits on the moving edge of that stretch, with both anchors at one place
            // along the axis.
            var place = _direction.IsReversed() ? from : to;
            (_handle.AnchorMin, _handle.AnchorMax) = (_handle.AnchorMin.With(axis, place), _handle.AnchorMax.With(axis, place));
        }
    }

    void SetRange<T>(ref T field, T newValue)
    {
        if (EqualityComparer<T>.Default.Equals(field, newValue))
            return;
        field = newValue;
        // Brings the old value inside the new limits and notifies if that changes it.
        SetValue(_value);
        // Needed also when the value stays, since SetValue then returns early although the share
        // is another: 5 of 10 is .5, 5 of 20 is .25.
        ShowValue();
    }

    void SetPart<T>(ref T field, T newValue)
    {
        field = newValue;
        ShowValue();
    }
}
