namespace Mirevo.Client.Lobby;

public partial class UIHallPlayerDetails
{
    [Authored] Image _curRankImg, _curTeamRankImg, _historyMaxRankImg, _historyMaxTeamRankImg;
    [Authored]
        Text _textModeBattleCup, _textModeBattleMMR, _textTwoBattleCup, _textTwoBattleMMR, _historyMaxRankTxt, _historyMaxTeamRankTxt;

    public static void ShowTiers() => UIHallCupInfo.OpneUI();

    void InitCup(PlayerInfo player)
    {
        ShowCup(player, player.MMR, _curRankImg, _textModeBattleCup, _textModeBattleMMR);
        ShowCup(player, player.TMMR, _curTeamRankImg, _textTwoBattleCup, _textTwoBattleMMR);
        ShowBest(player.oldRankMaxMmr, _historyMaxRankImg, _historyMaxRankTxt);
        ShowBest(player.oldTeamRankMaxMmr, _historyMaxTeamRankImg, _historyMaxTeamRankTxt);
    }

    /// <summary>Who hasn't played this season has no rank in it.</summary>
    static void ShowCup(PlayerInfo player, uint points, Image picture, Text name, Text progress)
    {
        var (cups, isPlaying) = (CupDataMgr.Instance, player.IsCurrSeason);
        if (cups.GetCupDataByScore(isPlaying ? points : 0) is not { } cup)
            return;
        picture.SetSpriteDynamic(cup.Icon);
        name.Content = isPlaying ? Localization.GetCfgText(cup.Name) : Localization.GetText("SeasonPlay_36");
        progress.Node.SetActive(isPlaying);
        var (reached, next) = (points - cup.Score, cups.GetCupDataByCupID(cup.Cup + 1)!);
        progress.Content = next.Cup == cup.Cup
            ? $"{reached}" : Localization.GetText("MainPlayer_MMRAndScore", reached, next.Score - cup.Score);
    }

    static void ShowBest(uint points, Image picture, Text name)
    {
        if (CupDataMgr.Instance.GetCupDataByScore(points) is not { } cup)
            return;
        picture.SetSpriteDynamic(cup.Icon);
        name.Content = Localization.GetCfgText(cup.Name);
    }
}
