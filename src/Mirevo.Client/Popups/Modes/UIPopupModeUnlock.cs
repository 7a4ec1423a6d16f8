namespace Mirevo.Client.Popups;

/// <summary>Modes that have just been opened to the player.</summary>
[Pending]
public class UIPopupModeUnlock : PendingMenu<UIPopupModeUnlock>
{
    /// <summary>Opens only when there are any.</summary>
    public static void ShowUI() { }
}
