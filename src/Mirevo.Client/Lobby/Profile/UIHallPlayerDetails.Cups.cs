namespace Mirevo.Client.Lobby;

public partial class UIHallPlayerDetails
{
    [Authored] Image _curRankImg, _curTeamRankImg, _historyMaxRankImg, _historyMaxTeamRankImg;
    [Authored]
        Text _textModeBattleCup, _textModeBattleMMR, _textTwoBattleCup, _textTwoBattleMMR, _historyMaxRankTxt, _historyMaxTeamRankTxt;

    public static void ShowTiers() => UIHallCupInfo.OpneUI();

    void InitCup(PlayerInfo player)
    {
        ShowCup(player, player.MMR, _curRankImg, _textModeBattleCup, _textModeBattleMMR, "SeasonPlay_36");
        ShowCup(player, player.TMMR, _curTeamRankImg, _textTwoBattleCup, _textTwoBattleMMR, "Mode_Type_1");
        ShowBest(player.oldRankMaxMmr, _historyMaxRankImg, _historyMaxRankTxt);
        ShowBest(player.oldTeamRankMaxMmr, _historyMaxTeamRankImg, _historyMaxTeamRankTxt);
    }

    /// <param name="outside">Key of the text for players who haven't played this season.</param>
    static void ShowCup(PlayerInfo player, uint points, Image picture, Text name, Text progress, string outside)
    {
        var (cups, isPlaying) = (CupDataMgr.Instance, player.IsCurrSeason);
        if (cups.GetCupDataByScore(isPlaying ? points : 0) is not { } cup)
            return;
        picture.SetSpriteDynamic(cup.Icon);
        name.Content = isPlaying ? Localization.GetCfgText(cup.Name) : Localization.GetText(outside);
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
