namespace Mirevo.Client.App;

/// <summary>Lets the host log the player in.</summary>
public class SDKLoginedState : TLonginState<SDKLoginedState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoSDKLoginState();

    public override void OnRefreshState(object? arg) => LoginState.Instance.DoSDKLoginState();
}
