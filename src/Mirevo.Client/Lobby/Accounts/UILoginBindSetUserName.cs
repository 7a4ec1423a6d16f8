namespace Mirevo.Client.Lobby;

/// <summary>Asks for a name after the player chose to start fresh.</summary>
[ResourceConfig("UI/Templates/Login/UILoginBindSetUserName")]
public class UILoginBindSetUserName : NamingWindow<UILoginBindSetUserName>
{
    public static void OpenUI(object? arg = null) => HallState.Instance.Fsm.EnterState(LoginSetUserNameState.Name, arg);

    protected override void OnInitialize()
    {
        base.OnInitialize();
        Links.AddClickEvent("btnClose", () =>
        {
            HallState.Instance.Fsm.GoBack();
            Close();
        });
    }
}
