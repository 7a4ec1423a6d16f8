namespace Mirevo.Client.UI;

/// <summary>The back key goes to the newest listener, which is usually the top window.</summary>
[AutoCreateSingleton]
public class BackKey : ComponentSingleton<BackKey>
{
    readonly List<Action> _listeners = [];

    /// <summary>The key was pressed and no window wants it.</summary>
    public readonly Signal Unused = new();

    /// <summary>Adding twice changes nothing.</summary>
    public static void Add(Action listener)
    {
        var listeners = Instance._listeners;
        if (!listeners.Contains(listener))
            listeners.Add(listener);
    }

    /// <summary>May be called while the game shuts down and nobody listens to the key any more.</summary>
    public static void Remove(Action listener)
    {
        if (HasInstance)
            Instance._listeners.Remove(listener);
    }

    internal void Press()
    {
        if (_listeners is [.., var latest])
            latest();
        else
            Unused.Invoke();
    }

    protected override void HookLateUpdate()
    {
        if (Input.BackPressed)
            Press();
    }
}
