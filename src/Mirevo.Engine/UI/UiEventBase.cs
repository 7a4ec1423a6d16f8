namespace Mirevo.Engine;

/// <summary>The two kinds of listeners of a control: calls stored in its template, and those that code adds.</summary>
[Authored]
public abstract class UiEventBase<TListener> where TListener : Delegate
{
    [Authored] AuthoredCall[] calls = [];
    TListener[] listeners = []; // replaced, never changed: whoever walks it sees it as it was

    private protected AuthoredCall[] Calls => calls;
    private protected TListener[] Listeners => listeners;

    /// <summary>Whoever is added twice is called twice.</summary>
    public void Add(TListener listener) => listeners = [.. listeners, listener];

    /// <summary>Removes every listener with the same target and method.</summary>
    public void Remove(TListener listener) => listeners = Array.FindAll(listeners, other => !other.Equals(listener));

    /// <summary>Removes what code has added; the template's own calls stay.</summary>
    public void RemoveAll() => listeners = [];

    private protected static string Told(Delegate listener) => $"listener {listener.Method.DeclaringType?.Name}.{listener.Method.Name}";
}
