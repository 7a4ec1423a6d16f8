namespace Mirevo.Client.Lobby;

public partial class UIHallPlayerDetails
{
    Image _curRankImg, _curTeamRankImg, _historyMaxRankImg, _historyMaxTeamRankImg;
    Text _textModeBattleCup, _textModeBattleMMR, _textTwoBattleCup, _textTwoBattleMMR, _historyMaxRankTxt, _historyMaxTeamRankTxt, _textFollowCount, _textFansCount;

    void FindCups()
    {
        (_curRankImg, _textModeBattleCup, _textModeBattleMMR) = (Links.Get<Image>("curRankImg")!, Links.Get<Text>("textModeBattleCup")!, Links.Get<Text>("textModeBattleMMR")!);
        (_curTeamRankImg, _textTwoBattleCup, _textTwoBattleMMR) = (Links.Get<Image>("curTeamRankImg")!, Links.Get<Text>("textTwoBattleCup")!, Links.Get<Text>("textTwoBattleMMR")!);
        (_historyMaxRankImg, _historyMaxRankTxt) = (Links.Get<Image>("HistoryMaxRankImg")!, Links.Get<Text>("HistoryMaxRankTxt")!);
        (_historyMaxTeamRankImg, _historyMaxTeamRankTxt) = (Links.Get<Image>("HistoryMaxTeamRankImg")!, Links.Get<Text>("HistoryMaxTeamRankTxt")!);
        (_textFollowCount, _textFansCount) = (Links.Get<Text>("textFollowCount")!, Links.Get<Text>("textFansCount")!);
        foreach (var picture in (ReadOnlySpan<string>)["curRankImg", "curTeamRankImg", "HistoryMaxRankImg", "HistoryMaxTeamRankImg"])
            Links.AddClickEvent(picture, UIHallCupInfo.OpneUI);
    }

    void InitCup(PlayerInfo player)
    {
        ShowCup(player, player.MMR, _curRankImg, _textModeBattleCup, _textModeBattleMMR, "SeasonPlay_36");
        ShowCup(player, player.TMMR, _curTeamRankImg, _textTwoBattleCup, _textTwoBattleMMR, "Mode_Type_1");
        ShowBest(player.oldRankMaxMmr, _historyMaxRankImg, _historyMaxRankTxt);
        ShowBest(player.oldTeamRankMaxMmr, _historyMaxTeamRankImg, _historyMaxTeamRankTxt);
        (_textFollowCount.Content, _textFansCount.Content) = ($"{player.followCount}", $"{player.fansCount}");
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
        progress.Content = next.Cup == cup.Cup ? $"{reached}" : Localization.GetText("MainPlayer_MMRAndScore", reached, next.Score - cup.Score);
    }

    static void ShowBest(uint points, Image picture, Text name)
    {
        if (CupDataMgr.Instance.GetCupDataByScore(points) is not { } cup)
            return;
        picture.SetSpriteDynamic(cup.Icon);
        name.Content = Localization.GetCfgText(cup.Name);
    }
}
