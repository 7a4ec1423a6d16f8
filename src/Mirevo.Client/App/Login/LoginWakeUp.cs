/*
 * Decides how a login goes on after a wake-up, using the flag, channel and account data left in
 * OrskParam and PlatformBridge. LogIn either asks which account to use, takes login data that is
 * already waiting, lets the platform switch accounts, or calls enter with the woken channel.
 * OnConfirm handles the answer to the account question. Both share WakeUpChannelId, which is set
 * to -1 once it has been used.
 */
namespace Mirevo.Client.App;

/// <summary>Handles a start from the publishing platform, which brings its own account.</summary>
sealed class LoginWakeUp(LoginState login)
{
    /// <param name="enter">Logs in with a channel.</param>
    public void LogIn(Action<int> enter)
    {
        login.Window?.ShowLoginButton(false);
        var flag = OrskParam.WakeUpRetFlag;
        // Cleared right after reading, so that a later call doesn't handle the same wake-up twice.
        OrskParam.WakeUpRetFlag = 0;
        switch (flag)
        {
            case OrskParam.eFlag_NeedSelectAccount:
                // WakeUpChannelId is left alone here because OnConfirm still needs it when the
                // player answers.
                UIPopupDialog.Open2(Localization.GetText("Common_Prompt"), Localization.GetText("DiffCount_Content"),
                    Localization.GetText("Common_Ok"), Localization.GetText("Common_Cancel"), button => OnConfirm(button, enter));
                return;
            case OrskParam.eFlag_UrlLogin:
                if (!TakeWaitingLogin())
                {
                    UIPopupTips.Show(Localization.GetText("DiffCount_UrlLogin"));
                    login.Window?.ShowLoginButton(true, LoginState.ButtonDelay);
                }
                return;
            // Only shows a tip, then continues with the normal path below.
            case OrskParam.eFlag_NeedLogin:
                UIPopupTips.Show(Localization.GetText("DiffCount_NeedLogin"));
                break;
        }
        // If a switch has started, the platform brings the login, so enter isn't called.
        if (OrskParam.NeedSwitchAccount && PlatformBridge.Instance.ProcessSwitchAccount(useWakeup: true))
            return;
        var channel = OrskParam.WakeUpChannelId;
        if (!TakeWaitingLogin())
            enter(channel);
        OrskParam.WakeUpChannelId = -1;
    }

    public void OnConfirm(ButtonType button, Action<int> enter)
    {
        var platform = PlatformBridge.Instance;
        var useWoken = button == ButtonType.Button1;
        UIPopupTips.Show(Localization.GetText(useWoken ? "DiffAccount_Wakeup" : "DiffAccount_Local"));
        // The platform is told about either answer, but only a woken account waits for the switch.
        // With the local account, a last channel of 3 calls enter(3), while -1 means there is none
        // and brings the login button back.
        var isSwitching = platform.ProcessSwitchAccount(useWoken);
        var channel = useWoken ? OrskParam.WakeUpChannelId : platform.LastLoginChannelId;
        if (useWoken ? !isSwitching : channel != -1)
            enter(channel);
        else
            login.Window?.ShowLoginButton(true, LoginState.ButtonDelay);
        OrskParam.WakeUpChannelId = -1;
    }

    /// <summary>Uses login data that the platform sent before this state was listening.</summary>
    static bool TakeWaitingLogin()
    {
        var platform = PlatformBridge.Instance;
        var data = platform.LoginSuccessParamStr;
        if (data == "")
            return false;
        // Cleared before processing, so the same data can't log in a second time.
        platform.LoginSuccessParamStr = "";
        platform.ProcessSDKLoginParam(data);
        return true;
    }
}
