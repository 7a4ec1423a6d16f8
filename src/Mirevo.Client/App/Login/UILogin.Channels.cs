/*
 * Decides which login buttons are visible and takes a click on to LoginState. SetLoginBtnsVisible
 * shows the buttons and refreshes them for the region. A click goes through
 * OnClickLoginWithChannel to LoginWithChannel, which stores the channel, checks the terms, hides
 * the buttons and calls ProcessLogin. PlatformBridge.SelectChannelId holds the channel, so
 * LoginWithSelected can repeat the login after the dialog of the terms or for OnNeedDoLogin. The
 * Orsk channel adds waiting times after failures, a notice for guests and the last user's name.
 */
namespace Mirevo.Client.App;

/// <summary>Login buttons and the choice of region.</summary>
public partial class UILogin
{
    /// <summary>Stands for the button that shows more channels.</summary>
    const int MoreChannels = -2;

    /// <summary>Between two or three buttons.</summary>
    const float WideGap = 75;
    const float TakeOverDelay = 1.5f;

    public Node ObjLogin;

    /// <summary>Each child is a button named after the number of its channel.</summary>
    public Node TransLoginBtns;
    public Node ObjRegion;
    public Text TxtRegion;
    [Optional] public Node? MoreChannel;
    [Optional] public Node? MoreWnd;

    // The publishing platform shows who was here last.
    [Optional] public Button? BtnLogout;
    [Optional] public Text? TxtNickName;

    /// <param name="delay">Seconds. A new call replaces one that is still waiting.</param>
    public void ShowLoginButton(bool bShow, float delay = 0)
    {
        // Comes before both branches, so that a waiting call can't bring the buttons back after
        // they were hidden.
        CancelCalls(ShowButtonsNow);
        if (!bShow)
        {
            SetLoginBtnsVisible(false);
            return;
        }
        if (delay > 0)
            CallLater(ShowButtonsNow, delay);
        else
            ShowButtonsNow();
        // The background is told now, even if the buttons themselves come later.
        _OnUpdateProgressStateChange(false, false);
    }

    public void SetLoginBtnsVisible(bool visible)
    {
        PlatformBridge.Instance.IsWaitforSDKLogin = visible;
        ObjLogin.SetActive(visible);
        FixGo?.SetActive(visible && HallConnector.CheckingState == HallConnector.PackageCheckState.UnChecking);
        if (visible)
            RefreshRegionInfo();
    }

    /// <summary>Logs in again with the channel of the last login.</summary>
    public void OnNeedDoLogin() => CallLater(LoginWithSelected, TakeOverDelay);

    public void OnClickLoginWithChannel(int channelId)
    {
        if (channelId == MoreChannels)
        {
            MoreWnd?.SetActive(true);
            return;
        }
        MoreWnd?.SetActive(false);
        if (!OrskParam.IsOrskChannel || !TellBlocked())
            LoginWithChannel(channelId);
    }

    public void RefreshRegionInfo()
    {
        ObjRegion.SetActive(false);
        if (LoginState.RegiosInfo is { Length: > 1 })
            RefreshRegionLocal();
        RefreshChannelButton();
        if (OrskParam.IsOrskChannel)
            RefreshUserNickName();
    }

    public void RefreshChannelButton()
    {
        var all = AppUtil.GetLoginChannels();
        // With a single channel there is nothing to choose: the first button is shown whatever its
        // name. StrovoAndroid is excepted and goes through the matching by name below.
        if (all.Count <= 1 && !all.Contains((int)CHANELTYPE.StrovoAndroid))
        {
            for (var i = 0; i < TransLoginBtns.Children.Count; i++)
                TransLoginBtns.Children[i].SetActive(i == 0);
            MoreChannel?.SetActive(false);
            return;
        }
        // Without a chosen region, or if its flag is empty, the channels of all regions are
        // offered.
        var offered = LoginState.Instance.SelectRegion is { flag.Length: > 0 } region ? AppUtil.GetLoginChannels(region.flag) : all;
        var shown = 0;
        foreach (var button in TransLoginBtns.Children)
        {
            // A button named "7" is shown if 7 is among the offered channels; a name that isn't a
            // number is never offered.
            var isOffered = int.TryParse(button.Name, out var id) && offered.Contains(id);
            button.SetActive(isOffered);
            shown += isOffered ? 1 : 0;
        }
        if (MoreChannel != null && AppUtil._moreChannelIds != null)
        {
            MoreChannel.SetActive(true);
            // Counts as a button for the spacing, and also keeps the fallback below from applying.
            shown++;
        }
        // If no button matches, the first one is shown so that the player can still log in.
        if (shown == 0 && TransLoginBtns.Children is [var first, ..])
            first.SetActive(true);
        if (shown is 2 or 3)
            TransLoginBtns.Get<RowLayout>()?.Spacing = WideGap;
    }

    /// <summary>Shows the platform user's name and a button to log out.</summary>
    public void RefreshUserNickName()
    {
        if (BtnLogout == null || TxtNickName == null)
            return;
        // Needs exactly two parts: "a|b" is shown, while an empty text gives one part and "a|b|c"
        // three, and both hide the button.
        var isKnown = userNickName.Split('|') is [_, _];
        BtnLogout.Node.SetActive(isKnown);
        if (!isKnown)
            return;
        var parts = userNickName.Split('|');
        TxtNickName.Content = parts[0];
        foreach (var mark in TxtNickName.Node.Children)
            mark.SetActive(mark.Name.Contains(parts[1]));
        // Runs at each refresh; without removing the old handler, one click would log out several
        // times.
        BtnLogout.OnClick.RemoveAll();
        BtnLogout.OnClick.Add(LogOut);
    }

    public void OnClickRegion()
    {
        // Offers only regions whose flag has an entry among the login types; before the list is
        // loaded a click does nothing.
        if (LoginState.RegiosInfo is { } regions)
            RegionsView.Show(
                [.. regions.Where(region => AppUtil.GetLoginTypeDict().ContainsKey(region.flag)).Select(region => region.region)]);
    }

    void RefreshRegionLocal() => TxtRegion.Content = LoginState.Instance.SelectRegionName is { Length: > 0 } name
        ? Localization.GetTextOrKey(name)
        : Localization.GetText("Region_TipChooseOne");

    void ShowButtonsNow() => SetLoginBtnsVisible(true);

    void LoginWithSelected() => LoginWithChannel(PlatformBridge.Instance.SelectChannelId);

    void LoginWithChannel(int selectChannelId)
    {
        // Stored before the check, because the dialog of the terms goes on with LoginWithSelected,
        // which reads it.
        PlatformBridge.Instance.SelectChannelId = selectChannelId;
        if (!CheckAgreements())
            return;
        if (OrskParam.IsOrskChannel && selectChannelId == (int)CHANELTYPE.Guest)
        {
            UIPopupGuestNotice.OpenUI();
            return;
        }
        // Hidden before ProcessLogin, so that buttons shown again during that call stay visible.
        ShowLoginButton(false);
        LoginState.Instance.ProcessLogin();
    }

    static void LogOut()
    {
        if (LoginState.HasInstance && LoginState.Instance.LoginStage.HasFlag(eLoginStage.ApkUpdated))
        {
            UIPopupTips.ShowLocalized("Login_WaitForUpdate");
            return;
        }
        PlatformBridge.Instance.AccountAutoLogin = false;
        OnlineState.ProcessLogout(platformLogout: true, needForceToLogoutState: true, needSdkLogout: true, autoRelogin: false);
    }

    /// <summary>After too many failures, tells the player how long to wait.</summary>
    static bool TellBlocked()
    {
        var login = LoginState.Instance;
        (LoginStateCnt Failures, string Key)[] limits =
        [
            (login.LoginCancelCnt, "Login_54"), (login.LoginFailedCnt, "Login_55"), (login.RetryConnectCnt, "Login_56"),
            (login.UpdateTimeoutCnt, "Login_57"), (login.LoginToSvrTimeoutCnt, "Login_57"),
        ];
        // Only the first limit still running is told, so the order of the table decides which
        // message appears.
        foreach (var (failures, key) in limits)
        {
            if (failures.LimitRemainTime < 1)
                continue;
            var time = Util.TimeToString((uint)failures.LimitRemainTime, 2, bSimple: true);
            // The text of Login_57 is used without an argument, so the time is added in brackets;
            // the other texts take it in themselves.
            UIPopupTips.Show(key == "Login_57" ? $"{Localization.GetText(key)}({time})" : Localization.GetText(key, time));
            return true;
        }
        return false;
    }
}
