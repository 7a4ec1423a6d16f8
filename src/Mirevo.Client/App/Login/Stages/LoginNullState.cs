namespace Mirevo.Client.App;

/// <summary>The pause between two stages. Every stage is entered from here.</summary>
public class LoginNullState : TLonginState<LoginNullState>
{
    const float Pause = .01f;

    public override void OnEnterState(object? arg) => LoginState.Instance.OnDelayLogin(Pause);
}
