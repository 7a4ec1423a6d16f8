namespace Mirevo.Client.Lobby;

/// <summary>The result of a match.</summary>
[Pending]
public class PvpCombatSettlement
{
    /// <summary>Result of the local player.</summary>
    public CampData? MainPlayCampData;
}
