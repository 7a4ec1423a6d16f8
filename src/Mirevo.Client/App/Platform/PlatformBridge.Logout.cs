namespace Mirevo.Client.App;

/// <summary>The ways out of an account: another one, the player's wish, the host's order.</summary>
public partial class PlatformBridge
{
    /// <summary>Seconds between the notice of a logout and the logout.</summary>
    const int LogoutDelay = 180;

    bool _tagNeedLogout;
    double _tagAutoLogoutStartTime;
    /// <summary>The host's answer to a logout, told in the next frame.</summary>
    bool? _logoutResult;

    /// <summary>Takes the login data of the account that the player changed to.</summary>
    public Action<string>? SwitchAccountDlg { get; set; }

    public Action<bool>? LogoutCallback { get; set; }

    /// <summary>The host wants the player out after the battle; until then there are no new games.</summary>
    public bool TagNeedLogout
    {
        get => _tagNeedLogout;
        set => _tagNeedLogout = TagShowLogoutTips = value;
    }

    /// <summary>The player has not read yet that the account will be logged out.</summary>
    public bool TagShowLogoutTips { get; set; }

    /// <param name="needSdkLogout">Forgets the account of the host too.</param>
    public void Logout(bool needSdkLogout)
    {
        ClearAuthCache();
        HostApi.Do(HostCalls.doLogout, needSdkLogout);
    }

    /// <summary>Back to the login screen, where the player chooses.</summary>
    public void ProcessLogout(bool isNeedSDKLogout)
    {
        AccountAutoLogin = false;
        OnlineState.ProcessLogout(platformLogout: true, needForceToLogoutState: true, isNeedSDKLogout, autoRelogin: false);
    }

    void onSwitchAccount(string text)
    {
        UpdateAuthDict(ParaseAuthParam(text));
        LoginCallBack?.Invoke(eSDKLoginResult.Switch, text);
        SwitchAccountDlg?.Invoke(text);
    }

    void onLogoutSuccess(string text)
    {
        if (BattleState2.IsInstanceActive && ParaseAuthParam(text).GetValueOrDefault("logoutType") is "1" or "2")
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
        LogoutCallback?.Invoke(success);
    }

    void _CheckAutoLogout()
    {
        if (TagShowLogoutTips && HallState.IsInstanceActive)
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
