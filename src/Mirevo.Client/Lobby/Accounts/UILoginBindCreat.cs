namespace Mirevo.Client.Lobby;

/// <summary>Lets a new account start fresh or bring a player from the publisher's platform.</summary>
[ResourceConfig("UI/Templates/Login/UILoginBindCreat")]
public class UILoginBindCreat : UIMenu<UILoginBindCreat>
{
    public static void OpenUI(object? arg = null) => HallState.Instance.Fsm.EnterState(LoginBindHXPlayerState.Name, arg);

    protected override void OnInitialize()
    {
        var links = Get<UILink>()!;
        links.AddClickEvent("btnCreatPlayer", () => UILoginBindSetUserName.OpenUI());
        links.AddClickEvent("btnBindHXPlayer", () => UILoginBindHXFind.OpenUI());
    }

    protected override void OnVisable()
    {
        if (UILogin.HasInstance)
            UILogin.Instance.SetShow(true);
    }
}
