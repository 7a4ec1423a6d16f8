namespace Mirevo.Client.UI;

/// <summary>The key or gesture that closes the top window.</summary>
[AutoCreateSingleton]
public class BackKey : ComponentSingleton<BackKey>
{
    /// <summary>The key was pressed and no window wants it.</summary>
    public readonly Signal Unused = new();

    readonly NewestFirst _pressed;

    public BackKey() => _pressed = new NewestFirst(Unused);

    /// <summary>Only the newest listener hears it, or the top popup if that one lies beneath it.</summary>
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
                (InPopupAbove(newest) ?? newest)();
            }
            else
                otherwise.Invoke();
        }

        /// <summary>A page that returns under a popup begins to listen after it.</summary>
        Action? InPopupAbove(Action listener) =>
            UIPopupManager.HasInstance && UIPopupManager.Instance.PopupList is [.., Component popup]
            && listener.Target is Component control && OrderOf(control) < OrderOf(popup)
                ? Array.FindLast(Listeners, other => other.Target is Component own && own.Node.IsSelfOrBelow(popup.Node)) : null;

        static int OrderOf(Component control) => control.Node.GetAbove<Canvas>()?.SortOrder ?? 0;
    }
}
