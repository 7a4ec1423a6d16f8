namespace Mirevo.Client.App;

/// <summary>Loads alternative addresses of the servers.</summary>
public class GetAccAddrState : TLonginState<GetAccAddrState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoGetAccAddrState();
}
