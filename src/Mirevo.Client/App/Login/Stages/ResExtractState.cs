namespace Mirevo.Client.App;

/// <summary>Sets a fresh installation up.</summary>
public class ResExtractState : TLonginState<ResExtractState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoResExtractState();
}
