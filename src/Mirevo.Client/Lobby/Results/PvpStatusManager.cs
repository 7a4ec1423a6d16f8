namespace Mirevo.Client.Lobby;

/// <summary>How matches end, and the way back into one that was interrupted.</summary>
[AutoCreateSingleton]
public class PvpStatusManager : Singleton<PvpStatusManager>
{
    [Pending]
    public void CheckPvpReconnect() { }

    [Pending]
    public void ClearPvpStatusData() { }

    /// <summary>The result that the player has not seen yet.</summary>
    [Pending]
    public PvpCombatSettlement? pvpCombatSettlement => null;
}
