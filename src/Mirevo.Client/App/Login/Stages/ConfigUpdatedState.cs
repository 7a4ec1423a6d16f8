namespace Mirevo.Client.App;

/// <summary>Takes over tables that the server has changed.</summary>
public class ConfigUpdatedState : TLonginState<ConfigUpdatedState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoConfigUpdateState();
}
