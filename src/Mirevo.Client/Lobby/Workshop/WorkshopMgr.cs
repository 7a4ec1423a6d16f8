namespace Mirevo.Client.Lobby;

/// <summary>Maps made by players.</summary>
[AutoCreateSingleton]
public class WorkshopMgr : Singleton<WorkshopMgr>, IPlayerData
{
    [Order(-1)]
    void IPlayerData.Login(CSRspLogin reply) => InitByLogin(reply);

    [Order(6)]
    void IPlayerData.Logout() => DoLogout();

    [Pending]
    public void InitByLogin(CSRspLogin rsp) { }

    [Pending]
    public void DoLogout() { }

    [Pending]
    public WorkshopMapBaseData? GetLocalWorkshopMapBaseDataById(int mapId, bool isAutoUpdate) => null;

    /// <summary>Raised when requested map information has arrived.</summary>
    [Pending]
    public Action? OnCommonBaseDataChangeCallback;

    /// <summary>The map that the start button starts; 0 for none.</summary>
    [Pending]
    public int CurMapId => 0;
    [Pending]
    public int CurSubMapId => 0;

    [Pending]
    public void StartWorkshopMatch(int mapId, int subMapId) => PendingWindow.Tell();
}
