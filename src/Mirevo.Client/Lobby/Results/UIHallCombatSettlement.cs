namespace Mirevo.Client.Lobby;

/// <summary>The result of a match.</summary>
[Pending]
public class UIHallCombatSettlement : PendingMenu<UIHallCombatSettlement>;
