using System.Collections;

namespace Mirevo.Client.Lobby;

public partial class HallMainState
{
    /// <summary>Milliseconds to wait for the server to send the player's phone number.</summary>
    const float PhoneWait = 10000;
    const string PhoneWaitKey = "HasGetNtfPhoneNumber";

    /// <summary>
    /// A new player has come to the lobby, and hasn't got past the tutorial yet, which he may decline. So it may be after every start
    /// of the program, which may have ended in the middle of the tutorial.
    /// </summary>
    static bool _isFirstVisit = true;

    /// <summary>The popups on entering the lobby are being shown. Others wait until they are done.</summary>
    public static bool havePopupShow { get; private set; } = true;

    /// <summary>
    /// Shows everything that comes before the main screen, then the screen itself, then its popups, one after another. Leaving
    /// the screen stops this at any point.
    /// </summary>
    public IEnumerator ShowHallMainTips()
    {
        havePopupShow = true;
        if (PvpStatusManager.Instance.pvpCombatSettlement?.MainPlayCampData != null)
            yield break; // its result comes first, and leads here again
        yield return UIPopupAward.Closing();
        if (GuideManager.CheckIsNovice())
        {
            _isFirstVisit = true;
            UIFirstGuideCheckView.FreshView(UIFirstGuideCheckView.ViewType.HallTip);
            yield return UIFirstGuideCheckView.Closing();
        }
        yield return UIPopupPlayVideo.Closing();
        UIHallMain.ShowPopup();
        TeamManager.Instance.TellLostTeam();

        var platform = CommonPlatformManager.Instance;
        if (platform is { IsReachJoinCond: true, IsCommonPlatformRoomVaild: true })
        {
            LaunchedTeam.Instance.EnterPlatformRoom();
            havePopupShow = false;
            yield break;
        }
        yield return platform.GoBackPlatformPopup();

        var isFirstVisit = _isFirstVisit;
        _isFirstVisit = false; // whoever chooses the tutorial later wants nothing else
        if (isFirstVisit && ModeMgr.ModeIsOpen && ModeMgr.Instance.CurrentMode == PVPMODE.NewPlayerGuide
            && !SelfPlayerInfo.HasFinishOnBattle())
        {
            ModeMgr.Instance.SetCurrentMode(PVPMODE.NewPlayer);
            UIGuidFirstMatch.ShowPopup();
            yield return UIGuidFirstMatch.Closing();
            havePopupShow = false;
            yield break;
        }

        if (SpectatorMgr.Instance.HasCurrentSpectator)
        {
            yield return OfferToWatch();
            if (BattleConnector.Instance.State == BattleConnector.ConnectionState.Online)
            {
                havePopupShow = false;
                yield break;
            }
        }
        yield return AskForHome();
        yield return WaitForPhoneNumber();
        yield return InnerShowPhoneBind();
        yield return PopupManager.Instance.ShowWhileDue();
        if (SpectatorMgr.Instance.HasCurrentSpectator)
        {
            yield return OfferToWatch();
            if (BattleConnector.Instance.State == BattleConnector.ConnectionState.Online)
            {
                havePopupShow = false;
                yield break;
            }
        }
        yield return InnerShowPhoneBind();
        UIPopupModeUnlock.ShowUI();
        havePopupShow = false;
        yield return UIPopupModeUnlock.Closing();
        JoinInviter();
    }

    /// <summary>Offers to continue watching a match.</summary>
    static IEnumerator OfferToWatch()
    {
        UIPopupSpectator.ShowPopup();
        yield return UIPopupSpectator.Closing();
    }

    /// <summary>Asks for country or province, depending on the edition. Other editions use the country of the device.</summary>
    static IEnumerator AskForHome()
    {
        var player = SelfPlayerInfo.PlayerInfo;
        switch (GlobalConfig.Instance.GetChannelConfig()?.CntPvcShowType)
        {
            case CountryProvinceShowType.Province:
                if (player.RefreshProvinceTime >= Util.GetSvrUtcTime())
                    break;
                UIPopupProvince.ShowPopup();
                while (UIPopupProvince.HasInstance || UIHallProvinceLog.HasInstance)
                    yield return null;
                break;
            case CountryProvinceShowType.Country:
                if (player.refreshCountryTime >= Util.GetSvrUtcTime() || !string.IsNullOrEmpty(player.Country))
                    break;
                UIPopupCountry.ShowPopup();
                while (UIPopupCountry.HasInstance || UIHallCountryLog.HasInstance)
                    yield return null;
                break;
            default:
                if (string.IsNullOrEmpty(player.Country) && CfgDataMgr.Instance.GetCountryDataByCountry() is { } country)
                    SelfPlayerInfo.ReqCountryLog(country, req: true, showTips: false);
                break;
        }
    }

    static IEnumerator WaitForPhoneNumber()
    {
        Util.OperateCD.IsOperate(PhoneWaitKey, PhoneWait);
        while (!HallConnector.HasGetNtfPhoneNumber && !Util.OperateCD.IsOperate(PhoneWaitKey, PhoneWait))
            yield return null;
    }

    /// <summary>Asks the player once per login to link a phone number, if the server wants it.</summary>
    public IEnumerator InnerShowPhoneBind()
    {
        var isWanted = HallConnector.HasGetNtfPhoneNumber && SelfPlayerInfo.BindSwitchType is BINDSWITCHTYPE.Must or BINDSWITCHTYPE.Tips
            && SelfPlayerInfo.PhoneNumber == "" && Util.IsChina(SelfPlayerInfo.UserId);
        if (!isWanted || UIPopupPhoneNumBind.TagLoginShowed)
            yield break;
        UIPopupPhoneNumBind.TagLoginShowed = true;
        UIPopupPhoneNumBind.OpenUI();
        yield return UIPopupPhoneNumBind.Closing();
    }

    /// <summary>Joins the team if the game was started through a friend's invitation.</summary>
    static void JoinInviter()
    {
        if (TeamManager.Instance.IsEnterRoom() || string.IsNullOrEmpty(OrskParam.TeamId) || string.IsNullOrEmpty(OrskParam.UserId))
            return;
        if (SelfPlayerInfo.IsSelf(OrskParam.UserId) || !uint.TryParse(OrskParam.TeamId, out var team))
            return;
        if (PlayerInfoManager.Instance.GetPlayerInfo(OrskParam.UserId, true) is { } inviter)
            TeamManager.Instance.ReqJoinTeam(new TeamManager.JoinTeamData
            {
                TeamId = team,
                JoinType = JOINTEAMTYPE.OfflineInvited,
                IsFriend = FriendsDataMgr.Instance.CheckFriendStatuByIdByType(inviter.UserId, FRIENDTYPE.FollowEachOther),
            });
        (OrskParam.TeamId, OrskParam.UserId) = (null, null);
    }
}
