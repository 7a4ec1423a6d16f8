namespace Mirevo.Client.App;

public partial class HallConnector
{
    /// <summary>Seconds after starting or resuming in which a lost connection isn't reported: the device was just asleep.</summary>
    const int WakeUpTime = 5;

    /// <summary>Seconds between attempts while the player is asked whether to go on.</summary>
    const double PauseWhileAsking = 10;

    /// <summary>Handles the player's answer to "Try again?".</summary>
    public static readonly Action<ButtonType> OnConfirmRetryLogin = button =>
    {
        if (button == ButtonType.None)
            return;
        Instance._retries.Count = 0;
        if (button == ButtonType.Button2)
            Boot.Fsm.EnterState(LogoutState.Name);
    };

    /// <summary>The link doesn't come back, and the player is about to be asked what to do. Whatever would be in the way closes.</summary>
    public static readonly Signal LinkLost = new();

    /// <summary>The player wants to go on trying.</summary>
    public void GrantRetries() => _retries.Count = 0;

    void OnUpdate()
    {
        if (_retries.NetworkChanged(out var old))
        {
            UIPopupDialog.Withdraw(OnConfirmRetryLogin);
            if (old != Reachability.MobileData && IsWanted)
            {
                Disconnect((int)SocketErrorEx.ReachabilityChange);
                Login(isLogin_Reconnect: true);
            }
        }
        if (State == ConnectionState.Online || State != ConnectionState.Offline && !_retries.IsExhausted)
            UIPopupDialog.Withdraw(OnConfirmRetryLogin);
        else if (State == ConnectionState.Offline && IsWanted)
            TryAgain();
        Network.Update();
    }

    void TryAgain()
    {
        if (_retries.IsExhausted)
        {
            // A battle doesn't need the lobby server, so ask after it has ended.
            if (OnlineState.InLobby && !UIPopupDialog.IsWaitingCallback(OnConfirmRetryLogin))
                AskToRetry();
            if (_retries.Network != Reachability.NotReachable && Time.Real - _retries.LastTime > PauseWhileAsking)
                Login(isLogin_Reconnect: true);
            return;
        }
        if (!_retries.IsDue)
            return;
        UIPopupDialog.Withdraw(OnConfirmRetryLogin);
        Login(isLogin_Reconnect: true);
    }

    static void AskToRetry()
    {
        LinkLost.Invoke();
        UIPopupRules.DestroyInstance();
        UIPopupDialog.Open2(Localization.GetText("Common_Prompt"), Localization.GetText("NetExp_0"), Localization.GetText("NetExp_1"),
            Localization.GetText("NetExp_2"), OnConfirmRetryLogin);
    }

    void OnNetworkStateChange(NetworkState old, NetworkState state)
    {
        if (state != NetworkState.Disconnected)
            return;
        State = ConnectionState.Offline;
        TracerouteMgr.Instance.ReportSilence(Network);
    }

    internal static bool IsAwakeForLong => Time.Real - Boot.LastResumeTime > WakeUpTime;
}
