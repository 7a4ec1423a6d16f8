namespace Mirevo.Client.App;

/// <summary>Between two stages: each one is entered from here, when the one before it is over.</summary>
public class LoginNullState : TLonginState<LoginNullState>
{
    const float Pause = .01f;

    public override void OnEnterState(object? arg) => LoginState.Instance.OnDelayLogin(Pause);
}
