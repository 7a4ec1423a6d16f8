namespace Mirevo.Client.App;

/// <summary>The player is logged in: lobby and battles are states inside this one.</summary>
public class OnlineState : SingletonFsmState<OnlineState>
{
    [Pending]
    public override void OnEnterState(object? arg) { }

    [Pending]
    public override void OnLeaveState() { }

    /// <param name="needForceToLogoutState">Also when the player is not online yet.</param>
    /// <param name="needSdkLogout">Forgets the account of the host too.</param>
    /// <param name="autoRelogin">Logs in again with the same account.</param>
    [Pending]
    public static void ProcessLogout(bool platformLogout, bool needForceToLogoutState, bool needSdkLogout, bool autoRelogin) =>
        HallConnector.Instance.loginWaitType = LoginWaitType.None;
}
