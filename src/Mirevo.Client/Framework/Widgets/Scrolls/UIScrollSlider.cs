namespace Mirevo.Client.Framework;

/// <summary>Hears swipes over a scroll view that goes back to its middle after each touch.</summary>
public class UIScrollSlider : Component
{
    static readonly Vector2 middle = new(.5f);

    /// <summary>Share of the list from its middle that makes a swipe; with .5 the list is pulled beyond an end.</summary>
    public float sensitivity = 1;

    ScrollView? _scroll_View;
    Action<SliderDir>? _callback;

    /// <summary>This touch has not swiped yet.</summary>
    bool isRun;

    public void Install(Action<SliderDir> callback, float sensitivity)
    {
        this.sensitivity = sensitivity;
        _callback += callback;
    }

    public void UnInstall(Action<SliderDir> callback) => _callback -= callback;

    protected override void HookStart()
    {
        _scroll_View = Get<ScrollView>();
        _scroll_View?.OnChanged.Add(OnValueChanged);
        OnRelease();
        InputListenerManager.Instance.TouchUpEvents.Add(OnRelease);
    }

    protected override void HookDestroy()
    {
        _scroll_View?.OnChanged.Remove(OnValueChanged);
        if (InputListenerManager.HasInstance)
            InputListenerManager.Instance.TouchUpEvents.Remove(OnRelease);
        _callback = null;
    }

    void OnRelease()
    {
        if (_scroll_View != null)
            _scroll_View.NormalizedPosition = middle;
        isRun = true;
    }

    void OnValueChanged(Vector2 place)
    {
        var way = place.X - middle.X;
        if (!isRun || MathF.Abs(way) <= sensitivity)
            return;
        isRun = false;
        _callback?.Invoke(way > 0 ? SliderDir.Left : SliderDir.Right);
    }
}
