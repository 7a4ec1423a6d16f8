namespace Mirevo.Client.Lobby;

/// <summary>Leads a new player into the first match.</summary>
[Pending]
[Until(Stay.Screen)]
public class UIGuidFirstMatch : PendingMenu<UIGuidFirstMatch>
{
    public static void SetFirstMatchGuidVisible(bool visible) { }
}
