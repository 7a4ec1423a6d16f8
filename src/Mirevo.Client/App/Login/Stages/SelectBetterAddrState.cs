namespace Mirevo.Client.App;

/// <summary>Measures which way to the server is the fastest.</summary>
public class SelectBetterAddrState : TLonginState<SelectBetterAddrState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoSelectBetterAddrState();
}
