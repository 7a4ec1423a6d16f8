using System.Collections;

namespace Mirevo.Client.App;

/// <summary>The last steps into the lobby: the host checks the server's token, and changed texts arrive.</summary>
sealed class LoginEntry(LoginState login)
{
    const float BarSmoothing = 1.5f, BarEnd = .99f, BarFull = .98f, BarLongest = 10;

    bool _isGood, _isWaiting;

    /// <summary>The server is asked for a token now.</summary>
    public void Expect() => _isWaiting = true;

    public void OnTokenCheckResult(bool success) => (_isGood, _isWaiting) = (success, false);

    public IEnumerator CheckToken()
    {
        yield return null;
        yield return null;
        while (_isWaiting)
            yield return null;
        var isGood = _isGood;
        _isGood = false;
        if (isGood)
        {
            login.Complete(eLoginStage.TokenCheck);
            yield break;
        }
        login.DropSession(eLoginStage.NetConnected | eLoginStage.SDKLogined | eLoginStage.AccountLogined);
        login.Window?.ShowLoginButton(true);
        login.ParentFsm!.EnterState(LogoutState.Name);
    }

    /// <summary>Fills a last progress bar while changed texts arrive from the server.</summary>
    public IEnumerator GetReady()
    {
        login.Window?.OnReadyToMain(0, "");
        var (bar, speed) = (0f, 0f);
        for (var end = Time.Now + BarLongest; bar < BarFull && Time.Now < end;)
        {
            bar = MathUtility.SmoothDamp(bar, BarEnd, ref speed, BarSmoothing, Time.Delta);
            login.Window?.OnReadyToMain(bar < BarFull ? bar : 1, "");
            yield return null;
        }
        var texts = ServerLocalizationManager.Instance;
        for (var round = 0; round < 2 && texts.GetEstimateUpdateTime() is > 0 and var seconds; round++)
            yield return Wait.Seconds(seconds);
        login.Complete(eLoginStage.ReadyToMain);
    }
}
