namespace Mirevo.Client.App;

/// <summary>Handles a start from the platform's game centre: which account to use and which team to join.</summary>
public partial class PlatformBridge
{
    /// <summary><see cref="OrskParam"/> has the team that the player is to join.</summary>
    public static readonly Signal Invited = new();

    /// <summary>Tells the host which account to use: that of the game centre or the current one.</summary>
    /// <returns>Whether the account changes. Its login data then comes through <see cref="SwitchAccountDlg"/>.</returns>
    public bool ProcessSwitchAccount(bool useWakeup)
    {
        OrskParam.NeedSwitchAccount = false;
        return HostApi.Flag(HostCalls.doSwitchAccount, useWakeup);
    }

    /// <summary>Asks which of the two accounts to use.</summary>
    public void ShowDiffLogin() => UIPopupDialog.Open2(Localization.GetText("Common_Prompt"), Localization.GetText("DiffCount_Content"),
        Localization.GetText("Common_Ok"), Localization.GetText("Common_Cancel"), OnConfirmDiffLogin);

    void OnConfirmDiffLogin(ButtonType btn)
    {
        OrskParam.NeedSwitchAccount = btn == ButtonType.Button1;
        UIPopupTips.Show(Localization.GetText(OrskParam.NeedSwitchAccount ? "DiffAccount_Wakeup" : "DiffAccount_Local"));
        OrskParam.IsAnthor = false;
        if (OrskParam.NeedSwitchAccount)
        {
            // The login asks the host for the other account.
            OnlineState.ProcessLogout(platformLogout: true, needForceToLogoutState: false, needSdkLogout: false, autoRelogin: false);
            return;
        }
        ProcessSwitchAccount(useWakeup: false);
        OrskParam.WakeUpChannelId = NoChannel;
        OrskParam.ClearTeam();
    }

    /// <param name="text">"source|channel|flag".</param>
    void OnWakeupFromGameCenter(string text)
    {
        if (text.Split('|') is not [var source, var channelText, var flagText])
            return;
        OrskParam.LaunchFrom = source;
        OrskParam.WakeUpRetFlag = int.TryParse(flagText, out var flag) ? flag : 0;
        if (int.TryParse(channelText, out var channel))
        {
            OrskParam.WakeUpChannelId = channel;
            if (!OnlineState.InLobby && !OnlineState.InMatch)
            {
                if (IsWaitforSDKLogin && LoginState.IsInstanceActive)
                    LoginState.Instance.ProcessLogin();
                return; // otherwise the login will find the values later
            }
            if (flag == OrskParam.eFlag_NeedSelectAccount)
            {
                ShowDiffLogin();
                OrskParam.WakeUpRetFlag = 0;
                OrskParam.IsAnthor = true;
                return;
            }
        }
        (OrskParam.WakeUpChannelId, OrskParam.WakeUpRetFlag, OrskParam.IsAnthor) = (NoChannel, 0, false);
    }

    /// <summary>An invitation from outside the game. If it can't be accepted yet, the lobby does so later.</summary>
    void GameDataFromGameCenter(string text)
    {
        if (text == "")
            return;
        OrskParam.gamedata = text;
        OrskParam.SetTeamIdAndUserId();
        if (string.IsNullOrEmpty(OrskParam.TeamId) || string.IsNullOrEmpty(OrskParam.UserId) || OrskParam.IsAnthor
            || OrskParam.UserId == SelfPlayerInfo.UserId || HallConnector.Instance.State != HallConnector.ConnectionState.Online)
            return;
        if (OnlineState.InMatch)
            OrskParam.ClearTeam();
        else
            Invited.Invoke();
    }

    void OnPaymentNeedReLogin()
    {
        PaymentBroken.Invoke();
        OnlineState.ProcessLogout(platformLogout: true, needForceToLogoutState: true, needSdkLogout: true, autoRelogin: true);
    }
}
