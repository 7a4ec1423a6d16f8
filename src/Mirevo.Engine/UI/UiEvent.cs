namespace Mirevo.Engine;

/// <summary>An event of a control. Its template can store calls too: they come before the listeners that code adds.</summary>
[Authored]
public sealed class UiEvent : Signal
{
    [Authored] AuthoredCall[] _calls = [];

    public override void Invoke()
    {
        foreach (var call in _calls)
            call.Run(null);
        base.Invoke();
    }
}

/// <inheritdoc cref="UiEvent"/>
[Authored]
public sealed class UiEvent<T> : Signal<T>
{
    [Authored] AuthoredCall[] _calls = [];

    public override void Invoke(T value)
    {
        if (_calls.Length > 0)
        {
            object? boxed = value;
            foreach (var call in _calls)
                call.Run(boxed);
        }
        base.Invoke(value);
    }
}
