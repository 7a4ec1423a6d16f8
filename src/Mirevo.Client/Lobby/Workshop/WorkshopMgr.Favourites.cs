namespace Mirevo.Client.Lobby;

/// <summary>The player's favourites, shortcuts and votes, which the lobby server keeps.</summary>
public partial class WorkshopMgr
{
    [Pending]
    public void GetCollectDatas(Action<List<WorkshopMapBaseData?>> retCallbck) { }

    [Pending]
    public void GetSpeedyDatas(Action<List<WorkshopMapBaseData?>> retCallbck) { }

    [Pending]
    public int GetCollectMapsLength() => 0;

    [Pending]
    public List<int> GetSpeedList() => [];

    [Pending]
    public bool IsCollect(int mapId) => false;

    /// <summary>The player's vote; null if there is none.</summary>
    [Pending]
    public ScoredMap? IsScored(int mapId) => null;

    [Pending]
    public void ReqMapCollect(int mapId, bool isFavourite) { }

    [Pending]
    public void ReqScoredMap(int mapId, bool isLike) { }

    /// <summary>Asks which friends have played a map; see <see cref="UpdataFriendList"/>.</summary>
    [Pending]
    public void ReqFriend(int mapId) { }

    /// <summary>Adds or removes shortcuts.</summary>
    [Pending]
    public void ReqMapSpeedy(List<int> maps, ShortcutMapsOP type) { }
}
