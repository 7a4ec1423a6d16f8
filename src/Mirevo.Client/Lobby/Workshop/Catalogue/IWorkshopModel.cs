namespace Mirevo.Client.Lobby;

/// <summary>The catalogue of players' maps. Callbacks only hear of success, except where they say otherwise.</summary>
public interface IWorkshopModel
{
    /// <summary>The maps of the first page.</summary>
    void GetWorkshopMainData(int size, Action<int[]> callback, Action? failed = null);

    /// <param name="page">Counts from 1.</param>
    /// <param name="playerId">Only maps of this author; empty for all.</param>
    void QueryWorkshopLibraryData(int page, int size, SortWayType sortWay, string keyword, string playerId, int[] tagIds,
        Action<WorkshopPageInfo> callback, Action? failed = null);

    void GetWorkshopDetailData(int id, Action<WorkshopMapDetailInfo> callback);

    void GetWorkshopBaseData(int[] ids, Action<WorkshopMapBaseInfo[]> callback);

    void GetLibraryFilterTagDatas(Action<List<WorkshopLibraryFilterTagData>> callback);

    /// <summary>Reads one of the texts whose addresses a map has.</summary>
    void GetContent(string reqUrl, Action<string> callback);

    /// <param name="callback">Also called after a failure.</param>
    void ReportMap(int id, string selfPlayerId, string typeName, int type, string content, Action<bool> callback);
}
