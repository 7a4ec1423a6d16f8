namespace Mirevo.Client.App;

/// <summary>Loads the notices shown before the login.</summary>
public class LoadWebNoticeState : TLonginState<LoadWebNoticeState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoLoadWebNoticeState();
}
