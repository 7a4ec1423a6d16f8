namespace Mirevo.Client.Battle;

/// <summary>Tells whenever something of a kind happens in the match, or the player does it.</summary>
[Authored]
public abstract class EventListenerBase
{
    Action? _notify;

    /// <summary>Until <see cref="Stop"/>.</summary>
    public void Listen(Action notify)
    {
        Stop();
        _notify = notify;
        OnListen();
    }

    public void Stop()
    {
        if (_notify is null)
            return;
        _notify = null;
        OnStop();
    }

    protected abstract void OnListen();

    /// <summary>What was listened to may be gone.</summary>
    protected abstract void OnStop();

    /// <summary>Tells the log if the window is missing that would know.</summary>
    protected static bool IsFound(bool hasWindow)
    {
        if (!hasWindow)
            DebugLogger.LogError("事件注册失败");
        return hasWindow;
    }

    protected void Notify() => _notify?.Invoke();
}
