namespace Mirevo.Client.Popups;

/// <summary>Tells a player what an offence has cost.</summary>
[Pending]
public class UIPopupPunishment : PendingMenu<UIPopupPunishment>
{
    /// <summary>Opens only when there is something to show.</summary>
    [Pending]
    public static void OpenUI2(object? arg = null) { }
}
