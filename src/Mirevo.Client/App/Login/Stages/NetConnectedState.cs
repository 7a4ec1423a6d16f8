namespace Mirevo.Client.App;

/// <summary>Connects to the lobby server.</summary>
public class NetConnectedState : TLonginState<NetConnectedState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoNetConnectedState();
}
