namespace Mirevo.Client.Lobby;

/// <summary>The player's favourites, shortcuts and votes, which the lobby server keeps.</summary>
public partial class WorkshopMgr
{
    /// <summary>How the server says that there are too many favourites.</summary>
    const string TooMany = "no more empty favourite slot";

    readonly List<int> _collectMapsList = [], _speedyMapsList = [];
    readonly List<ScoredMap> _scoredMapList = [];
    int _friendsOf;

    public void GetCollectDatas(Action<List<WorkshopMapBaseData?>> retCallbck) => retCallbck(GetLocalMapDatasByIds(_collectMapsList));

    public void GetSpeedyDatas(Action<List<WorkshopMapBaseData?>> retCallbck) => retCallbck(GetLocalMapDatasByIds(_speedyMapsList));

    public int GetCollectMapsLength() => _collectMapsList.Count;

    public List<int> GetSpeedList() => _speedyMapsList;

    public bool IsCollect(int mapId) => _collectMapsList.Contains(mapId);

    /// <summary>The player's vote; null if there is none.</summary>
    public ScoredMap? IsScored(int mapId) => _scoredMapList.Find(vote => vote.MapID == mapId);

    /// <summary>A new favourite is a shortcut, too.</summary>
    public void ReqMapCollect(int mapId, bool isFavourite)
    {
        Hall.Ask(new CSReqFavouriteWorkshopMap { MapID = (uint)mapId, IsFavourite = isFavourite }, (CSRspFavouriteWorkshopMap answer) =>
        {
            if (!answer.Success)
                return;
            _collectMapsList.Remove(mapId);
            _speedyMapsList.Remove(mapId);
            if (isFavourite)
            {
                _collectMapsList.Add(mapId);
                _speedyMapsList.Add(mapId);
            }
            UpdataCollectList.Invoke();
        }, refused: static reply =>
        {
            if (reply.ErrMsg.Contains(TooMany, StringComparison.Ordinal))
                UIPopupTips.ShowLocalized("Workshop_Collection_WindowContent_2");
        });
    }

    public void ReqScoredMap(int mapId, bool isLike) =>
        Hall.Ask(new CSReqScoreWorkshopMap { MapID = (uint)mapId, IsLike = isLike }, () =>
        {
            if (IsScored(mapId) is not { } vote)
                _scoredMapList.Add(vote = new ScoredMap { MapID = (uint)mapId });
            vote.IsLike = isLike;
            UpdataScoredList.Invoke(mapId);
        });

    /// <summary>Asks which friends have played a map; see <see cref="UpdataFriendList"/>. Only the last question is answered.</summary>
    public void ReqFriend(int mapId)
    {
        _friendsOf = mapId;
        Hall.Ask(new CSReqMapsVisitedByFriends { MapIDs = { (uint)mapId } }, (CSRspMapsVisitedByFriends answer) =>
        {
            if (_friendsOf == mapId && answer.Maps.TryGetValue((uint)mapId, out var visits))
                UpdataFriendList.Invoke(visits.Players);
        }, quiet: true);
    }

    /// <summary>Adds or removes shortcuts.</summary>
    public void ReqMapSpeedy(List<int> maps, ShortcutMapsOP type)
    {
        if (type is not (ShortcutMapsOP.MoveIn or ShortcutMapsOP.MoveOut) || maps.Count == 0)
            return;
        Hall.Ask(new CSReqShortcutMapsOP { OP = type, MapIDs = { maps.Select(static map => (uint)map) } }, (CSRspShortcutMapsOP answer) =>
        {
            if (!answer.Success)
                return;
            _speedyMapsList.RemoveAll(maps.Contains);
            if (type == ShortcutMapsOP.MoveIn)
                _speedyMapsList.AddRange(maps);
            UpdataCollectList.Invoke();
        });
    }

    void TakeLists(CSRspLogin rsp)
    {
        ClearData();
        _collectMapsList.AddRange(rsp.FavouriteWSMaps.Where(IsMap).Select(map => (int)map));
        _speedyMapsList.AddRange(rsp.ShortcutWSMaps.Where(IsMap).Select(map => (int)map));
        _scoredMapList.AddRange(rsp.ScoredWSMaps);

        static bool IsMap(uint id) => id <= int.MaxValue;
    }

    void ClearData()
    {
        _collectMapsList.Clear();
        _speedyMapsList.Clear();
        _scoredMapList.Clear();
    }
}
