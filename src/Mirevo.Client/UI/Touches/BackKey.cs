namespace Mirevo.Client.UI;

/// <summary>The key or gesture that closes the top window.</summary>
[AutoCreateSingleton]
public class BackKey : ComponentSingleton<BackKey>
{
    /// <summary>The key was pressed and no window wants it.</summary>
    public readonly Signal Unused = new();

    readonly NewestFirst _pressed;

    public BackKey() => _pressed = new NewestFirst(Unused);

    /// <summary>Only the newest listener hears it, or the top one if that one lies beneath others.</summary>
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
                (Above(newest) ?? newest)();
            }
            else
                otherwise.Invoke();
        }

        /// <summary>A page that returns under a popup or panel begins to listen after it.</summary>
        Action? Above(Action listener)
        {
            if (listener.Target is not Component control)
                return null;
            var (top, order) = ((Action?)null, OrderOf(control));
            foreach (var other in Listeners)
                if (other.Target is Component own && OrderOf(own) is var its && (its > order || top != null && its == order))
                    (top, order) = (other, its);
            return top;
        }

        static int OrderOf(Component control) => control.Node.GetAbove<Canvas>()?.SortOrder ?? 0;
    }
}
