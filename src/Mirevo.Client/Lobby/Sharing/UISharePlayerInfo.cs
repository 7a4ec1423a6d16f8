/*
 * Fills the player's card and offers the places it can be shared to. InitUI passes the callback on
 * to platformOpt, and UIHallShare begins its capture when that is called. It also uses ShowOpt to
 * move the choices out of the picture and back.
 */
namespace Mirevo.Client.Lobby;

/// <summary>The player's own card with the avatar, and the places it can be shared to.</summary>
public class UISharePlayerInfo : SharedBy
{
    public GoodsShow Show;
    public Image imgDan;
    public Text txtDan, txtDanScore, txtWinCnt, txtTotal;
    public TabMoveAnim OptMove;
    public UISharePlatformOpt platformOpt;

    public void InitUI(Action<PlatformType> stateCallback)
    {
        InitPlayerData();
        platformOpt.InitUI(ShareMgr.Instance.GetSharePlatforms(eShareType.PlayerInfo), stateCallback);
    }

    public void ShowOpt(bool bShow) => OptMove.Show(bShow);

    public override void InitPlayerData()
    {
        base.InitPlayerData();
        var player = SelfPlayerInfo.PlayerInfo;
        (txtWinCnt.Content, txtTotal.Content) = ($"{player.MvpCnt:N0}", $"{player.CompetitionCnt:N0}");
        if (player.ChessPlayer is { } avatar)
            Show.ShowAvatar(avatar);
        // The tier comes last, since a score without one ends the method here.
        if (CupDataMgr.Instance.GetCupDataByScore(player.SeasonMaxMMR) is not { } cup)
            return;
        imgDan.SetSpriteDynamic(cup.Icon);
        txtDan.Content = Localization.GetCfgText(cup.Name);
        // Points above the start of the tier: 1250 in a tier from 1200 shows 50. Taking the
        // smaller of the two keeps the unsigned difference from wrapping below zero.
        txtDanScore.Content = $"{player.SeasonMaxMMR - Math.Min(player.SeasonMaxMMR, cup.Score)}";
    }
}
