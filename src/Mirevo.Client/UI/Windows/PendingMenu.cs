namespace Mirevo.Client.UI;

/// <summary>Base of windows that aren't built yet. Opening one shows a message instead.</summary>
public abstract class PendingMenu<T> : UIMenu<T>, IScreen<T> where T : PendingMenu<T>
{
    public static void OpenUI(object? arg = null) => PendingWindow.Tell();

    public static void ShowUI(object? arg = null) => PendingWindow.Tell();
}
