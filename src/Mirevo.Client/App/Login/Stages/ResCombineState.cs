namespace Mirevo.Client.App;

/// <summary>Merges what an earlier run has downloaded.</summary>
public class ResCombineState : TLonginState<ResCombineState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoResCombineState();
}
