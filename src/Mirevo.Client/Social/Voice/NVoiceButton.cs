namespace Mirevo.Client.Social;

/// <summary>Tells when its button is pressed and released.</summary>
public class NVoiceButton : Component, IPointerDown, IPointerUp
{
    /// <summary>Seconds after which the button was held, not clicked.</summary>
    public float LongPressThreshold = .3f;

    public readonly Signal<bool> Held = new();

    double _lastDown;

    /// <summary>The last press wasn't a click.</summary>
    public bool IsLongPress => Time.Real - _lastDown > LongPressThreshold;

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        _lastDown = Time.Real;
        Held.Invoke(true);
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer) => Held.Invoke(false);
}
