namespace Mirevo.Client.Lobby;

/// <summary>A lobby screen on which a new player chooses how to start.</summary>
public abstract class LoginBindingState<TState, TWindow> : THallState<TState>
    where TState : LoginBindingState<TState, TWindow>, new()
    where TWindow : UIMenu<TWindow>
{
    public override void OnEnterState(object? arg) => UIMenu<TWindow>.ShowPopup();

    public override void OnLeaveState() => UIMenu<TWindow>.DestroyInstance();
}

public class LoginBindHXPlayerState : LoginBindingState<LoginBindHXPlayerState, UILoginBindCreat>;

public class LoginBindHXFindState : LoginBindingState<LoginBindHXFindState, UILoginBindHXFind>;

public class LoginBindHXChooseState : LoginBindingState<LoginBindHXChooseState, UILoginBindHXPlayer>;

public class LoginSetUserNameState : LoginBindingState<LoginSetUserNameState, UILoginBindSetUserName>
{
    public override void OnEnterState(object? arg)
    {
        UIPopupChangeLanguage.DestroyInstance();
        RandomRoleName.InitRandomName();
        base.OnEnterState(arg);
    }

    public override void OnLeaveState()
    {
        base.OnLeaveState();
        RandomRoleName.ClearRandomName();
    }
}
