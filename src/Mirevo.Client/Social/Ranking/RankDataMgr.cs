namespace Mirevo.Client.Social;

/// <summary>Boards of the best. Those of friends are made here; the others come from the server, at most twice a minute.</summary>
public class RankDataMgr : Singleton<RankDataMgr>, IPlayerData
{
    const float RequestInterval = 30_000;

    /// <summary>The server's last answer for each board.</summary>
    readonly Dictionary<(RANKTYPE Type, string Country), CSRspGetNumRank> _boards = [];

    /// <summary>A board has come, or no newer one will.</summary>
    public readonly Signal RankDataUpdateDlg = new();

    /// <summary>The region that the player is compared with.</summary>
    public static string OwnRegion => OrskParam.IsOrskChannel ? $"{SelfPlayerInfo.PlayerInfo.Province}" : SelfPlayerInfo.PlayerInfo.Country;

    void IPlayerData.Logout()
    {
        foreach (var (type, country) in _boards.Keys)
            Util.OperateCD.RemoveOperate(KeyOf(type, country));
        _boards.Clear();
    }

    /// <param name="country">Empty for the whole world.</param>
    public void ReqGetRankData(RANKTYPE type, string country)
    {
        var key = KeyOf(type, country);
        if (!Util.OperateCD.IsOperate(key, RequestInterval))
        {
            RankDataUpdateDlg.Invoke();
            return;
        }
        Hall.Ask(new CSReqGetNumRank { Type = type, Country = country }, (CSRspGetNumRank board) => _boards[(type, country)] = board,
            ended: answer =>
            {
                if (answer?.Rsp.ErrCode != RESULT.Success)
                    Util.OperateCD.RemoveOperate(key); // or the player would wait for nothing
                RankDataUpdateDlg.Invoke();
            }, quiet: true);
    }

    /// <summary>The player's own place in the world; 0 while it isn't known.</summary>
    public int PlaceIn(RANKTYPE type) => (int)BoardOf(type, "").Rank;

    /// <param name="rankData">The player's own place, also if it is not on the board.</param>
    /// <param name="oneRankData">The first one; null for an empty board.</param>
    /// <returns>From the top. Players whose names aren't known yet come later.</returns>
    public List<RankData> GetDataByRankTypeByMode(ERankType scope, RANKTYPE type, PVPMODE mode, out RankData rankData,
        out RankData? oneRankData)
    {
        var board = scope is ERankType.World or ERankType.Loca ? BoardOf(type, scope == ERankType.Loca ? OwnRegion : "") : null;
        var rows = board?.Items.DistinctBy(static item => item.Id).Select(item => new RankData(type, mode, item.Id, item.Number))
            ?? GetFriendsRankList(type, mode, scope == ERankType.Friend ? FRIENDTYPE.Follow : FRIENDTYPE.ThirdParty);
        List<RankData> shown = [.. rows.Where(static row => row.PlayerData is { UserName.Length: > 0 })
            .Select(static (row, index) => row with { Rank = index + 1 })];
        oneRankData = shown.FirstOrDefault();
        rankData = shown.Find(static row => SelfPlayerInfo.IsSelf(row.UserId))
            ?? new RankData(type, mode,
                SelfPlayerInfo.UserId) { Rank = board is { Rank: > 0 } && board.Rank <= board.RankThreshold ? board.Rank : -1 };
        return shown;
    }

    /// <summary>The player and all friends of a kind; nobody if there are none.</summary>
    public List<RankData> GetFriendsRankList(RANKTYPE type, PVPMODE mode, FRIENDTYPE friends)
    {
        var ids = FriendsDataMgr.Instance.GetFriendIdsByType(friends);
        if (type == RANKTYPE.Tournament)
            ids.ForEach(static id => PlayerInfoManager.Instance.GetPlayerInfo(id)?.CheckUpdateTournamentInfo(true));
        if (ids.Count > 0)
            ids.Add(SelfPlayerInfo.UserId);
        return [.. ids.Select(id => new RankData(type, mode, id)).OrderByDescending(static row => row.Score)
            .ThenByDescending(static row => row.MMR)];
    }

    static string KeyOf(RANKTYPE type, string country) => $"{type}{country}";

    CSRspGetNumRank BoardOf(RANKTYPE type, string country) => _boards.GetValueOrDefault((type, country)) ?? new();
}
