namespace Mirevo.Client.Lobby;

/// <summary>How a match ended for a player.</summary>
[Pending]
public class PvpCombatSettlement;
