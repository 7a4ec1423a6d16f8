namespace Mirevo.Client.App;

/// <summary>Scores and seasons. Solo and team matches are ranked separately.</summary>
public partial class PlayerInfo
{
    public uint MMR;

    /// <summary>Team score.</summary>
    public uint TMMR;

    /// <summary>How often the player was the best of a match, by <see cref="PVPMODE"/>.</summary>
    public IDictionary<uint, uint> MvpInfos = new Dictionary<uint, uint>();
    public IDictionary<uint, CSDTRankSeasonInfo> seasonInfo = new Dictionary<uint, CSDTRankSeasonInfo>();

    /// <summary>Matches outside of seasons.</summary>
    public CSDTRankSeasonData? unSeasonData = new();

    /// <summary>Null until <see cref="season"/> is first read.</summary>
    public CSDTSeason? Season;

    /// <summary>Never null.</summary>
    public CSDTSeason season { get => Season ??= new(); set => Season = value; }

    public bool IsCurrSeason => IsOwn || season.CurRankSeason == SelfPlayerInfo.PlayerInfo.season.CurRankSeason;

    /// <summary>A season is running, for all players.</summary>
    public bool InSeason => SelfPlayerInfo.PlayerInfo.season.CurRankSeason != 0;

    /// <summary>Best scores of the running season.</summary>
    public uint MaxMMR => GetMaxMMRByID(season.CurRankSeason, PVPMODE.MirevoRank) is var best and not 0 ? best : MMR;

    public uint MaxTMMR => GetMaxMMRByID(season.CurRankSeason, PVPMODE.TeamBattleRank) is var best and not 0 ? best : TMMR;

    public uint SeasonMaxMMR => Math.Max(MaxMMR, MaxTMMR);

    public uint CurMaxMMr => Math.Max(MMR, TMMR);

    /// <summary>The best of all seasons.</summary>
    public uint GetOldSeasonMaxMMr =>
        Math.Max(GetOldSeasonMaxMMrByMode(PVPMODE.MirevoRank), GetOldSeasonMaxMMrByMode(PVPMODE.TeamBattleRank));

    public uint OldSeasonMaxMmr => GetOldSeasonMaxMMr;

    public uint oldRankMaxMmr => Math.Max(GetOldSeasonMaxMMrByMode(PVPMODE.MirevoRank), MMR);

    public uint oldTeamRankMaxMmr => Math.Max(GetOldSeasonMaxMMrByMode(PVPMODE.TeamBattleRank), TMMR);

    /// <summary>Tiers of the scores, from 1.</summary>
    public uint Cup => CupOf(MMR);

    public uint TCup => CupOf(TMMR);

    public uint CurMaxCup => CupOf(CurMaxMMr);

    /// <summary>For the local player, only the current season counts.</summary>
    public uint MvpCnt => IsOwn
        ? Sum(GetRankSeasonInfoByID(season.CurRankSeason, false)?.Modes.Values.Select(mode => mode.MvpCount) ?? [])
        : Sum(MvpInfos.Values);

    /// <summary>Best score of the last season played before the current one; 0 for none.</summary>
    public uint GetLastSeasonMMR
    {
        get
        {
            uint last = 0;
            for (uint id = 1; id < CfgDataMgr.Instance.GetSeasonCount && id < season.CurRankSeason; id++)
                last = GetRankSeasonInfoByID(id, false)?.MaxMMR ?? last;
            return last;
        }
    }

    /// <summary>Whether the player has played ranked matches in any season.</summary>
    public bool CheckRankSeasonDatas
    {
        get
        {
            for (uint id = 1; id <= CfgDataMgr.Instance.GetSeasonCount; id++)
                if (GetRankSeasonDataByTypeByID(id, PVPMODE.MirevoRank, false) != null)
                    return true;
            return false;
        }
    }

    public CSDTRankSeasonInfo? GetRankSeasonInfoByID(uint seasonId, bool aotuCreate)
    {
        if (!seasonInfo.TryGetValue(seasonId, out var info) && aotuCreate)
            seasonInfo[seasonId] = info = new CSDTRankSeasonInfo { Id = seasonId };
        return info;
    }

    /// <param name="creatSeasonData">Returns an empty record instead of null, without storing it.</param>
    public CSDTRankSeasonData? GetRankSeasonDataByTypeByID(uint id, PVPMODE type, bool creatSeasonData)
    {
        var modes = GetRankSeasonInfoByID(id, false)?.Modes;
        return modes != null && modes.TryGetValue((uint)type, out var data) ? data : creatSeasonData ? new CSDTRankSeasonData() : null;
    }

    /// <summary>0 for modes without a ranking.</summary>
    public uint GetMaxMMRByID(uint id, PVPMODE mode) => (mode, GetRankSeasonInfoByID(id, false)) switch
    {
        (PVPMODE.MirevoRank, { } info) => info.MaxMMR,
        (PVPMODE.TeamBattleRank, { } info) => info.MaxTMMR,
        _ => 0,
    };

    public uint GetMmrByMode(PVPMODE mode) => mode switch
    {
        PVPMODE.Mirevo or PVPMODE.MirevoRank => MMR,
        PVPMODE.TeamBattle or PVPMODE.TeamBattleRank => TMMR,
        _ => CurMaxMMr,
    };

    public uint GetMMRByPvpMode(PVPMODE mode) => mode == PVPMODE.TeamBattleRank ? TMMR : MMR;

    public uint GetOldSeasonMaxMMrByMode(PVPMODE mode) =>
        seasonInfo.Keys.Aggregate(0u, (best, id) => Math.Max(best, GetMaxMMRByID(id, mode)));

    static uint CupOf(uint score) => CupDataMgr.Instance.GetCupDataByScore(score)?.Cup ?? 1;

    static uint Sum(IEnumerable<uint> counts) => counts.Aggregate(0u, (sum, count) => sum + count);
}
