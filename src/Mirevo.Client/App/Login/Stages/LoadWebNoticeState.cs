namespace Mirevo.Client.App;

/// <summary>Loads what players should read before they log in.</summary>
public class LoadWebNoticeState : TLonginState<LoadWebNoticeState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoLoadWebNoticeState();
}
