namespace Mirevo.Client.UI;

/// <summary>A page or dialog with its title, its tabs and its most important lines at the top. Toasts keep away from there.</summary>
public class FullPage : Component
{
    /// <summary>The first one appears, or the last one goes.</summary>
    public static readonly Signal Changed = new();

    static int _shown;

    public static bool IsShown => _shown > 0;

    protected override void HookEnable() => Count(1);

    protected override void HookDisable() => Count(-1);

    static void Count(int more)
    {
        var wasShown = IsShown;
        _shown += more;
        if (IsShown != wasShown)
            Changed.Invoke();
    }
}
