namespace Mirevo.Client.Economy;

/// <summary>Informs the player about a penalty.</summary>
[Pending]
[Until(Stay.Screen)]
public class UIPopupPunishment : PendingMenu<UIPopupPunishment>
{
    /// <summary>Opens only if there is something to show.</summary>
    [Pending]
    public static void OpenUI2(object? arg = null) { }
}
