namespace Mirevo.Client.UI;

/// <summary>The key or gesture that closes the top window.</summary>
[AutoCreateSingleton]
public class BackKey : ComponentSingleton<BackKey>
{
    /// <summary>The key was pressed and no window wants it.</summary>
    public readonly Signal Unused = new();

    readonly NewestFirst _pressed;

    public BackKey() => _pressed = new NewestFirst(Unused);

    /// <summary>Only the newest listener hears it, which is usually the top window.</summary>
    public static Signal Pressed => Instance._pressed;

    /// <summary>For those who aren't components. Adding twice changes nothing.</summary>
    public static void Add(Action listener)
    {
        if (!Instance._pressed.IsHeardBy(listener))
            Pressed.Add(listener);
    }

    /// <summary>May be called while the game shuts down and nobody listens to the key any more.</summary>
    public static void Remove(Action listener)
    {
        if (HasInstance)
            Pressed.Remove(listener);
    }

    protected override void HookLateUpdate()
    {
        if (Input.BackPressed)
            _pressed.Invoke();
    }

    sealed class NewestFirst(Signal otherwise) : Signal
    {
        const string Sound = "Sound/UI:commonbtn";

        public override void Invoke()
        {
            if (Listeners is [.., var newest])
            {
                AudioManager.PlayEffect(Sound);
                newest();
            }
            else
                otherwise.Invoke();
        }
    }
}
