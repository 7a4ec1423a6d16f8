namespace Mirevo.Client.Popups;

/// <summary>What a window that is not built yet says to the player who opens it.</summary>
public static class PendingWindow
{
    [Pending]
    public static void Tell() => UIPopupTips.Show(Localization.GetText("Common_NotYet"));
}
