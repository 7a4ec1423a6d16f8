namespace Mirevo.Client.App;

/// <summary>Asks whether there are newer resources.</summary>
public class ResUpdatedState : TLonginState<ResUpdatedState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoResUpdateState();
}
