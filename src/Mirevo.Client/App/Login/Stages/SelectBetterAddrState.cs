namespace Mirevo.Client.App;

/// <summary>Picks the fastest address of the server.</summary>
public class SelectBetterAddrState : TLonginState<SelectBetterAddrState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoSelectBetterAddrState();
}
