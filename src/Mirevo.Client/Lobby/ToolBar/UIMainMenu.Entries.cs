/*
 * Wires the side menu's entries to the windows and actions they open, and decides which entries
 * are visible. BindEntries runs from OnInitialize, so visibility and the news and season red
 * points are read when the menu is created. The sign-in and mail points are set by UpdateGiftPoint
 * and UpdateEmailPoint, which OnVisable attaches to their signals. Every entry but logout goes
 * through Bind, which opens the target and then calls OnClose; logout closes first and then picks
 * one of several ways out.
 */
namespace Mirevo.Client.Lobby;

public partial class UIMainMenu
{
    [Authored]
        CityCenterButton _cityCalenderButton, _cityNewsButton, _cityInboxButton, _citySeasonButton,
        _citySettingsButton, _cityFeedBackButton;
    [Authored] CityCenterButton _cityLogoutButton, _cityCommunityButton, _cityLoginBindHXPlayerButton,
        _cityAccountButton, _cityRetrieveButton;

    void BindEntries()
    {
        Bind(_cityCalenderButton, () => UIHallSignIn.OpenUI());
        _cityCalenderButton.Node.SetActive(ActivityManager.Instance.CheckActByTypeByShow(ActivityType.SignIn));
        Bind(_cityNewsButton, () => UIHallActNotice.OpenUI());
        _cityNewsButton.UpdateRedPoint(NoticeManager.Instance.GetNoticeRedCount > 0);
        Bind(_cityInboxButton, () => UIEmail.OpenUI());
        Bind(_citySeasonButton, OpenSeason);
        _citySeasonButton.UpdateRedPoint(SeasonMgr.Instance.GetSeasonRedPonit);
        Bind(_citySettingsButton, () => UISettings.OpenUI());
        Bind(_cityFeedBackButton, OpenHelp);
        _cityFeedBackButton.UpdateTextName(Localization.GetText(OrskParam.IsOrskChannel ? "Setting_FeedBack" : "Common_Service"));
        _cityLogoutButton.InitUI(() =>
        {
            OnClose();
            Logout();
        }, setRedPoint: false);
        Bind(_cityCommunityButton, () => UIPopupCommunity.OpenUI());
        _cityCommunityButton.Node.SetActive(SkipAppConfig.Instance.GetCurChannelIsShow());
        Bind(_cityLoginBindHXPlayerButton, () => UILoginBindHXFind.OpenUI2(null));
        // The entry is hidden when the activity isn't found as well as when IsShow2 is false.
        _cityLoginBindHXPlayerButton.Node.SetActive(
            ActivityManager.Instance.GetFromATLoginBindHXPlayer(ActivityType.LoginBindHXPlayer) is { IsShow2: true });
        Bind(_cityAccountButton, OpenPhoneNumber);
        Bind(_cityRetrieveButton, () => UIPopupAccountBind.OpenUI());
        foreach (var entry in (CityCenterButton[])[_cityAccountButton, _cityRetrieveButton])
            entry.Node.SetActive(SelfPlayerInfo.BindSwitchType != BINDSWITCHTYPE.Null);
    }

    /// <summary>The button opens something and closes the menu.</summary>
    void Bind(CityCenterButton entry, Action open) => entry.InitUI(() =>
    {
        open();
        OnClose();
    }, setRedPoint: false);

    static void OpenSeason() => FunctionSkip.OpenUIByDropContex(new DropContex { uiName = nameof(UIHallSeason) });

    /// <summary>A number can't be changed again at once.</summary>
    static void OpenPhoneNumber()
    {
        // Time left until the number may change: bound at 1000 with a cooling time of 600, at 1300
        // it is 300 and the dialog shows it; at 1600 it is 0 and the window opens. Without common
        // config the cooling time counts as 0.
        var rest = SelfPlayerInfo.BindPhoneNumberTime + (CfgDataMgr.Instance.CommonCfgInfo?.BindPhoneNumberCoolingTime ?? 0)
            - Util.GetSvrUtcTime();
        if (rest <= 0)
            UIPopupPhoneNumBind.OpenUI();
        else
            UIPopupDialog.Open1(Localization.GetText("Common_Prompt"),
                Localization.GetText("PhoneBind_Tip_ChangePhoneCool", Util.GetTimeRemain(rest)), Localization.GetText("Common_Ok"), null);
    }

    static void OpenHelp()
    {
        if (OrskParam.IsOrskChannel)
            UIPopupFeedback.OpenUI();
        else if (PlatformBridge.Instance.IsCbChannelID())
            UIcbServiceTips.ShowPopup();
        else
            PlatformBridge.Instance.ShowFAQ();
    }

    /// <summary>Opens the account window of the client or host if there is one; otherwise logs out directly.</summary>
    static void Logout()
    {
        var host = PlatformBridge.Instance;
        // The first match wins: with two login channels outside the Orsk channel, UIAccountBind
        // opens even if the host has a user center. A host with TagNeedLogout set skips its user
        // center, and then only the Orsk channel asks for confirmation before Leave.
        if (!OrskParam.IsOrskChannel && HallConnector.Instance.GetSupportLoginChannels().Count > 1)
            UIAccountBind.Show();
        else if (host.HasUserCenter() && !host.TagNeedLogout)
            host.ShowUserCenter();
        else if (!OrskParam.IsOrskChannel)
            Leave();
        else
            UIPopupDialog.Confirm(Localization.GetText("Exit_Account"), Leave, yes: "Common_Ok", no: "Common_Cancel");
    }

    static void Leave() =>
        OnlineState.ProcessLogout(platformLogout: true, needForceToLogoutState: false, needSdkLogout: false, autoRelogin: false);

    void UpdateGiftPoint() =>
        _cityCalenderButton.UpdateRedPoint(ActivityManager.Instance.CheckActivityRedPointShowByATType(ActivityType.SignIn));

    /// <summary>
    /// The id is dropped, since the red point depends only on GetSystemRedCount.
    /// </summary>
    void UpdateEmailPoint(ulong id) => UpdateEmailPoint();

    void UpdateEmailPoint() => _cityInboxButton.UpdateRedPoint(EmailDataMgr.Instance.GetSystemRedCount() > 0);
}
