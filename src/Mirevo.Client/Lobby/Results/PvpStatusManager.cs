namespace Mirevo.Client.Lobby;

/// <summary>Handles the end of matches, and returning to an interrupted one.</summary>
[AutoCreateSingleton]
public class PvpStatusManager : Singleton<PvpStatusManager>, IPlayerData
{
    [Order(-1)]
    void IPlayerData.Logout() => ClearPvpStatusData();

    [Pending]
    public void CheckPvpReconnect() { }

    [Pending]
    public void ClearPvpStatusData() { }

    /// <summary>A result that the player hasn't seen yet.</summary>
    [Pending]
    public PvpCombatSettlement? pvpCombatSettlement => null;
}
