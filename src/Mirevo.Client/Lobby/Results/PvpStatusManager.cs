namespace Mirevo.Client.Lobby;

/// <summary>How matches end, and the way back into one that was interrupted.</summary>
[AutoCreateSingleton]
public class PvpStatusManager : Singleton<PvpStatusManager>
{
    [Pending]
    public void CheckPvpReconnect() { }
}
