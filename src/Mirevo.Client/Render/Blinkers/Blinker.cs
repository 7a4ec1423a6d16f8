namespace Mirevo.Client.Render;

/// <summary>Pulses as long as it is on: "look here".</summary>
public abstract class Blinker<T> : Component where T : Blinker<T>, new()
{
    const float UsualInterval = .1f;

    /// <summary>Seconds from calm to bright, and as many back.</summary>
    public float Interval = UsualInterval;

    /// <param name="duration">Seconds until it stops by itself; 0 for never.</param>
    public static void AddBlink(Node node, float interval, float duration)
    {
        var blinker = node.GetOrAdd<T>();
        blinker.Interval = interval;
        if (duration > 0)
            blinker.WaitStop(duration);
    }

    public static void RemoveBlink(Node node) => node.Get<T>()?.Destroy();

    /// <summary>How far into a pulse, 0 to 2.</summary>
    protected float Ratio { get; private set; }

    protected static float Advance(float ratio, float interval) => (ratio + Time.Delta / (interval > 0 ? interval : UsualInterval)) % 2;

    /// <summary>Shows <see cref="Ratio"/>; 0 is calm.</summary>
    protected abstract void Refresh();

    protected override void HookEnable() => Show(0);

    protected override void HookUpdate() => Show(Advance(Ratio, Interval));

    protected override void HookDisable() => Show(0);

    void Show(float ratio)
    {
        Ratio = ratio;
        Refresh();
    }

    void WaitStop(float delay)
    {
        CancelCalls(DoStop);
        CallLater(DoStop, delay);
    }

    void DoStop() => this.Destroy();
}
