namespace Mirevo.Client.App;

/// <summary>Logs the player in through the host.</summary>
public class SDKLoginedState : TLonginState<SDKLoginedState>
{
    public override void OnEnterState(object? arg) => LoginState.Instance.DoSDKLoginState();

    public override void OnRefreshState(object? arg) => LoginState.Instance.DoSDKLoginState();
}
