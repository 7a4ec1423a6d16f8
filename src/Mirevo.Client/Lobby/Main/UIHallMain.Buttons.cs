namespace Mirevo.Client.Lobby;

public partial class UIHallMain
{
    void BindButtons()
    {
        _communityButton.InitUI(() => UIPopupCommunity.OpenUI(), setRedPoint: false);
        _cityFisterWinButton.InitUI(TellFirstWin, setRedPoint: false);
        _cityRankButton.InitUI(OpenRanks, setRedPoint: false);
        _cityMailButton.InitUI(OpenHeroes, HasNewHeroes());
        _citySpectator.InitUI(OpenSpectator, TournamentMgr.Instance.IsTournamentGameOpen());
        _cityInvitedBtn.InitUI(() => UIPopupTeamInvites.OpenUI(), setRedPoint: false);
        _cityReturnButton.InitUI(() => UIHallActivityBackflow.OpenUI(), ActivityManager.Instance.ChecRedPointShowByPageType(ReturnPage));
        _cityPunishmentButton.InitUI(() => UIPopupPunishment.OpenUI(), setRedPoint: false);
        _cityPassportBtn.InitUI(() => UIHallBattlePassport.OpenUI(), setRedPoint: false);
        _cityGuildPanel.InitUI(GuildUtility.OpenGuild, GuildManager.Instance.HasRedPoint());
    }

    /// <summary>Also true for players who have never opened the picture book.</summary>
    static bool HasNewHeroes() => ChessCardResManager.Instance.CheckAllChessLockedByClick()
        || AccountProfile.GetProfileInt("NewPlayer" + SelfPlayerInfo.UserId, 0) < 1;

    void TellFirstWin() =>
        UIPopupTipsExt.ShowItem(_cityFisterWinButton.Node, "",
            Localization.GetText("Hall_FirstWinTips", SelfPlayerInfo.PlayerInfo.ServerRefreshLocalTime), eTipsPos.Above);

    void OpenHeroes()
    {
        UIHallPicBook.OpenUI();
        _cityMailButton.UpdateRedPoint(HasNewHeroes());
    }

    static void OpenRanks()
    {
        if (SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.RankFollow) && SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.RankWorld))
            UIRanking.OpneUI(null);
    }

    static void OpenSpectator()
    {
        if (SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.SwitchObserve))
            UIHallSpectator.OpenUI();
    }
}
