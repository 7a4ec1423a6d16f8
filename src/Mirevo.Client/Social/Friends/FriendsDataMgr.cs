namespace Mirevo.Client.Social;

/// <summary>Whom the player follows and blocks, and who follows the player. Players who follow each other are friends.</summary>
public partial class FriendsDataMgr : Singleton<FriendsDataMgr>, IPlayerData
{
    /// <summary>Raised when the lists of followed or blocked players have changed.</summary>
    public readonly Signal OnFriendDataChange = new();

    /// <summary>Number of followers. More than are listed until all pages have come.</summary>
    public uint fansCount;

    /// <summary>Ids of players by their relation, the oldest relation first.</summary>
    public readonly Dictionary<FRIENDTYPE, List<string>> DicPlayerIds = [];

    /// <summary>Followers and friends that the player hasn't looked at.</summary>
    readonly HashSet<string> _fansNewIds = [], _eachFollowNewIds = [];

    /// <summary>The last page has brought nobody new, whatever the server's count says.</summary>
    bool _hasAllFans;
    bool _isLoadingFans;

    public uint BlacklistCapacity => Limits?.BlacklistMaxNum ?? 0;

    public int BlackListCount => DicPlayerIds.GetValueOrDefault(FRIENDTYPE.Blacklist)?.Count ?? 0;

    static CommonInfo? Limits => CfgDataMgr.Instance.CommonCfgInfo;

    public override void Initialize() => Hear(HallConnector.Instance.Network);

    [Order(-3)]
    void IPlayerData.Logout() => Clear();

    public void Clear()
    {
        fansCount = 0;
        DicPlayerIds.Clear();
        _fansNewIds.Clear();
        _eachFollowNewIds.Clear();
    }

    public bool CheckFriendStatuByIdByType(string userId, FRIENDTYPE type) =>
        DicPlayerIds.TryGetValue(type, out var ids) && ids.Contains(userId);

    /// <summary>Friends on the player's messenger count as friends, too.</summary>
    public bool CheckFriendStatuByIdWithHalvexByType(string id, FRIENDTYPE tp) =>
        tp == FRIENDTYPE.FollowEachOther && CheckFriendStatuByIdByType(id, FRIENDTYPE.ThirdParty) || CheckFriendStatuByIdByType(id, tp);

    public bool IsPlayerInBlacklist(string userId) => CheckFriendStatuByIdByType(userId, FRIENDTYPE.Blacklist);

    /// <returns>A copy.</returns>
    public List<string> GetFriendIdsByType(FRIENDTYPE type) => DicPlayerIds.TryGetValue(type, out var ids) ? [.. ids] : [];

    /// <summary>Those who can play come first, offline players last.</summary>
    public List<string> GetSortedFriendIdsByType(FRIENDTYPE type) =>
    [
        .. GetFriendIdsByType(type).Select(id => PlayerInfoManager.Instance.GetPlayerInfo(id, true)).OfType<PlayerInfo>()
            .OrderByDescending(player => player.StatusSortValue).Select(player => player.UserId),
    ];

    /// <param name="allCount">Total number, including those who are offline.</param>
    public int GetFriendsOnlineCnt(FRIENDTYPE type, out int allCount)
    {
        var (ids, online) = (DicPlayerIds.GetValueOrDefault(type), 0);
        allCount = ids?.Count ?? 0;
        for (var i = 0; i < allCount; i++)
            if (PlayerInfoManager.Instance.GetPlayerInfo(ids![i], true) is { } player)
            {
                player.CheckUpdateStatus(true);
                if (player.Status != PLAYERSTATUS.Offline)
                    online++;
            }
        return online;
    }

    public bool CheckNewIdByType(string id, FRIENDTYPE type) => NewOf(type)?.Contains(id) == true;

    public bool CheckHasNewId(FRIENDTYPE type) => NewOf(type) is { Count: > 0 };

    /// <summary>The player has seen the new followers.</summary>
    public void ClearNewTabByType(FRIENDTYPE type)
    {
        if (type == FRIENDTYPE.Fans)
            _fansNewIds.Clear();
    }

    /// <summary>Remembers whom the player meets in the running match.</summary>
    public void Meet(IReadOnlyCollection<string> players)
    {
        DicPlayerIds.GetValueOrDefault(FRIENDTYPE.Competitor)?.RemoveAll(id => !players.Contains(id));
        foreach (var id in players)
            if (id != "" && Add(FRIENDTYPE.Competitor, id))
            {
                PlayerInfoManager.Instance.ReqPlayerBaseInfo(id);
                PlayerInfoManager.Instance.ReqPlayerStatusInfo(id);
            }
    }

    HashSet<string>? NewOf(FRIENDTYPE type) => type switch
    {
        FRIENDTYPE.Fans => _fansNewIds,
        FRIENDTYPE.FollowEachOther => _eachFollowNewIds,
        _ => null,
    };

    /// <returns>Whether the player wasn't there yet.</returns>
    bool Add(FRIENDTYPE type, string id)
    {
        if (CheckFriendStatuByIdByType(id, type))
            return false;
        if (!DicPlayerIds.TryGetValue(type, out var ids))
            DicPlayerIds[type] = ids = [];
        ids.Add(id);
        RenewCounts(type, id);
        return true;
    }

    void Remove(FRIENDTYPE type, string id)
    {
        if (DicPlayerIds.GetValueOrDefault(type)?.Remove(id) == true)
            RenewCounts(type, id);
    }

    /// <summary>Profiles count followers and followed.</summary>
    static void RenewCounts(FRIENDTYPE type, string id)
    {
        if (type is FRIENDTYPE.Follow or FRIENDTYPE.Fans)
            PlayerInfoManager.ForgetDetail(id);
    }

    static bool IsRobot(string id) => id.StartsWith("RB", StringComparison.Ordinal) || id.StartsWith("AI", StringComparison.Ordinal);
}
