namespace Mirevo.Client.Lobby;

/// <summary>Something to win in a cup.</summary>
/// <param name="Label">For which place, or how many points.</param>
/// <param name="Collect">Null if there is nothing to collect now.</param>
record CupAward(string Label, IReadOnlyList<Award> Awards, Action? Collect = null, bool IsCollected = false)
{
    public static IEnumerable<CupAward> Of(TournamentPackInfo cup)
    {
        if (cup.ClassDataDict.Values.FirstOrDefault() is not { } division)
            return [];
        var rounds = division.ClassData.TournamentRoundIds.Select(cup.GetRoundPackInfoById).OfType<TournamentRoundPackInfo>().Reverse();
        return TournamentUtility.GetAwards(division.ClassData.TournamentClassAwardIds).SelectMany(row => Of(cup, row))
            .Concat(
                rounds.SelectMany(
                    round => TournamentUtility.GetAwards(round.RoundData.TournamentRoundAwardIds).SelectMany(row => Of(cup, row, round))));
    }

    /// <summary>That the player has collected; null in a cup that doesn't count them.</summary>
    public static uint? PointsOf(TournamentPackInfo cup) =>
        ProgressOf(cup) is { } row ? cup.StatusInfo.Points.GetValueOrDefault(row.TournamentPointId) : null;

    /// <summary>What a match gives, from the first place to the last.</summary>
    public static IEnumerable<uint> PointsByPlace(TournamentPackInfo cup) =>
        TournamentUtility.GetAwards(cup.GamesDataDict.Values.FirstOrDefault()?.GamesData.TournamentGameAwardIds ?? [])
            .SelectMany(row => row.RangeAwards)
            .Where(range => range.Awards.Count > 0).Select(range => range.Awards[0].Count);

    static TournamentAwardsData? ProgressOf(TournamentPackInfo cup) => cup.ClassDataDict.Values
        .SelectMany(division => TournamentUtility.GetAwards(division.ClassData.TournamentClassAwardIds))
        .FirstOrDefault(row => row.TournamentAwardType == TOURNAMENTAWARDTYPE.TournamentawardRankProgress);

    static IEnumerable<CupAward> Of(TournamentPackInfo cup, TournamentAwardsData row, TournamentRoundPackInfo? round = null) =>
        row.TournamentAwardType switch
        {
            TOURNAMENTAWARDTYPE.TournamentawardRankProgress => row.RangeAwards.Select(step => StepOf(cup, row, step)),
            TOURNAMENTAWARDTYPE.TournamentawardOut => [new(Localization.GetText("Tournament_OutIn", round?.Name), row.FixedAwards)],
            _ => row.RangeAwards.Select(range => new CupAward(PlaceOf(range), range.Awards)),
        };

    static string PlaceOf(RangeAward range) =>
        Localization.GetText("Tournament_Place", range.Min == range.Max ? $"{range.Min}" : $"{range.Min}-{range.Max}");

    static CupAward StepOf(TournamentPackInfo cup, TournamentAwardsData row, RangeAward step)
    {
        var isCollected = cup.StatusInfo.PointAwardProgress.Contains(step.Min);
        var isReached = cup.StatusInfo.Points.GetValueOrDefault(row.TournamentPointId) >= step.Min;
        return new(Localization.GetText("Tournament_Points", step.Min), step.Awards,
            isReached && !isCollected
                ? () => TournamentMgr.Instance.ReqGetTournamentPointAward(cup.TournamentId, row.TournamentAwardId, step.Min) : null,
                isCollected);
    }
}
