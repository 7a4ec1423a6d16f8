namespace Mirevo.Client.App;

/// <summary>Logging out: by the player, by the host, or by switching accounts.</summary>
public partial class PlatformBridge
{
    /// <summary>Seconds between telling the player and logging out.</summary>
    const int LogoutDelay = 180;

    bool _tagNeedLogout;
    double _tagAutoLogoutStartTime;
    /// <summary>The host's answer to a logout, handled in the next frame.</summary>
    bool? _logoutResult;

    /// <summary>Called with the login data of the new account.</summary>
    public readonly Signal<string> SwitchAccountDlg = new();

    public readonly Signal<bool> LogoutCallback = new();

    /// <summary>The host logs the player out after the battle. No new match can be started.</summary>
    public bool TagNeedLogout
    {
        get => _tagNeedLogout;
        set => _tagNeedLogout = TagShowLogoutTips = value;
    }

    /// <summary>The player still has to be told about the logout.</summary>
    public bool TagShowLogoutTips { get; set; }

    /// <returns>Whether a minor has used up today's play time, which is said.</returns>
    public bool MustRest()
    {
        if (TagNeedLogout)
            UIPopupTips.ShowLocalized("Account_AntiAddiction_2");
        return TagNeedLogout;
    }

    /// <param name="needSdkLogout">Also logs out of the host's account.</param>
    public void Logout(bool needSdkLogout)
    {
        ClearAuthCache();
        HostApi.Do(HostCalls.doLogout, needSdkLogout);
    }

    /// <summary>Returns to the login screen without logging in again automatically.</summary>
    public void ProcessLogout(bool isNeedSDKLogout)
    {
        AccountAutoLogin = false;
        OnlineState.ProcessLogout(platformLogout: true, needForceToLogoutState: true, isNeedSDKLogout, autoRelogin: false);
    }

    void onSwitchAccount(string text)
    {
        UpdateAuthDict(ParaseAuthParam(text));
        LoginCallBack.Invoke(eSDKLoginResult.Switch, text);
        SwitchAccountDlg.Invoke(text);
    }

    void onLogoutSuccess(string text)
    {
        if (OnlineState.InMatch && ParaseAuthParam(text).GetValueOrDefault("logoutType") is "1" or "2")
            TagNeedLogout = true;
        else
            _logoutResult = true;
    }

    void onLogoutFailed(string text) => _logoutResult = false;

    void DoLogout()
    {
        if (_logoutResult is not { } success)
            return;
        _logoutResult = null;
        LogoutCallback.Invoke(success);
    }

    void _CheckAutoLogout()
    {
        if (TagShowLogoutTips && OnlineState.InLobby)
        {
            _tagAutoLogoutStartTime = Time.Real;
            ShowTimeIsOver(null);
            TagShowLogoutTips = false;
        }
        if (_tagNeedLogout && !TagShowLogoutTips && Time.Real - _tagAutoLogoutStartTime >= LogoutDelay)
            _logoutResult = true;
    }

    static void ShowTimeIsOver(Action<ButtonType>? callback) => UIPopupDialog.Open1(Localization.GetText("Common_Prompt"),
        Localization.GetText("Account_AntiAddiction_1"), Localization.GetText("Common_Ok"), callback);
}
