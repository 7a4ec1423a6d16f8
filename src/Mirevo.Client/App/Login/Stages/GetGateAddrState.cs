namespace Mirevo.Client.App;

/// <summary>Finds out which servers there are.</summary>
public class GetGateAddrState : TLonginState<GetGateAddrState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoGetGateAddrState();
}
