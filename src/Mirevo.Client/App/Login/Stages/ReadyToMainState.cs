namespace Mirevo.Client.App;

/// <summary>Gives late texts the time to arrive.</summary>
public class ReadyToMainState : TLonginState<ReadyToMainState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoReadyToMainState();
}
