namespace Mirevo.Client.Battle;

/// <summary>The player is in a battle.</summary>
public class BattleState2 : SingletonFsmState<BattleState2>
{
    /// <summary>Called whenever the player leaves a battle, including on logout.</summary>
    [Pending]
    public static Action? OnLeaveBattle;

    /// <param name="arg">A <see cref="BattleCreateInfo"/>.</param>
    [Pending]
    public override void OnEnterState(object? arg) { }

    [Pending]
    public override void OnLeaveState() { }

    /// <summary>Continues the battle after reconnecting to the server.</summary>
    [Pending]
    public void ProcessReconnectBattle() { }

    /// <summary>Returns to the lobby.</summary>
    [Pending]
    public void ProcessLeaveBattle() { }

    [Pending]
    public void ProcessLogout(bool platformLogout, bool needForceToLogoutState, bool needSdkLogout, bool autoRelogin) =>
        OnlineState.OnProcessLogout(platformLogout, needForceToLogoutState, needSdkLogout, autoRelogin);
}
