/*
 * Fills a row with the player's number of first places as its single figure.
 */
namespace Mirevo.Client.Social;

/// <summary>First places.</summary>
public class UIRankingMvpRowItem : RankRow
{
    protected override void ShowFigures(RankData row, PlayerInfo player) => textMmr.Content = ((long)row.MvpCnt).ToCachedString();
}
