namespace Mirevo.Client.App;

/// <summary>The player is logged in. Lobby and battle are states within this one.</summary>
public class OnlineState : GameStateSingleton<OnlineState>
{
    /// <summary>The player is being logged out. Whoever shows the match clears it up, and then calls what it gets.</summary>
    public static readonly Signal<Action> MatchCancelled = new();

    /// <summary>The player has left a match, for the lobby or the login.</summary>
    public static readonly Signal LeftMatch = new();

    /// <summary>Lobby or battle.</summary>
    public StackFsm Fsm { get; private set; }

    public static bool InLobby => IsAt[(int)Place.Lobby]();

    /// <summary>The player plays or watches a match.</summary>
    public static bool InMatch => IsAt[(int)Place.Match]();

    public static bool InMainScreen => IsAt[(int)Place.MainScreen]();

    /// <summary>The match is over, and shows how it ended.</summary>
    public static bool InMatchEnd => IsAt[(int)Place.MatchEnd]();

    public static bool InLesson => IsAt[(int)Place.Lesson]();

    /// <summary>Null before the first login.</summary>
    public static ITeam? Team { get; set; }

    /// <summary>Name of the lobby's state.</summary>
    public static string? Lobby { get; internal set; }

    /// <summary>Asks the states themselves, so it is never out of date. By <see cref="Place"/>.</summary>
    internal static Func<bool>[] IsAt { get; } = [.. Enum.GetValues<Place>().Select(static _ => (Func<bool>)(static () => false))];

    /// <summary>The player is being logged out, but a match has to be cleared up first: no link may come back meanwhile.</summary>
    public static bool IsLoggingOut { get; private set; }

    /// <summary>Logs the player out from anywhere. A running battle is ended first.</summary>
    /// <param name="platformLogout">Also logs out of the platform.</param>
    /// <param name="needForceToLogoutState">Also if the player isn't online yet.</param>
    /// <param name="needSdkLogout">Also logs out of the host's account.</param>
    /// <param name="autoRelogin">Logs in again with the same account.</param>
    public static void ProcessLogout(bool platformLogout, bool needForceToLogoutState, bool needSdkLogout, bool autoRelogin)
    {
        if (!InMatch)
        {
            OnProcessLogout(platformLogout, needForceToLogoutState, needSdkLogout, autoRelogin);
            return;
        }
        IsLoggingOut = true;
        MatchCancelled.Invoke(() => OnProcessLogout(platformLogout, needForceToLogoutState, needSdkLogout, autoRelogin));
    }

    /// <summary>The logout itself, once no battle is running.</summary>
    /// <inheritdoc cref="ProcessLogout"/>
    public static void OnProcessLogout(bool platformLogout, bool needForceToLogoutState, bool needSdkLogout, bool autoRelogin)
    {
        var platform = PlatformBridge.Instance;
        var channel = platform.LastLoginChannelId;
        if (platformLogout)
        {
            SelfPlayerInfo.TryUploadPlatformUserInfo(UserInfoUploadScene.Logout);
            platform.Logout(needSdkLogout);
        }
        if (IsInstanceActive || needForceToLogoutState)
        {
            if (autoRelogin)
                (platform.LastLoginChannelId, platform.AccountAutoLogin) = (channel, true);
            Boot.Fsm.EnterState(LogoutState.Name);
        }
        HallConnector.Instance.loginWaitType = LoginWaitType.None;
    }

    public override void Initialize() => Fsm = StackFsm.CreateSingleton<OnlineStateAttribute>(null);

    public override void OnEnterState(object? arg)
    {
        var platform = PlatformBridge.Instance;
        When(platform.LogoutCallback, OnPlatformLogoutResult);
        When(platform.SwitchAccountDlg, OnPlatformSwitchAccount);
        SelfPlayerInfo.playerProperty.OnIPropertyChange += OnPlayerLvlChanged;
        AtEnd(static () => SelfPlayerInfo.playerProperty.OnIPropertyChange -= OnPlayerLvlChanged);
        SelfPlayerInfo.TryUploadPlatformUserInfo(UserInfoUploadScene.Login, bMust: true);
        SelfPlayerInfo.CheckSendFCMToken();
        platform.PlayBegin();
        Fsm.EnterState(Lobby);
    }

    public override void OnLeaveState()
    {
        IsLoggingOut = false;
        PlatformBridge.Instance.PlayEnd();
        ResUpdateMgr.Instance.CompatibleUpdater.Offline(GoOffline);
    }

    void GoOffline()
    {
        SelfPlayerInfo.TryUploadPlatformUserInfo(UserInfoUploadScene.Logout);
        Fsm.LeaveCurrentState();
        HallConnector.Instance.Disconnect(0);
    }

    static void OnPlayerLvlChanged(int property, long old, long value)
    {
        if (property == PropertyType.PROPERTY_LEVEL && value > old)
            SelfPlayerInfo.TryUploadPlatformUserInfo(UserInfoUploadScene.LevelUp);
    }

    static void OnPlatformLogoutResult(bool success)
    {
        if (!success || !IsInstanceActive)
            return;
        (PlatformBridge.Instance.AccountAutoLogin, PlatformBridge.Instance.LastLoginChannelId) = (false, -1);
        Leave();
    }

    static void OnPlatformSwitchAccount(string param)
    {
        if (IsInstanceActive)
            Leave();
    }

    static void Leave()
    {
        SelfPlayerInfo.TryUploadPlatformUserInfo(UserInfoUploadScene.Logout);
        Boot.Fsm.EnterState(LogoutState.Name);
    }
}
