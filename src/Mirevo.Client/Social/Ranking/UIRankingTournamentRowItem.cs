namespace Mirevo.Client.Social;

/// <summary>Tier, and points of tournaments.</summary>
public class UIRankingTournamentRowItem : RankRow
{
    /// <summary>Only in a group that has yet to play.</summary>
    [Optional] public Node? picUp;

    protected override string NotRanked => "Ranking_Championship_TipsContent";

    protected override void ShowFigures(RankData row, PlayerInfo player)
    {
        ShowCup(row);
        textMmr.Content = ((long)row.TournamentPoint).ToCachedString();
        picUp?.SetActive(row.IsRising);
    }
}
