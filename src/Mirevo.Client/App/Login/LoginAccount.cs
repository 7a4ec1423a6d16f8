/*
 * Handles two stages of the login: SDKLogined, when the host has identified the player, and
 * AccountLogined, when the lobby server has accepted that. LogIn uses login data at hand or asks
 * the host, whose answer arrives in OnSDKLogin; the server's answer arrives in OnLogin. Both
 * report by completing or redoing stages on the shared LoginState, which also holds the window and
 * the failure counters. Failed server logins are repeated through DoLogin after a growing pause.
 */
using System.Collections;

namespace Mirevo.Client.App;

/// <summary>Logs in at the host, then at the lobby server.</summary>
sealed class LoginAccount(LoginState login)
{
    // Seconds to wait after a failed login; grows with each failure.
    const float ShortestLoginDelay = 2, LongestLoginDelay = 10;

    float _sdkLoginDelay = ShortestLoginDelay;

    public void Reset() => _sdkLoginDelay = ShortestLoginDelay;

    /// <param name="channelId">-1 for the last one.</param>
    public void LogInWith(int channelId)
    {
        login.Window?.ShowLoginButton(true, LoginState.ButtonDelay);
        PlatformBridge.Instance.Login(channelId, isBinding: false);
    }

    public void LogIn()
    {
        login.ShowProcess(false);
        var platform = PlatformBridge.Instance;
        // Login data at hand is used only if no channel is selected or it belongs to the selected
        // one. With channel 3 current and 5 selected, the host has to log in again.
        if (platform.HasAuthInfo && (platform.SelectChannelId == -1 || platform.SelectChannelId == platform.CurrentChannelId))
            login.Complete(eLoginStage.SDKLogined);
        else if (OrskParam.IsOrskChannel && OrskParam.WakeUpChannelId != -1)
            login.ProcessOrskParamLogin(LogInWith);
        else if (OrskParam.IsOrskChannel && platform.SelectChannelId == -1)
            login.Window?.ShowLoginButton(true);
        else
            LogInWith(platform.SelectChannelId);
    }

    public void OnSDKLogin(eSDKLoginResult result, string? paramStr)
    {
        login.Window?.ShowLoginButton(false);
        // A host login during a running session may bring another account, so the old session is
        // dropped before the result is handled.
        if (login.LoginStage.HasFlag(eLoginStage.AccountLogined))
            login.DropSession(eLoginStage.AccountLogined | eLoginStage.NetConnected);
        switch (result)
        {
            case eSDKLoginResult.Failed:
                login.Redo(eLoginStage.SDKLogined | eLoginStage.AccountLogined);
                if (OrskParam.IsOrskChannel)
                    login.LoginFailedCnt.Add();
                // Only a failure clears the login data; cancelling, below, leaves it.
                PlatformBridge.Instance.ClearAuthCache();
                UIPopupTips.Show(string.IsNullOrEmpty(paramStr) ? Localization.GetText("Login_32").TrimEnd() : paramStr);
                login.Window?.ShowLoginButton(true);
                PlatformBridge.Instance.SetEvent(StatisticsEventNames.SDKLoginFailed, []);
                break;
            case eSDKLoginResult.Cancel:
                login.Redo(eLoginStage.SDKLogined | eLoginStage.AccountLogined);
                if (OrskParam.IsOrskChannel)
                    login.LoginCancelCnt.Add();
                login.Window?.ShowLoginButton(true);
                UIPopupTips.Show(Localization.GetText("Login_51"));
                break;
            case eSDKLoginResult.Success or eSDKLoginResult.Switch:
                if (OrskParam.IsOrskChannel)
                    CheerPlatformLogin();
                PlatformBridge.Instance.UpdateAuthDict(PlatformBridge.ParaseAuthParam(paramStr));
                // The server hasn't seen the new login data, so its stage is undone before the
                // host's stage is completed.
                login.Redo(eLoginStage.AccountLogined);
                login.Complete(eLoginStage.SDKLogined);
                break;
        }
    }

    void CheerPlatformLogin()
    {
        login.LoginCancelCnt.Clear();
        login.LoginFailedCnt.Clear();
        Scheduler.Instance.StartRoutine(Say());

        static IEnumerator Say()
        {
            UIPopupTips.Show(Localization.GetText("LoginTips_OnSDKAuthDone"), 1.5f);
            // Just longer than the first tip's 1.5 seconds, so that the second doesn't overlap it.
            yield return Wait.Seconds(1.51f);
            UIPopupTips.Show(Localization.GetText("LoginTips_OnSDKLoginDone"));
        }
    }

    /// <summary><see cref="HallConnector"/> has already handled the answer; this decides the next step of the login.</summary>
    public void OnLogin(CSTcpMsg? msg)
    {
        if (msg == null)
        {
            // No answer counts as a timeout only if the login isn't waiting in the server's queue.
            if (HallConnector.Instance.loginWaitType == LoginWaitType.None)
                OnLoginTimeOut();
            return;
        }
        switch (msg.Rsp.ErrCode)
        {
            case RESULT.AuthenticFail:
                // Goes first, because it also lengthens the delay used in the next line.
                PrepareNextLogin();
                Scheduler.Instance.AddSingleTask(login.DoLogin, _sdkLoginDelay);
                break;
            case RESULT.ServerClosing: // the connector tries again after a while
                login.Window?.ShowLoginPrompt(() => GameUtil.GetErrorCodeMsg((uint)RESULT.ServerClosing), true);
                break;
            case RESULT.Success:
                login.LoginToSvrTimeoutCnt.Clear();
                login.Window?.ObjLogin.SetActive(false);
                login.Complete(eLoginStage.AccountLogined);
                break;
        }
    }

    void OnLoginTimeOut()
    {
        UIPopupTips.ShowTimeOut();
        login.LoginToSvrTimeoutCnt.Add();
        PrepareNextLogin();
        // Once TellBlocked returns true, no further attempt is scheduled here.
        if (!login.TellBlocked(login.LoginToSvrTimeoutCnt))
            Scheduler.Instance.AddSingleTask(login.DoLogin, _sdkLoginDelay);
    }

    /// <summary>Login data is valid once, so the host has to log in again. The pause before it grows.</summary>
    void PrepareNextLogin()
    {
        login.Redo(eLoginStage.SDKLogined);
        // With a ReloginAddUp of 3, the pauses are 5, 8 and then 10 seconds; the starting 2 is
        // raised before its first use.
        _sdkLoginDelay = Math.Clamp(_sdkLoginDelay + GlobalConfig.Instance.ReloginAddUp, ShortestLoginDelay, LongestLoginDelay);
    }

    /// <summary>The player logged out in the host.</summary>
    public void OnPlatformLogoutResult(bool success)
    {
        // If the logout failed, the session goes on unchanged.
        if (!success)
            return;
        (PlatformBridge.Instance.AccountAutoLogin, PlatformBridge.Instance.LastLoginChannelId) = (false, -1);
        // Comes before the session is dropped, while the player is still logged in.
        SelfPlayerInfo.TryUploadPlatformUserInfo(UserInfoUploadScene.Logout);
        // Undoes the host's stage as well as the server's, so the next login can't skip either.
        login.DropSession(eLoginStage.TokenCheck | eLoginStage.AccountLogined | eLoginStage.SDKLogined | eLoginStage.NetConnected);
        login.Window?.ShowLoginButton(true);
    }
}
