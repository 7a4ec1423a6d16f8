/*
 * Shows the tier that belongs to the player's present score. The match only tells the mode, and
 * with it which of the two scores counts, so the score has to be up to date before Fill runs.
 */
namespace Mirevo.Client.Lobby;

/// <summary>A new tier.</summary>
[ResourceConfig("UI/Templates/Hall/Share/UIShareLvUp")]
public class UIShareLvUp : PictureOf<CSNtfPvpStatus>
{
    const uint TiersOfAClass = 3;

    static readonly Color _paleGold = Utility.RGBAToColor(0xEAE1C6FF);

    public Image imgDan, ribbon;
    public Text txtDan, mode;
    public ShareNumbers Numbers;

    /// <param name="match">The one that brought it.</param>
    protected override void Fill(CSNtfPvpStatus match)
    {
        var player = SelfPlayerInfo.PlayerInfo;
        mode.Content = Localization.GetText($"Mode_Type_{(int)match.Mode}");
        Numbers.Show();
        if (CupDataMgr.Instance.GetCupDataByScore(match.Mode == PVPMODE.TeamBattleRank ? player.TMMR : player.MMR) is not { } cup)
            return;
        // Three tiers in a row share a look, and the looks repeat after nine: tiers 1 to 3 give 1,
        // 4 to 6 give 2, 7 to 9 give 0, and 10 gives 1 again.
        var look = (cup.Cup + TiersOfAClass - 1) / TiersOfAClass % 3;
        imgDan.SetSpriteDynamic(cup.Icon);
        ribbon.SetSpriteDynamic($"ribbon{look}");
        if (look == 0)
            txtDan.Get<Gradient>()!.Color2 = _paleGold;
        txtDan.Content = Localization.GetCfgText(cup.Name);
    }
}
