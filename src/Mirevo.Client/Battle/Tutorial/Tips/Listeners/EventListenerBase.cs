namespace Mirevo.Client.Battle;

/// <summary>Tells whenever something of a kind happens in the match, or the player does it.</summary>
[Authored]
public abstract class EventListenerBase
{
    Action? _notify, _stop;

    /// <summary>Until <see cref="Stop"/>.</summary>
    public void Listen(Action notify)
    {
        Stop();
        _notify = notify;
        _stop = OnListen();
    }

    public void Stop()
    {
        _stop?.Invoke();
        _notify = _stop = null;
    }

    /// <returns>What ends it. Null if there is nothing to listen to.</returns>
    protected abstract Action? OnListen();

    /// <summary>Tells the log if the window is missing that would know.</summary>
    protected static bool IsFound(bool hasWindow)
    {
        if (!hasWindow)
            DebugLogger.LogError("事件注册失败");
        return hasWindow;
    }

    protected void Notify() => _notify?.Invoke();
}
