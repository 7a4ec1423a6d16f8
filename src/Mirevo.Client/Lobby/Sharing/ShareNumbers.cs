namespace Mirevo.Client.Lobby;

/// <summary>What the player has reached in all ranked seasons, and a remark about it.</summary>
public class ShareNumbers : UILink
{
    public Text txtWinCnt, txtTop3, txtTotal, Content;

    public void Show()
    {
        var player = SelfPlayerInfo.PlayerInfo;
        var seasons = player.seasonInfo.Values.SelectMany(static season => season.Modes.Values).ToList();
        txtWinCnt.Content = $"{seasons.Sum(static record => record.MvpCount):N0}";
        txtTop3.Content = $"{seasons.Sum(static record => record.Top3Count):N0}";
        txtTotal.Content = $"{player.CompetitionCnt:N0}";
        Content.Content = ShareWords.Line("Share_personalInfo_tips_", "Share_personalInfo_num");
    }
}
