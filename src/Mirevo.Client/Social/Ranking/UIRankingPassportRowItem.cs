namespace Mirevo.Client.Social;

/// <summary>Level of the pass, and stars in it.</summary>
public class UIRankingPassportRowItem : RankRow
{
    protected override void ShowFigures(RankData row, PlayerInfo player)
    {
        var (level, stars) = BattlePassportMgr.Instance.GetPassportLvByStar(row.Score);
        textDan!.Content = Localization.GetText("Team_26", level);
        textMmr.Content = ((long)stars).ToCachedString();
    }
}
