using System.Globalization;

namespace Mirevo.Client.Lobby;

/// <summary>The main screen of the lobby.</summary>
public partial class HallMainState : AnimatedHallState<HallMainState, UIHallMain>
{
    Routine? routine;

    protected override string[] FadeIn { get; } = ["FadeIn"];

    protected override string[] FadeOut { get; } = ["FadeOut"];

    public override void OnEnterState(object? arg)
    {
        UIHallCombatSettlement.ShowUI(SelfPlayerInfo.PlayerInfo, PvpStatusManager.Instance.pvpCombatSettlement);
        CloseOtherScreens();
        ModeMgr.Instance.CheckPvpTypeValidity();
        if (UIMarquee.HasInstance && UIMarquee.Instance.IsFade())
            UIMarquee.Instance.FadeIn();
        RecordMgr.Instance.SetRemoveTag(eRecordName.HallMain, false);
        Scheduler.Instance.StartRoutine(ShowHallMainTips(), ref routine);
        SpectatorMgr.CreateInstance();
        StartLog.End("lobby");
    }

    public override void OnLeaveState()
    {
        Scheduler.Instance.StopRoutine(ref routine);
        if (UIMarquee.HasInstance)
            UIMarquee.Instance.FadeOut();
        RecordMgr.Instance.RemoveRecord(eRecordName.HallMain);
        ReportDelays();
        CloseAll();
    }

    /// <summary>Reports the latency to the lobby server.</summary>
    static void ReportDelays()
    {
        var link = HallConnector.Instance.Network;
        PlatformBridge.Instance.SetEvent("HallNetStatus", new Dictionary<string, string>
        {
            ["Average"] = link.AverageDelayMs.ToString(CultureInfo.InvariantCulture),
            ["Max"] = link.MaxDelayMs.ToString(CultureInfo.InvariantCulture),
            ["Min"] = link.MinDelayMs.ToString(CultureInfo.InvariantCulture),
            ["IpPort"] = $"{link.ServerAddr.Url}:{link.ServerAddr.Port}",
        });
    }

    /// <summary>Closes windows that other screens may have left open.</summary>
    static void CloseOtherScreens()
    {
        UIHallMall.DestroyInstance();
        UIHallMallGeneral.DestroyInstance();
        UIHallMainPlayer.DestroyInstance();
        UIHallActivity.DestroyInstance();
        UIHallSeason.DestroyInstance();
        UIHallInventory.DestroyInstance();
        UIHallBattlePassport.DestroyInstance();
        UIPopupChangeLanguage.DestroyInstance();
        UIHallWorkshop.DestroyInstance();
        UIHallMapsLibrary.DestroyInstance();
        UIHallMapsCollect.DestroyInstance();
        UIHallMapDetails.DestroyInstance();
    }

    static void CloseAll()
    {
        UIPopupTaskMode.DestroyInstance();
        UIHallMain.DestroyInstance();
        UIHallActNotice.DestroyInstance();
        UIAccountBind.DestroyInstance();
        UIHallSignIn.DestroyInstance();
        UIPopupAccountBind.DestroyInstance();
        UIPopupAddFriendMenu.DestroyInstance();
        UIPopupPlayerMenu.DestroyInstance();
        UIShare.DestroyInstance();

        UIToolBar.IsVisable = false;

        UIPopupCountry.DestroyInstance();
        UIGuidFirstMatch.DestroyInstance();
        UIFirstGuideCheckView.DestroyInstance();
        UIHallSettlement.DestroyInstance();
        UIHallLevelUp.DestroyInstance();
        UIPopupPlayVideo.DestroyInstance();
        UIPopupSpectator.DestroyInstance();
        UIHallCountryLog.DestroyInstance();
        UIPopupPhoneNumBind.DestroyInstance();
        UIPopupActPage.DestroyInstance();
        UIPopupFaceTexture.DestroyInstance();
        UIHallSeasonEnd.DestroyInstance();
        UIHallSeasonStart.DestroyInstance();
        UIPopupAward.DestroyInstance();
        UIPopupUserInfo.DestroyInstance();
        UIHallLuckyBag.DestroyInstance();
        UIPopupPassportOpen.DestroyInstance();
        UIPopupPunishment.DestroyInstance();
        UIPopupFaceLocalTexture.DestroyInstance();
        UITournamentTipsPopup.DestroyInstance();
        UIHallBag.DestroyInstance();
        UIPopupProvince.DestroyInstance();
        UITournamentAdsPopup.DestroyInstance();
        UIPopupFaceVideo.DestroyInstance();
        UIPopupModeUnlock.DestroyInstance();
    }
}
