using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Waits until something happens. What happened before doesn't count.</summary>
public abstract class NewsCheck : BaseCheck
{
    Action? _stop;

    protected bool IsTriggered { get; private set; }

    /// <summary>Seconds until the player has seen it.</summary>
    protected virtual float Delay => 0;

    public override void Clear()
    {
        base.Clear();
        StopListening();
    }

    /// <returns>What ends it.</returns>
    protected abstract Action Listen();

    protected void Trigger() => IsTriggered = true;

    protected sealed override IEnumerator OnInstall()
    {
        StopListening();
        IsTriggered = false;
        _stop = Listen();
        while (!IsTriggered)
            yield return null;
        if (Delay is > 0 and var delay)
            yield return Wait.Seconds(delay);
        StopListening();
    }

    void StopListening()
    {
        _stop?.Invoke();
        _stop = null;
    }
}
