namespace Mirevo.Client.Social;

/// <summary>A place on a board. Names and figures are always those that are known now.</summary>
/// <param name="Number">What the server has ranked by; 0 among friends, who are compared by what is known of them.</param>
public sealed record RankData(RANKTYPE RankType, PVPMODE Mode, string UserId, uint Number = 0)
{
    const int PointsShift = 16;

    /// <summary>From 1; below for who isn't on the board.</summary>
    public int Rank { get; init; } = -1;

    /// <summary>Would reach the next round of a cup.</summary>
    public bool IsRising { get; init; }

    /// <summary>Null for computer players.</summary>
    public PlayerInfo? PlayerData => PlayerInfoManager.Instance.GetPlayerInfo(UserId);

    public uint MMR => RankType switch
    {
        RANKTYPE.MmrTeamBattle or RANKTYPE.MvpTeamBattle or RANKTYPE.MvpTeamBattleRank => Or(PlayerData?.TMMR),
        RANKTYPE.BattleStar or RANKTYPE.PlayerLevel or RANKTYPE.Tournament => PlayerData?.MMR ?? 0,
        _ => Or(PlayerData?.MMR),
    };

    public CupData? CupData => CupDataMgr.Instance.GetCupDataByScore(MMR);

    /// <summary>First places in the mode and the running season.</summary>
    public uint MvpCnt => SelfPlayerInfo.IsSelf(UserId)
        ? PlayerData!.GetRankSeasonDataByTypeByID(PlayerData.season.CurRankSeason, Mode, creatSeasonData: false)?.MvpCount ?? 0
        : Or(PlayerData?.MvpInfos.TryGetValue((uint)Mode, out var count) == true ? count : 0);

    public uint Level => Or(PlayerData?.Level);

    /// <summary>The server puts something else into the lower half.</summary>
    public uint TournamentPoint => Number != 0 ? Number >> PointsShift
        : SelfPlayerInfo.IsSelf(UserId) ? TournamentMgr.Instance.GetGlobalPoint() : PlayerData?.TournamenPoint ?? 0;

    /// <summary>What friends are compared by.</summary>
    public uint Score => RankType switch
    {
        RANKTYPE.Mmr or RANKTYPE.MmrTeamBattle => MMR,
        RANKTYPE.PlayerLevel => Level,
        RANKTYPE.Tournament => TournamentPoint,
        RANKTYPE.BattleStar => PlayerData?.PassportStar ?? 0,
        _ => MvpCnt,
    };

    uint Or(uint? known) => Number != 0 ? Number : known ?? 0;
}
