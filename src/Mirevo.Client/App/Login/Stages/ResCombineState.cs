namespace Mirevo.Client.App;

/// <summary>Merges files downloaded by an earlier run.</summary>
public class ResCombineState : TLonginState<ResCombineState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoResCombineState();
}
