/*
 * Fills a row with the player's tier and the points beyond that tier's Score.
 */
namespace Mirevo.Client.Social;

/// <summary>Tier, and points in it.</summary>
public class UIRankingMMRRowItem : RankRow
{
    protected override void ShowFigures(RankData row, PlayerInfo player)
    {
        ShowCup(row);
        // MMR 3100 with a Score of 3000 shows 100; without a tier, the whole 3100.
        textMmr.Content = ((long)row.MMR - (row.CupData?.Score ?? 0)).ToCachedString();
    }
}
