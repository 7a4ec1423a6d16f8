namespace Mirevo.Client.App;

/// <summary>The stages from the start to the lobby.</summary>
public class LoginState : SingletonFsmState<LoginState>
{
    [Pending]
    public override void OnEnterState(object? arg) { }

    [Pending]
    public override void OnLeaveState() { }

    /// <summary>Takes the next stage.</summary>
    [Pending]
    public void ProcessLogin() { }

    /// <summary>Gives up the next try of the login.</summary>
    [Pending]
    public static void RemoveDoLoginTask() { }
}
