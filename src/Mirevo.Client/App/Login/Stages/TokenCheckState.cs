namespace Mirevo.Client.App;

/// <summary>Waits until the host agrees with what the lobby server says.</summary>
public class TokenCheckState : TLonginState<TokenCheckState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoTokenCheckState();

    public override void OnLeaveState() => LoginState.Instance.StopTokenCheck();
}
