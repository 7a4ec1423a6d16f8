namespace Mirevo.Client.Lobby;

/// <summary>How a match changed the player's rank.</summary>
[Pending]
public class UIHallSettlement : PendingMenu<UIHallSettlement>;
