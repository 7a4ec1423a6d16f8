namespace Mirevo.Client.Social;

/// <summary>The level, which everybody has beside the name on other boards.</summary>
public class UIRankingLevelRowItem : RankRow
{
    protected override void ShowFigures(RankData row, PlayerInfo player)
    {
        textLv.Node.SetActive(false);
        textMmr.Content = ((long)row.Level).ToCachedString();
    }
}
