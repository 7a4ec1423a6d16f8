/*
 * Fills a player's card: the base class does its part first, then level, both tiers and the
 * numbers follow from the player's data.
 */
namespace Mirevo.Client.Lobby;

/// <summary>The card of a player: the best tier so far, the present one and some numbers.</summary>
public class UISharePlayer : SharedBy
{
    public Image MaxDanImg, NowDanImg;
    public Text MaxDanTxt, NowDanTxt, Lv_Txt;
    public ShareNumbers Numbers;

    public override void InitPlayerData()
    {
        base.InitPlayerData();
        var player = SelfPlayerInfo.PlayerInfo;
        Lv_Txt.Content = Localization.GetText("Team_26", player.Level);
        // The present season can be the best one: 1200 before and 1500 now give 1500, and both
        // tiers are then the same.
        ShowTier(Math.Max(player.OldSeasonMaxMmr, player.CurMaxMMr), MaxDanImg, MaxDanTxt);
        ShowTier(player.CurMaxMMr, NowDanImg, NowDanTxt);
        Numbers.Show();
    }

    /// <summary>
    /// A score without a tier leaves picture and name untouched.
    /// </summary>
    static void ShowTier(uint score, Image picture, Text name)
    {
        if (CupDataMgr.Instance.GetCupDataByScore(score) is not { } cup)
            return;
        picture.SetSpriteDynamic(cup.Icon);
        name.Content = Localization.GetCfgText(cup.Name);
    }
}
