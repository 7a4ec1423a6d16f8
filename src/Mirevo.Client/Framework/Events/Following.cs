namespace Mirevo.Client.Framework;

/// <summary>What somebody listens to, so that it can end all at once.</summary>
public sealed class Following
{
    readonly List<Action> _ends = [];

    /// <summary>Also runs the listener now.</summary>
    public void Follow(Signal signal, Action listener)
    {
        signal.Add(listener);
        _ends.Add(() => signal.Remove(listener));
        listener();
    }

    /// <summary>Runs the listener once now, and at each of the signals.</summary>
    public void Follow(Action listener, params ReadOnlySpan<Signal> signals)
    {
        foreach (var signal in signals)
        {
            signal.Add(listener);
            _ends.Add(() => signal.Remove(listener));
        }
        listener();
    }

    public void Follow<T>(Signal<T> signal, Action<T> listener)
    {
        signal.Add(listener);
        _ends.Add(() => signal.Remove(listener));
    }

    public void End()
    {
        foreach (var end in _ends)
            end();
        _ends.Clear();
    }
}
