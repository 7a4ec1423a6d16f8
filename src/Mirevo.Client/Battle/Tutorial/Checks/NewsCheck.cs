using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Waits until something happens. What happened before doesn't count.</summary>
public abstract class NewsCheck : BaseCheck
{
    bool _isListening;

    protected bool IsTriggered { get; private set; }

    /// <summary>Seconds until the player has seen it.</summary>
    protected virtual float Delay => 0;

    public override void Clear()
    {
        base.Clear();
        StopListening();
    }

    protected abstract void Listen();

    /// <summary>The window that was listened to may be gone.</summary>
    protected abstract void Unlisten();

    protected void Trigger() => IsTriggered = true;

    protected sealed override IEnumerator OnInstall()
    {
        StopListening();
        IsTriggered = false;
        Listen();
        _isListening = true;
        while (!IsTriggered)
            yield return null;
        if (Delay is > 0 and var delay)
            yield return Wait.Seconds(delay);
        StopListening();
    }

    void StopListening()
    {
        if (_isListening)
            Unlisten();
        _isListening = false;
    }
}
