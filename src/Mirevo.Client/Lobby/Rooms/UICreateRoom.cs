namespace Mirevo.Client.Lobby;

/// <summary>The player's room.</summary>
[Pending]
public class UICreateRoom : PendingMenu<UICreateRoom>;
