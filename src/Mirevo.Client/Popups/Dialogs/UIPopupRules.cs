namespace Mirevo.Client.Popups;

/// <summary>A title and lines of text to read and close.</summary>
public static class UIPopupRules
{
    [Pending]
    public static void Show(string title, bool needHideCloseBtn = false, Action? OnCloseCallback = null, params string[] tips) =>
        Log.Info($"{title}: {string.Join(' ', tips)}");

    [Pending]
    public static void DestroyInstance() { }
}
