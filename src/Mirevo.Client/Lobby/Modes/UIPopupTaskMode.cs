namespace Mirevo.Client.Lobby;

/// <summary>The task of a mode.</summary>
[Pending]
public class UIPopupTaskMode : PendingMenu<UIPopupTaskMode>;
