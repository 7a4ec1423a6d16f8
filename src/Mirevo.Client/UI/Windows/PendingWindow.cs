namespace Mirevo.Client.UI;

/// <summary>The message shown instead of a window that isn't built yet.</summary>
public static class PendingWindow
{
    public static void Tell() => UIPopupTips.Show(Localization.GetText("Common_NotYet"));
}
