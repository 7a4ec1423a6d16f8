/*
 * Invokes the button's click from the update loop once the real time reaches _next. Pressing sets
 * that time, and double.MaxValue means that no click is due.
 */
namespace Mirevo.Client.UI;

/// <summary>Clicks its button again and again while it is held.</summary>
public class LongPressButton : Component, IPointerDown, IPointerUp
{
    const float TimeBetweenClicks = .05f;

    /// <summary>Seconds until it begins.</summary>
    public float timeLongPress = .4f;

    double _next = double.MaxValue;

    void IPointerDown.OnPointerDown(PointerEvent pointer) => _next = Time.Real + timeLongPress;

    void IPointerUp.OnPointerUp(PointerEvent pointer) => _next = double.MaxValue;

    protected override void HookUpdate()
    {
        if (Time.Real < _next)
            return;
        // Counted from now, so a long frame gives one click, not several to catch up.
        _next = Time.Real + TimeBetweenClicks;
        Get<Button>()?.OnClick.Invoke();
    }

    protected override void HookDisable() => _next = double.MaxValue;
}
