namespace Mirevo.Client.Lobby;

public partial class UIMainMenu
{
    CityCenterButton _inbox;

    void BindEntries()
    {
        Entry("CityNewsButton", () => UIHallActNotice.OpenUI());
        _inbox = Entry("CityInboxButton", () => UIEmail.OpenUI());
        var season = Entry("CitySeasonButton", OpenSeason);
        season.UpdateTextDes(SeasonName.Now);
        season.UpdateRedPoint(SeasonMgr.Instance.GetSeasonRedPonit);
        Entry("CitySettingsButton", () => UISettings.OpenUI());
        Entry("CityFeedBackButton", OpenHelp).UpdateTextName(Localization.GetText(OrskParam.IsOrskChannel ? "Setting_FeedBack" : "Common_Service"));
        Entry("CityLogoutButton", null).InitUI(() =>
        {
            OnClose();
            Logout();
        }, setRedPoint: false);
        Entry("CityCommunityButton", () => UIPopupCommunity.OpenUI()).Node.SetActive(SkipAppConfig.Instance.GetCurChannelIsShow());
        Entry("CityLoginBindHXPlayerButton", () => UILoginBindHXFind.OpenUI2(null)).Node
            .SetActive(ActivityManager.Instance.GetFromATLoginBindHXPlayer(ActivityType.LoginBindHXPlayer) is { IsShow2: true });
    }

    /// <summary>A button that opens something and closes the menu.</summary>
    CityCenterButton Entry(string name, Action? open)
    {
        var entry = Links.Get<CityCenterButton>(name)!;
        entry.InitUI(() =>
        {
            open?.Invoke();
            OnClose();
        }, setRedPoint: false);
        return entry;
    }

    static void OpenSeason() => FunctionSkip.OpenUIByDropContex(new DropContex { uiName = nameof(UIHallSeason) });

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
        if (!OrskParam.IsOrskChannel && HallConnector.Instance.GetSupportLoginChannels().Count > 1)
            UIAccountBind.Show();
        else if (host.HasUserCenter() && !host.TagNeedLogout)
            host.ShowUserCenter();
        else if (!OrskParam.IsOrskChannel)
            Leave();
        else
            UIPopupDialog.Open2(Localization.GetText("Common_Prompt"), Localization.GetText("Exit_Account"), Localization.GetText("Common_Ok"),
                Localization.GetText("Common_Cancel"), static button =>
                {
                    if (button == ButtonType.Button1)
                        Leave();
                });
    }

    static void Leave() => OnlineState.ProcessLogout(platformLogout: true, needForceToLogoutState: false, needSdkLogout: false, autoRelogin: false);

    void UpdateEmailPoint(ulong id) => UpdateEmailPoint();

    void UpdateEmailPoint() => _inbox.UpdateRedPoint(EmailDataMgr.Instance.GetSystemRedCount() > 0);
}
