namespace Mirevo.Client.Battle;

/// <summary>The player is in a battle.</summary>
public class BattleState2 : SingletonFsmState<BattleState2>
{
    /// <summary>Each time a battle is left, also for a logout.</summary>
    [Pending]
    public static Action? OnLeaveBattle;

    /// <param name="arg">A <see cref="BattleCreateInfo"/>.</param>
    [Pending]
    public override void OnEnterState(object? arg) { }

    [Pending]
    public override void OnLeaveState() { }

    /// <summary>The link to the server is back: goes on where the battle stands now.</summary>
    [Pending]
    public void ProcessReconnectBattle() { }

    /// <summary>Back to the lobby.</summary>
    [Pending]
    public void ProcessLeaveBattle() { }

    [Pending]
    public void ProcessLogout(bool platformLogout, bool needForceToLogoutState, bool needSdkLogout, bool autoRelogin) =>
        OnlineState.ProcessLogout(platformLogout, needForceToLogoutState, needSdkLogout, autoRelogin);
}
