namespace Mirevo.Client.Lobby;

/// <summary>Shows how a match changed the player's rank.</summary>
[Pending]
[Until(Stay.Screen)]
public class UIHallSettlement : PendingMenu<UIHallSettlement>;
