namespace Mirevo.Client.Social;

/// <summary>Level of the pass, and stars in it.</summary>
public class UIRankingPassportRowItem : RankRow
{
    protected override void ShowFigures(RankData row, PlayerInfo player)
    {
        textDan!.Content = Localization.GetText("Team_26", player.PassportLv);
        textMmr.Content = ((long)player.PassportStar).ToCachedString();
    }
}
