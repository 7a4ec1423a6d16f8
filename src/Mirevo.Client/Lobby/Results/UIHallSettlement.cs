namespace Mirevo.Client.Lobby;

/// <summary>Shows how a match changed the player's rank.</summary>
[Pending]
public class UIHallSettlement : PendingMenu<UIHallSettlement>;
