namespace Mirevo.Client.Popups;

/// <summary>Base of windows that are not built yet. They never live; who asks for one is told so.</summary>
[Pending]
public abstract class PendingMenu<T> : UIMenu<T> where T : PendingMenu<T>
{
    public static void OpenUI(object? arg = null) => PendingWindow.Tell();

    public static void ShowUI(object? arg = null) => PendingWindow.Tell();
}
