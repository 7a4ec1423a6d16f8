namespace Mirevo.Engine;

/// <summary>Tells its listeners that something has happened. A listener that fails stops nobody else.</summary>
public abstract class SignalBase<TListener> where TListener : Delegate
{
    TListener[] _listeners = []; // replaced, never changed: whoever walks it sees it as it was

    /// <summary>Somebody listens.</summary>
    public bool IsHeard => _listeners.Length > 0;

    protected TListener[] Listeners => _listeners;

    /// <summary>Whoever is added twice is called twice.</summary>
    public void Add(TListener listener) => _listeners = [.. _listeners, listener];

    /// <returns>What removes it again, for <c>AtEnd</c>.</returns>
    /// <inheritdoc cref="Add"/>
    public Action Begin(TListener listener)
    {
        Add(listener);
        return () => Remove(listener);
    }

    /// <summary>Removes every listener with the same target and method.</summary>
    public void Remove(TListener listener) => _listeners = Array.FindAll(_listeners, other => !other.Equals(listener));

    public bool IsHeardBy(TListener listener) => Listeners.Contains(listener);

    public void RemoveAll() => _listeners = [];

    private protected static void Failed(Delegate listener, Exception exception) =>
        Log.Exception(exception, $"listener {listener.Method.DeclaringType?.Name}.{listener.Method.Name}");
}

/// <inheritdoc/>
public class Signal : SignalBase<Action>
{
    /// <summary>Calls all who listened when the call began.</summary>
    public virtual void Invoke()
    {
        foreach (var listener in Listeners)
        {
            try { listener(); }
            catch (Exception exception) { Failed(listener, exception); }
        }
    }
}

/// <inheritdoc/>
public class Signal<T> : SignalBase<Action<T>>
{
    /// <inheritdoc cref="Signal.Invoke"/>
    public virtual void Invoke(T value)
    {
        foreach (var listener in Listeners)
        {
            try { listener(value); }
            catch (Exception exception) { Failed(listener, exception); }
        }
    }
}

/// <inheritdoc/>
public class Signal<T1, T2> : SignalBase<Action<T1, T2>>
{
    /// <inheritdoc cref="Signal.Invoke"/>
    public void Invoke(T1 first, T2 second)
    {
        foreach (var listener in Listeners)
        {
            try { listener(first, second); }
            catch (Exception exception) { Failed(listener, exception); }
        }
    }
}
