/*
 * Takes the login from the host's sign-in through the lobby server's answer and the token check to
 * the final progress bar. Host results arrive in OnSDKLogin and server answers in OnLogin; both
 * mark stages with Complete or take them back with Redo, and DoLogin starts the next attempt.
 * CheckToken and GetReady are routines that wait over several frames. CheckToken gets its result
 * through two flags set by OnTokenCheckResult. DropSession is the shared way back when a session
 * is no longer of use.
 */
using System.Collections;

namespace Mirevo.Client.App;

/// <summary>Logs in at the host, then at the lobby server, and waits until the host has checked the server's token.</summary>
public partial class LoginState
{
    // Seconds to wait after a failed login; grows with each failure.
    const float ShortestLoginDelay = 2, LongestLoginDelay = 10;

    /// <summary>If the host doesn't answer, the login buttons come back after this many seconds.</summary>
    const float ButtonDelay = 15;

    /// <summary>
    /// The target BarEnd lies above BarFull because the smoothing slows down as it nears its
    /// target; aiming at BarFull itself could take until the time limit.
    /// </summary>
    const float BarSmoothing = 1.5f, BarEnd = .99f, BarFull = .98f, BarLongest = 10;

    /// <summary>
    /// PrepareNextLogin raises it before it is used, so the first pause can already be longer than
    /// the shortest one.
    /// </summary>
    float _sdkLoginDelay = ShortestLoginDelay;
    /// <summary>
    /// CheckToken waits as long as this is true.
    /// </summary>
    bool _bWaitTokenCheckResult;
    bool _bTokenCheckResult;

    internal void DoSDKLoginState()
    {
        ShowProcess(false);
        DoSDKLogin();
    }

    internal void DoTokenCheckState() => Run(CheckToken());

    internal void StopTokenCheck() => Scheduler.Instance.StopRoutine(ref _routine);

    internal void DoReadyToMainState() => Run(GetReady());

    /// <summary>Logs in with the channel of the last login.</summary>
    public void ProcessAutoLogin(int channelId)
    {
        // Set before DoLogin, because DoSDKLogin reads it to choose the channel.
        PlatformBridge.Instance.SelectChannelId = channelId;
        DoLogin();
    }

    /// <param name="channelId">-1 for the last one.</param>
    public void InnerDoSDKLogin(int channelId)
    {
        _login?.ShowLoginButton(true, ButtonDelay);
        PlatformBridge.Instance.Login(channelId, isBinding: false);
    }

    /// <summary>
    /// Skips the host if it already holds login data for the wanted channel, where -1 accepts the
    /// current one. With current channel 3 and chosen channel 5 the data doesn't fit, so the host
    /// is asked for 5. On the Orsk channel a wake-up channel goes first, and with no channel chosen
    /// the buttons are shown instead.
    /// </summary>
    void DoSDKLogin()
    {
        var platform = PlatformBridge.Instance;
        if (platform.HasAuthInfo && (platform.SelectChannelId == -1 || platform.SelectChannelId == platform.CurrentChannelId))
            Complete(eLoginStage.SDKLogined);
        else if (OrskParam.IsOrskChannel && OrskParam.WakeUpChannelId != -1)
            ProcessOrskParamLogin(InnerDoSDKLogin);
        else if (OrskParam.IsOrskChannel && platform.SelectChannelId == -1)
            _login?.ShowLoginButton(true);
        else
            InnerDoSDKLogin(platform.SelectChannelId);
    }

    void OnSDKLogin(eSDKLoginResult result, string? paramStr)
    {
        _login?.ShowLoginButton(false);
        // The player can sign in at the host again while logged in at the server. That session
        // belongs to the earlier sign-in, so it is dropped before the new result is handled.
        if (_loginStage.HasFlag(eLoginStage.AccountLogined))
            DropSession(eLoginStage.AccountLogined | eLoginStage.NetConnected);
        switch (result)
        {
            case eSDKLoginResult.Failed:
                Redo(eLoginStage.SDKLogined | eLoginStage.AccountLogined);
                if (OrskParam.IsOrskChannel)
                    LoginFailedCnt.Add();
                PlatformBridge.Instance.ClearAuthCache();
                // On failure paramStr is a message for the player; on success the same parameter
                // carries the login data.
                UIPopupTips.Show(string.IsNullOrEmpty(paramStr) ? Localization.GetText("Login_32").TrimEnd() : paramStr);
                _login?.ShowLoginButton(true);
                PlatformBridge.Instance.SetEvent(StatisticsEventNames.SDKLoginFailed, []);
                break;
            case eSDKLoginResult.Cancel:
                Redo(eLoginStage.SDKLogined | eLoginStage.AccountLogined);
                if (OrskParam.IsOrskChannel)
                    LoginCancelCnt.Add();
                _login?.ShowLoginButton(true);
                UIPopupTips.Show(Localization.GetText("Login_51"));
                break;
            case eSDKLoginResult.Success or eSDKLoginResult.Switch:
                if (OrskParam.IsOrskChannel)
                    CheerPlatformLogin();
                // The new data is stored before SDKLogined is completed, so whatever follows finds
                // it. AccountLogined is taken back so that the server login runs with this data.
                PlatformBridge.Instance.UpdateAuthDict(PlatformBridge.ParaseAuthParam(paramStr));
                Redo(eLoginStage.AccountLogined);
                Complete(eLoginStage.SDKLogined);
                break;
        }
    }

    void CheerPlatformLogin()
    {
        LoginCancelCnt.Clear();
        LoginFailedCnt.Clear();
        Scheduler.Instance.StartRoutine(Say());

        static IEnumerator Say()
        {
            UIPopupTips.Show(Localization.GetText("LoginTips_OnSDKAuthDone"), 1.5f);
            // Slightly longer than the 1.5 given to the first tip, so the second one follows it.
            yield return Wait.Seconds(1.51f);
            UIPopupTips.Show(Localization.GetText("LoginTips_OnSDKLoginDone"));
        }
    }

    /// <summary><see cref="HallConnector"/> has already handled the answer; this decides the next step of the login.</summary>
    void OnLogin(CSTcpMsg? msg)
    {
        // No answer came. It counts as a timeout here if the connector isn't waiting in some way
        // of its own.
        if (msg == null)
        {
            if (HallConnector.Instance.loginWaitType == LoginWaitType.None)
                OnLoginTimeOut();
            return;
        }
        switch (msg.Rsp.ErrCode)
        {
            case RESULT.AuthenticFail:
                // The server refused the login data, so the host is asked for new data after the
                // pause.
                PrepareNextLogin();
                Scheduler.Instance.AddSingleTask(DoLogin, _sdkLoginDelay);
                break;
            case RESULT.ServerClosing: // the connector tries again after a while
                _login?.ShowLoginPrompt(() => GameUtil.GetErrorCodeMsg((uint)RESULT.ServerClosing), true);
                break;
            case RESULT.Success:
                LoginToSvrTimeoutCnt.Clear();
                _login?.ObjLogin.SetActive(false);
                Complete(eLoginStage.AccountLogined);
                break;
        }
    }

    void OnLoginTimeOut()
    {
        UIPopupTips.ShowTimeOut();
        LoginToSvrTimeoutCnt.Add();
        PrepareNextLogin();
        // When TellBlocked returns true, no further attempt is scheduled.
        if (!TellBlocked(LoginToSvrTimeoutCnt))
            Scheduler.Instance.AddSingleTask(DoLogin, _sdkLoginDelay);
    }

    /// <summary>Login data is valid once, so the host has to log in again. The pause before it grows.</summary>
    void PrepareNextLogin()
    {
        Redo(eLoginStage.SDKLogined);
        // If ReloginAddUp were 3, the pauses would be 5, 8 and then 10 seconds, where the upper
        // limit holds them.
        _sdkLoginDelay = Math.Clamp(_sdkLoginDelay + GlobalConfig.Instance.ReloginAddUp, ShortestLoginDelay, LongestLoginDelay);
    }

    void OnTokenCheckResult(bool success) => (_bTokenCheckResult, _bWaitTokenCheckResult) = (success, false);

    IEnumerator CheckToken()
    {
        // The flag is first read two frames later, so a wait that begins in the meantime is still
        // noticed.
        yield return null;
        yield return null;
        while (_bWaitTokenCheckResult)
            yield return null;
        var isGood = _bTokenCheckResult;
        // A result counts for one check. A later check without a new result is treated as failed.
        _bTokenCheckResult = false;
        if (isGood)
        {
            Complete(eLoginStage.TokenCheck);
            yield break;
        }
        DropSession(eLoginStage.NetConnected | eLoginStage.SDKLogined | eLoginStage.AccountLogined);
        _login?.ShowLoginButton(true);
        ParentFsm!.EnterState(LogoutState.Name);
    }

    /// <summary>Fills a last progress bar while changed texts arrive from the server.</summary>
    IEnumerator GetReady()
    {
        _login?.OnReadyToMain(0, "");
        var (bar, speed) = (0f, 0f);
        // Ends when the bar reaches .98, which is shown as 1, or after ten seconds, whatever the
        // bar shows then.
        for (var end = Time.Now + BarLongest; bar < BarFull && Time.Now < end;)
        {
            bar = MathUtility.SmoothDamp(bar, BarEnd, ref speed, BarSmoothing, Time.Delta);
            _login?.OnReadyToMain(bar < BarFull ? bar : 1, "");
            yield return null;
        }
        var texts = ServerLocalizationManager.Instance;
        // Waits at most twice and asks for a new estimate before each wait. Estimates of 1.5 and
        // then 0 give one wait of 1.5 seconds.
        for (var round = 0; round < 2 && texts.GetEstimateUpdateTime() is > 0 and var seconds; round++)
            yield return Wait.Seconds(seconds);
        Complete(eLoginStage.ReadyToMain);
    }

    /// <summary>The player logged out in the host.</summary>
    void OnPlatformLogoutResult(bool success)
    {
        // A failed logout changes nothing. After a successful one, the channel -1 makes
        // CanAutoLogin in LoginRegions false.
        if (!success)
            return;
        (PlatformBridge.Instance.AccountAutoLogin, PlatformBridge.Instance.LastLoginChannelId) = (false, -1);
        // Comes before DropSession, which closes the connection and clears the session.
        SelfPlayerInfo.TryUploadPlatformUserInfo(UserInfoUploadScene.Logout);
        DropSession(eLoginStage.TokenCheck | eLoginStage.AccountLogined | eLoginStage.SDKLogined | eLoginStage.NetConnected);
        _login?.ShowLoginButton(true);
    }

    /// <summary>
    /// Takes back the given stages, then closes the connection and clears the session. Include
    /// NetConnected in redo, because the connection is gone afterwards; leave out SDKLogined to
    /// keep the host's sign-in, as OnSDKLogin does.
    /// </summary>
    void DropSession(eLoginStage redo)
    {
        Redo(redo);
        HallConnector.Instance.Disconnect(0);
        HallConnector.Instance.ClearSession();
    }
}
