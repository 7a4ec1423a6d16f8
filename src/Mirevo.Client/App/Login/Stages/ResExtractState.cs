namespace Mirevo.Client.App;

/// <summary>Unpacks the resources of a fresh installation.</summary>
public class ResExtractState : TLonginState<ResExtractState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoResExtractState();
}
