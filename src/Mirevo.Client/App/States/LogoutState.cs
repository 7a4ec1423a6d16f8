namespace Mirevo.Client.App;

/// <summary>Closes what belongs to the player and leads back to the login.</summary>
public class LogoutState : SingletonFsmState<LogoutState>
{
    [Pending]
    public override void OnEnterState(object? arg) { }

    [Pending]
    public override void OnLeaveState() { }
}
