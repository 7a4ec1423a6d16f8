namespace Mirevo.Client.Lobby;

/// <summary>The result of a match.</summary>
[Pending]
public class PvpCombatSettlement
{
    /// <summary>Of the player whose result it is.</summary>
    public CampData? MainPlayCampData;
}
