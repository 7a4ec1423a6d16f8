namespace Mirevo.Client.UI;

/// <summary>Detects swipes on a scroll view that returns to its centre after each touch.</summary>
public class UIScrollSlider : Component
{
    static readonly Vector2 _middle = new(.5f);

    /// <summary>Minimum length of a swipe relative to the list. With .5 the list has to be pulled beyond its end.</summary>
    public float sensitivity = 1;

    ScrollView? _scroll_View;
    Action<SliderDir>? _callback;

    /// <summary>True until the current touch has become a swipe.</summary>
    bool _isRun;

    public void Install(Action<SliderDir> callback, float sensitivity)
    {
        this.sensitivity = sensitivity;
        _callback += callback;
    }

    public void UnInstall(Action<SliderDir> callback) => _callback -= callback;

    protected override void HookStart()
    {
        _scroll_View = Get<ScrollView>();
        if (_scroll_View != null)
            When(_scroll_View.OnChanged, OnValueChanged);
        OnRelease();
        When(InputListenerManager.Instance.TouchUpEvents, OnRelease);
    }

    protected override void HookDestroy() => _callback = null;

    void OnRelease()
    {
        if (_scroll_View != null)
            _scroll_View.NormalizedPosition = _middle;
        _isRun = true;
    }

    void OnValueChanged(Vector2 place)
    {
        var way = place.X - _middle.X;
        if (!_isRun || MathF.Abs(way) <= sensitivity)
            return;
        _isRun = false;
        _callback?.Invoke(way > 0 ? SliderDir.Left : SliderDir.Right);
    }
}
