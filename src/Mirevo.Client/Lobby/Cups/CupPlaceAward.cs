namespace Mirevo.Client.Lobby;

/// <summary>
/// What the player's place would win now: in a cup of a month that of all points, in others that in the running round.
/// Who hasn't signed up for them sees what the winner gets.
/// </summary>
public class CupPlaceAward : UILink
{
    public Text CurScoreRankText, CurRankText, NothingText;
    public Node RankAwardRect, RuleBtn;

    readonly List<UIGoodsItem> _cells = [];
    TournamentPackInfo? _cup;

    static bool IsOfMonth(TournamentPackInfo cup) => cup.TournamentType == TOURNAMENT_TOURNAMENT_TYPE.Month;

    /// <summary>Whether places win anything.</summary>
    public static bool IsIn(TournamentPackInfo cup) => RangesOf(cup) != null;

    public void Show(TournamentPackInfo cup)
    {
        _cup = cup;
        var round = cup.StatusInfo.CurRoundInfo ?? LastRoundOf(cup);
        var rank = IsOfMonth(cup) ? (uint)TournamentMgr.Instance.SelfTournamentRank
            : !cup.StatusInfo.IsEnroll ? 1
            : round == null ? 0 : cup.StatusInfo.TryGetRoundSelfRank(round.Id, cup.StatusInfo.GroupIdx);
        CurScoreRankText.Content =
            IsOfMonth(cup) ? Localization.GetText("Tournament_Championship_RankReward_Rank_TipsTitle") : round?.Name ?? "";
        CurRankText.Content = rank == 0 ? "-" : Utility.ToCachedString(rank);
        var hasMissed = !IsOfMonth(cup) && cup.StatusInfo.HasMissedMatch;
        List<GoodsData> goods = hasMissed ? [] : [.. AwardsFor(cup, round, rank)
            .Select(static award => GoodsData.Create(award.Id, award.Count)).OfType<GoodsData>()];
        _cells.ShowFor(goods, RankAwardRect);
        NothingText.Node.SetActive(goods.Count == 0 && !hasMissed);
        RuleBtn.SetActive(IsOfMonth(cup) && UIScoreAwardRulePopup.HasPoints(cup));
    }

    public void OnClickRuleBtn()
    {
        if (_cup is { } cup)
            UIScoreAwardRulePopup.Open(cup);
    }

    /// <summary>The prizes for all places.</summary>
    public void OnClickAwardInfoBtn()
    {
        if (_cup is not { } cup || RangesOf(cup) is not { } row)
            return;
        var decidesPlaces = IsOfMonth(cup) || cup.StatusInfo.CurRoundInfo == LastRoundOf(cup);
        UITournamentRankAwardPopup.OpenUI(row.RangeAwards, IsOfMonth(cup) || cup.StatusInfo is { IsEnroll: true, CurRoundInfo: not null }
            ? Localization.GetText($"Tournament_Championship_Reward_Content_{(decidesPlaces ? 2 : 1)}") : "");
    }

    static TournamentAwardsData? RangesOf(TournamentPackInfo cup) =>
        TournamentUtility.GetTournamentRankAwardsByType(cup, TOURNAMENTAWARDTYPE.TournamentawardRankRange);

    static TournamentRoundPackInfo? LastRoundOf(TournamentPackInfo cup) =>
        cup.GetRoundPackInfoById((cup.StatusInfo.EnrollClass ?? cup.FirstClass)?.GetLastRoundId() ?? 0);

    /// <summary>A round from which others go on pays only those who don't.</summary>
    static IEnumerable<Award> AwardsFor(TournamentPackInfo cup, TournamentRoundPackInfo? round, uint rank)
    {
        List<TournamentAwardsData> rows =
            [.. IsOfMonth(cup) ? TournamentUtility.GetProgressTournamentAwards(cup) : TournamentUtility.GetRoundAwards(round)];
        return rows.Find(static row => row.TournamentAwardType == TOURNAMENTAWARDTYPE.TournamentawardRankRange) is { } ranges
            ? TournamentUtility.AwardsFor(ranges, rank)
            : rows.Find(static row => row.TournamentAwardType == TOURNAMENTAWARDTYPE.TournamentawardOut)?.FixedAwards ?? [];
    }
}
