namespace Mirevo.Client.Lobby;

/// <summary>Maps made by players.</summary>
[AutoCreateSingleton]
public class WorkshopMgr : Singleton<WorkshopMgr>
{
    [Pending]
    public void InitByLogin(CSRspLogin rsp) { }

    [Pending]
    public void DoLogout() { }

    [Pending]
    public WorkshopMapBaseData? GetLocalWorkshopMapBaseDataById(int mapId, bool isAutoUpdate) => null;
}
