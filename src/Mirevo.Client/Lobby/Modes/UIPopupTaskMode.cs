namespace Mirevo.Client.Lobby;

/// <summary>The task of a mode.</summary>
[Pending]
[Until(Stay.Screen)]
public class UIPopupTaskMode : PendingMenu<UIPopupTaskMode>;
