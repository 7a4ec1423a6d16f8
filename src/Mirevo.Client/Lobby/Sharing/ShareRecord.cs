/*
 * Fills a tier, a mode and three numbers from the player's own data; a derived class calls Show
 * with the score that decides the tier.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A large tier, and three numbers about the player.</summary>
public abstract class ShareRecord : UIAttach
{
    public Image imgDan;
    public Text txtDan, txtMode, txtWinCnt, txtTop3, txtTotal, Content;

    protected void Show(uint score, string mode)
    {
        var player = SelfPlayerInfo.PlayerInfo;
        // A score without a tier leaves picture and name as they were, and the rest is still
        // filled.
        if (CupDataMgr.Instance.GetCupDataByScore(score) is { } cup)
        {
            imgDan.SetSpriteDynamic(cup.Icon);
            txtDan.Content = Localization.GetCfgText(cup.Name);
        }
        txtMode.Content = mode;
        var seasons = player.seasonInfo.Values.SelectMany(static season => season.Modes.Values).ToList();
        // The larger of the player's own counter and the sum over the seasons is shown: 40 and 38
        // give 40.
        txtWinCnt.Content = $"{Math.Max(player.MvpCnt, seasons.Sum(static record => record.MvpCount)):N0}";
        txtTop3.Content = $"{seasons.Sum(static record => record.Top3Count):N0}";
        txtTotal.Content = $"{player.CompetitionCnt:N0}";
        Content.Content = ShareWords.Line("Share_personalInfo_tips_", "Share_personalInfo_num");
    }
}
