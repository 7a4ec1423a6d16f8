namespace Mirevo.Client.App;

/// <summary>The name of a new player who could have gone on with one of the publisher's platform.</summary>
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
