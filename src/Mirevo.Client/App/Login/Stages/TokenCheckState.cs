namespace Mirevo.Client.App;

/// <summary>Waits until the host has checked the lobby server's token.</summary>
public class TokenCheckState : TLonginState<TokenCheckState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoTokenCheckState();

    public override void OnLeaveState() => LoginState.Instance.StopTokenCheck();
}
