namespace Mirevo.Client.App;

/// <summary>Loads the list of server regions.</summary>
public class GetGateAddrState : TLonginState<GetGateAddrState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoGetGateAddrState();
}
