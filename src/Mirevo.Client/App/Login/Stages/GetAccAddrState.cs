namespace Mirevo.Client.App;

/// <summary>Finds out which other ways lead to them.</summary>
public class GetAccAddrState : TLonginState<GetAccAddrState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoGetAccAddrState();
}
