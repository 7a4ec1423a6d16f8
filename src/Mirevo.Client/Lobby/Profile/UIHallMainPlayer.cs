namespace Mirevo.Client.Lobby;

/// <summary>A player's profile.</summary>
[Pending]
public class UIHallMainPlayer : PendingMenu<UIHallMainPlayer>;
