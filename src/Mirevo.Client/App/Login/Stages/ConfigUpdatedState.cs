namespace Mirevo.Client.App;

/// <summary>Downloads tables that changed on the server.</summary>
public class ConfigUpdatedState : TLonginState<ConfigUpdatedState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoConfigUpdateState();
}
