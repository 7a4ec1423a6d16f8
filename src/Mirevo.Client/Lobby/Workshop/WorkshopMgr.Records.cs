namespace Mirevo.Client.Lobby;

/// <summary>What is known about maps. Records are returned at once, perhaps still empty, and filled when the catalogue answers.</summary>
public partial class WorkshopMgr
{
    /// <param name="isAutoUpdate">Also ask the catalogue.</param>
    /// <returns>Null for map 0.</returns>
    [Pending]
    public WorkshopMapBaseData? GetLocalWorkshopMapBaseDataById(int mapId, bool isAutoUpdate) => null;

    /// <inheritdoc cref="GetLocalWorkshopMapBaseDataById"/>
    [Pending]
    public WorkshopMapDetailData? GetLocalWorkshopMapDetailInfoById(int mapId, bool isAutoUpdate) => null;

    [Pending]
    public List<WorkshopMapBaseData?> GetLocalMapDatasByIds(IEnumerable<int> ids) => [.. ids.Select(id => GetLocalWorkshopMapBaseDataById(id, true))];

    /// <param name="retCallback">Called if the catalogue knows at least one of them.</param>
    [Pending]
    public void GetWorkshopMapBaseDataByIds(Action<List<WorkshopMapBaseData>>? retCallback, params int[] mapIds) { }

    [Pending]
    public void GetWorkshopMapDetailInfoById(int mapId, Action<WorkshopMapDetailData>? retCallback) { }

    /// <summary>Calls back with every record that has changed.</summary>
    [Pending]
    public void RegisterMapBaseDataChangeCallback(Action<WorkshopMapBaseData> callback) { }

    [Pending]
    public void UnRegisterMapBaseDataChangeCallback(Action<WorkshopMapBaseData> callback) { }

    /// <inheritdoc cref="RegisterMapBaseDataChangeCallback"/>
    [Pending]
    public void RegisterMapDetailDataChangeCallback(Action<WorkshopMapDetailData> callback) { }

    [Pending]
    public void UnRegisterMapDetailDataChangeCallback(Action<WorkshopMapDetailData> callback) { }

    [Pending]
    public void GetWorkshopMainDatas(int mapNum, Action<int[]>? retCallbck) { }

    [Pending]
    public void QueryWorkshopLibraryData(int page, int size, SortWayType sortType, string keyword, string playerId, Action<WorkshopPageInfo>? retCallbck, params int[] tagIds) { }

    [Pending]
    public void GetWorkshopLibraryFilterTagDatas(Action<List<WorkshopLibraryFilterTagData>>? retCallbck) { }

    [Pending]
    public void GetMapContent(string url, Action<string>? callBack) { }

    [Pending]
    public void Report(int id, int type, string selfPlayerId, string typeName, string content, Action<bool>? retCallback) { }

    [Pending]
    public void SetWorkshopDebugLogSwitch(bool isOpen) { }
}
