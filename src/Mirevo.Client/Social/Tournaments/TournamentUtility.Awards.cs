namespace Mirevo.Client.Social;

/// <summary>What there is to win.</summary>
public static partial class TournamentUtility
{
    /// <summary>Rewards for points, and in monthly cups those for the place in the month.</summary>
    public static IEnumerable<TournamentAwardsData> GetProgressTournamentAwards(TournamentPackInfo info) =>
        GetAwards(info.FirstClass?.ClassData.TournamentClassAwardIds);

    public static IEnumerable<TournamentAwardsData> GetRoundAwards(TournamentRoundPackInfo? round) =>
        GetAwards(round?.RoundData.TournamentRoundAwardIds);

    /// <summary>The prizes for the final places; null for a cup that has none.</summary>
    public static TournamentAwardsData? GetTournamentRankAwardsByType(TournamentPackInfo info, TOURNAMENTAWARDTYPE type) =>
        (info.TournamentType switch
        {
            TOURNAMENT_TOURNAMENT_TYPE.Quarter => GetRoundAwards(info.GetRoundPackInfoById(info.FirstClass?.GetLastRoundId() ?? 0)),
            TOURNAMENT_TOURNAMENT_TYPE.Month => GetProgressTournamentAwards(info),
            _ => [],
        }).FirstOrDefault(row => row.TournamentAwardType == type);

    public static string GetTournamentRankAwardTips(TOURNAMENT_TOURNAMENT_TYPE type) => type switch
    {
        TOURNAMENT_TOURNAMENT_TYPE.Quarter => Localization.GetText("Tournament_SeasonalMatch_WindowTab_Content_1"),
        TOURNAMENT_TOURNAMENT_TYPE.Month => Localization.GetText("Tournament_MonthlyRewards_WindowTab_Content_1"),
        _ => "",
    };

    /// <summary>What a place gives: that of the last range with it.</summary>
    public static IReadOnlyList<Award> AwardsFor(TournamentAwardsData row, uint rank) =>
        row.RangeAwards.LastOrDefault(range => range.Min <= rank && rank <= range.Max)?.Awards ?? [];

    /// <param name="ids">Those without a row are left out.</param>
    public static IEnumerable<TournamentAwardsData> GetAwards(IEnumerable<uint>? ids)
    {
        foreach (var id in ids ?? [])
            if (CfgDataMgr.Instance.TryGetTournamentAwardsData(id, out var row))
                yield return row;
    }
}
