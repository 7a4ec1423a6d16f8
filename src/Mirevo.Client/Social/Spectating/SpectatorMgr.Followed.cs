namespace Mirevo.Client.Social;

/// <summary>What the players are playing whom the local one follows, and how many watch.</summary>
public partial class SpectatorMgr
{
    /// <summary>Seconds for which a match is taken as known.</summary>
    const int FollowUpdateInterval = 60;

    /// <summary>Most ids in a request.</summary>
    const int OneUpdateCnt = 20;

    /// <summary>Milliseconds between two requests for matches, and for the numbers of watchers.</summary>
    const float FollowInterval = 300, CountInterval = 60_000;
    const string FollowKey = "__Follow_Spectator_Req__", CountKey = "__Update_Spectator__";

    public readonly Signal FollowDataChangeDlg = new();

    /// <summary>By the id of the player.</summary>
    readonly Dictionary<string, SpectatorData> _followDatas = [];

    /// <summary>When a player's match was last asked for, in seconds of real time.</summary>
    readonly Dictionary<string, double> _followReqTimes = [];

    /// <summary>A match may be in several lists.</summary>
    IEnumerable<SpectatorData> Listed =>
        _followDatas.Values.Concat(_wonderfulDatas.Values.SelectMany(static list => list.Datas)).Concat(TournamentList.Datas);

    /// <param name="mode"><see cref="AllFollowedModes"/> for all.</param>
    public List<SpectatorData> GetFollowDatas(int mode, int dan)
    {
        CalculateCup(dan, false, out var minCup, out var maxCup);
        var found = _followDatas.Values.Where(match => IsRunning(match)
            && (mode == AllFollowedModes || mode == (int)match.BaseData.Mode)
            && match.BaseData.PlayerInfo.Cup >= minCup && match.BaseData.PlayerInfo.Cup <= maxCup).ToList();
        found.Sort(SpectatorData.Compare);
        return found;
    }

    /// <summary>Null if the player is in no match that can be watched.</summary>
    public SpectatorData? GetFollowSpectatorDataByUserId(string userId) => _followDatas.GetValueOrDefault(userId);

    /// <summary>Everybody is asked for again.</summary>
    public void ClearUnfollowDatas() => ForgetFollowed();

    /// <summary>The match of somebody whom the player still follows.</summary>
    static bool IsRunning(SpectatorData match) => match is { IsValid: true, BaseData.PlayerInfo.Id: var id } && IsPlaying(id)
        && FriendsDataMgr.Instance.CheckFriendStatuByIdByType(id, FRIENDTYPE.Follow);

    static bool IsPlaying(string id) => PlayerInfoManager.Instance.GetPlayerInfo(id) is { Status: PLAYERSTATUS.Pvp };

    void UpdateFollowDatas()
    {
        if (DropFollowed(static match => !IsRunning(match)))
            FollowDataChangeDlg.Invoke();
        if (!FriendsDataMgr.Instance.DicPlayerIds.TryGetValue(FRIENDTYPE.Follow, out var followed)
            || !Util.OperateCD.IsOperate(FollowKey, FollowInterval))
            return;
        CSReqGetRecommendPvp? request = null;
        foreach (var id in followed)
        {
            var wait = _followDatas.ContainsKey(id) ? FollowUpdateInterval : GlobalConfig.Instance.SpectatorFollowItvl;
            if (!IsPlaying(id) || _followReqTimes.TryGetValue(id, out var asked) && Time.Real - asked < wait
                || request is { Ids.Count: OneUpdateCnt })
                continue;
            _followReqTimes[id] = Time.Real;
            (request ??= new CSReqGetRecommendPvp { Type = OBSERVELISTTYPE.ObserveFollow }).Ids.Add(id);
        }
        if (request != null)
            Hall.Ask<CSRspGetRecommendPvp>(request, TakeFollowed, quiet: true);
    }

    void TakeFollowed(CSRspGetRecommendPvp answer)
    {
        foreach (var match in answer.Recommends)
        {
            if (match.PlayerInfo is not { } player)
                continue;
            var data = new SpectatorData(match, SpectatorData.Follow);
            if (match.PvpId == 0)
                _followDatas.Remove(player.Id);
            else if (data.CheckCanSpectator) // who forbids it later stays in the list: the server says why it refuses
                _followDatas[player.Id] = data;
        }
        FollowDataChangeDlg.Invoke();
    }

    void CheckSpectatorData()
    {
        if (_followDatas.Count + _wonderfulDatas.Count + TournamentList.Datas.Count == 0
            || !Util.OperateCD.IsOperate(CountKey, CountInterval))
            return;
        ulong[] old = [.. Listed.Where(match => match.IsNeedUpdate).OrderBy(match => match.LastUpdateTime)
            .Select(match => match.BaseData.PvpId).Distinct().Take(OneUpdateCnt)];
        if (old.Length > 0)
            Hall.Ask<CSRspGetObserveInfo>(new CSReqGetObserveInfo { PvpIds = { old } }, TakeCounts, quiet: true);
    }

    void TakeCounts(CSRspGetObserveInfo answer)
    {
        foreach (var count in answer.Info)
        {
            if (count.Result == RESULT.PvpNotExist)
            {
                RemoveSpectatorData(count.PvpId, "");
                continue;
            }
            foreach (var match in Listed)
                if (match.BaseData.PvpId == count.PvpId)
                    (match.BaseData.ObserveCount, match.LastUpdateTime) = (count.ObserveCount, Time.Real);
        }
    }

    bool DropFollowed(Predicate<SpectatorData> isGone)
    {
        var count = _followDatas.Count;
        foreach (var (id, match) in _followDatas)
            if (isGone(match))
                _followDatas.Remove(id);
        return _followDatas.Count < count;
    }

    void ForgetFollowed()
    {
        _followDatas.Clear();
        _followReqTimes.Clear();
    }
}
