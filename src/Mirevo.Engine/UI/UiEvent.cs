namespace Mirevo.Engine;

/// <summary>Something that a control tells its listeners.</summary>
public sealed class UiEvent : UiEventBase<Action>
{
    /// <summary>Calls all who listened when the call began, those of the template first. A failing listener stops nobody else.</summary>
    public void Invoke()
    {
        foreach (var call in Calls) call.Run(null);
        foreach (var listener in Listeners)
        {
            try { listener(); }
            catch (Exception exception) { Log.Exception(exception, Told(listener)); }
        }
    }
}

/// <inheritdoc cref="UiEvent"/>
public sealed class UiEvent<T> : UiEventBase<Action<T>>
{
    /// <inheritdoc cref="UiEvent.Invoke"/>
    public void Invoke(T value)
    {
        if (Calls.Length > 0)
        {
            object? boxed = value;
            foreach (var call in Calls) call.Run(boxed);
        }
        foreach (var listener in Listeners)
        {
            try { listener(value); }
            catch (Exception exception) { Log.Exception(exception, Told(listener)); }
        }
    }
}
