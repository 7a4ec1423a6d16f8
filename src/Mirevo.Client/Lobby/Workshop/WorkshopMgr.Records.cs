namespace Mirevo.Client.Lobby;

/// <summary>What is known about maps. Records are returned at once, perhaps still empty, and filled when the catalogue answers.</summary>
public partial class WorkshopMgr
{
    const float TimerInterval = 1, PauseBetweenBatches = 5;
    const int BatchSize = 10;

    /// <summary>Milliseconds in which a map is asked for only once.</summary>
    const float AskInterval = 10_000;

    readonly Dictionary<int, WorkshopMapBaseData> _allMapBaseInfoDict = [];
    readonly Dictionary<int, WorkshopMapDetailData> _allMapDetailInfoDict = [];
    /// <summary>Maps to ask for, the next ones first.</summary>
    readonly List<int> _awaitUpdateBaseData = [];
    public readonly Signal<WorkshopMapBaseData> BaseDataChanged = new();
    public readonly Signal<WorkshopMapDetailData> DetailDataChanged = new();

    /// <summary>Null while nobody is logged in, and where the server has no catalogue.</summary>
    IWorkshopModel? _modelHandeler;
    double _lastGetTime;

    /// <param name="isAutoUpdate">Also ask the catalogue.</param>
    /// <returns>Null for map 0.</returns>
    public WorkshopMapBaseData? GetLocalWorkshopMapBaseDataById(int mapId, bool isAutoUpdate)
    {
        if (mapId == 0)
            return null;
        if (isAutoUpdate && Util.OperateCD.IsOperate($"WorkshopBaseReqTime{mapId}", AskInterval) && !_awaitUpdateBaseData.Contains(mapId))
            _awaitUpdateBaseData.Add(mapId);
        return BaseOf(mapId);
    }

    /// <inheritdoc cref="GetLocalWorkshopMapBaseDataById"/>
    public WorkshopMapDetailData GetLocalWorkshopMapDetailInfoById(int mapId, bool isAutoUpdate)
    {
        if (isAutoUpdate)
            GetWorkshopMapDetailInfoById(mapId, null);
        return DetailOf(mapId);
    }

    public List<WorkshopMapBaseData?> GetLocalMapDatasByIds(IEnumerable<int> ids) =>
        [.. ids.Select(id => GetLocalWorkshopMapBaseDataById(id, true))];

    /// <param name="retCallback">Called if the catalogue knows at least one of them.</param>
    public void GetWorkshopMapBaseDataByIds(Action<List<WorkshopMapBaseData>>? retCallback, params int[] mapIds) =>
        _modelHandeler?.GetWorkshopBaseData(mapIds, infos =>
        {
            if (infos.Length == 0)
                return;
            var maps = infos.Select(_UpdateBaseData).ToList();
            retCallback?.Invoke(maps);
            OnCommonBaseDataChangeCallback.Invoke();
        });

    public void GetWorkshopMapDetailInfoById(int mapId, Action<WorkshopMapDetailData>? retCallback) =>
        _modelHandeler?.GetWorkshopDetailData(mapId, info =>
        {
            var map = _UpdateDetailData(info); // also for those who only wait for the signal
            retCallback?.Invoke(map);
        });

    /// <summary>Calls back with every record that has changed.</summary>
    public void RegisterMapBaseDataChangeCallback(Action<WorkshopMapBaseData> callback) => BaseDataChanged.Add(callback);

    public void UnRegisterMapBaseDataChangeCallback(Action<WorkshopMapBaseData> callback) => BaseDataChanged.Remove(callback);

    /// <inheritdoc cref="RegisterMapBaseDataChangeCallback"/>
    public void RegisterMapDetailDataChangeCallback(Action<WorkshopMapDetailData> callback) => DetailDataChanged.Add(callback);

    public void UnRegisterMapDetailDataChangeCallback(Action<WorkshopMapDetailData> callback) => DetailDataChanged.Remove(callback);

    /// <param name="failed">The catalogue can't be reached, or there is none.</param>
    public void GetWorkshopMainDatas(int mapNum, Action<int[]>? retCallbck, Action? failed = null)
    {
        if (_modelHandeler is not { } catalogue)
            failed?.Invoke();
        else
            catalogue.GetWorkshopMainData(mapNum, ids =>
            {
                GetLocalMapDatasByIds(ids);
                retCallbck?.Invoke(ids);
            }, failed);
    }

    /// <inheritdoc cref="GetWorkshopMainDatas"/>
    public void QueryWorkshopLibraryData(int page, int size, SortWayType sortType, string keyword, string playerId,
        Action<WorkshopPageInfo>? retCallbck, Action? failed = null, params int[] tagIds)
    {
        if (_modelHandeler is not { } catalogue)
            failed?.Invoke();
        else
            catalogue.QueryWorkshopLibraryData(page, size, sortType, keyword, playerId, tagIds, found => retCallbck?.Invoke(found), failed);
    }

    public void GetWorkshopLibraryFilterTagDatas(Action<List<WorkshopLibraryFilterTagData>>? retCallbck) =>
        _modelHandeler?.GetLibraryFilterTagDatas(tags => retCallbck?.Invoke(tags));

    public void GetMapContent(string url, Action<string>? callBack) => _modelHandeler?.GetContent(url, text => callBack?.Invoke(text));

    public void Report(int id, int type, string selfPlayerId, string typeName, string content, Action<bool>? retCallback)
    {
        if (_modelHandeler is { } catalogue)
            catalogue.ReportMap(id, selfPlayerId, typeName, type, content, isTaken => retCallback?.Invoke(isTaken));
        else
            retCallback?.Invoke(false);
    }

    public void SetWorkshopDebugLogSwitch(bool isOpen)
    {
        if (_modelHandeler is WorkshopBackendDataHandler service)
            service.IsShowWorkshopLog = isOpen;
    }

    /// <summary>Asks for the maps that wait. Those that the catalogue doesn't answer are asked for again, after all others.</summary>
    void _OnUpdate()
    {
        if (_awaitUpdateBaseData.Count == 0 || Time.Real - _lastGetTime <= PauseBetweenBatches)
            return;
        _lastGetTime = Time.Real;
        int[] batch = [.. _awaitUpdateBaseData.Take(BatchSize)];
        _awaitUpdateBaseData.RemoveRange(0, batch.Length);
        _awaitUpdateBaseData.AddRange(batch);
        GetWorkshopMapBaseDataByIds(maps => _awaitUpdateBaseData.RemoveAll(id => maps.Exists(map => map.Id == id)), batch);
    }

    WorkshopMapBaseData BaseOf(int mapId)
    {
        if (!_allMapBaseInfoDict.TryGetValue(mapId, out var map))
            _allMapBaseInfoDict.Add(mapId, map = new WorkshopMapBaseData { Id = mapId });
        return map;
    }

    WorkshopMapDetailData DetailOf(int mapId)
    {
        if (!_allMapDetailInfoDict.TryGetValue(mapId, out var map))
            _allMapDetailInfoDict.Add(mapId, map = new WorkshopMapDetailData { Id = mapId, BaseData = BaseOf(mapId) });
        return map;
    }

    /// <summary>Answers can overtake each other; an older version changes nothing.</summary>
    WorkshopMapBaseData _UpdateBaseData(WorkshopMapBaseInfo info)
    {
        var map = BaseOf(info.Id);
        if (map.Version > WorkshopUtility.ParseVersion(info))
            return map;
        WorkshopUtility.ConvertBaseInfoToBaseData(info, map);
        BaseDataChanged.Invoke(map);
        return map;
    }

    /// <inheritdoc cref="_UpdateBaseData"/>
    WorkshopMapDetailData _UpdateDetailData(WorkshopMapDetailInfo info)
    {
        var map = DetailOf(info.Id);
        if (map.BaseData.Version <= WorkshopUtility.ParseVersion(info))
        {
            WorkshopUtility.ConvertWorkshopMapDetailInfo(info, map);
            ReadText(map.IntroContentStrUrl, text => map.LocalizationIntroContentStr = text);
            ReadText(map.UpdateLogStrUrl, text => map.LocalizationUpdateLogStr = text);
        }
        DetailDataChanged.Invoke(map);
        return map;

        void ReadText(string url, Action<string> keep)
        {
            if (url != "")
                GetMapContent(url, text =>
                {
                    keep(text);
                    DetailDataChanged.Invoke(map);
                });
        }
    }

    /// <summary>Names and texts are in the old language. Windows that still show the old records ask for new ones.</summary>
    void _OnChangelanguage(string language)
    {
        _allMapBaseInfoDict.Clear();
        _allMapDetailInfoDict.Clear();
    }
}
