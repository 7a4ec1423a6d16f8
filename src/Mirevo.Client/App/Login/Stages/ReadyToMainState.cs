namespace Mirevo.Client.App;

/// <summary>Waits a moment for texts that still arrive from the server.</summary>
public class ReadyToMainState : TLonginState<ReadyToMainState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoReadyToMainState();
}
