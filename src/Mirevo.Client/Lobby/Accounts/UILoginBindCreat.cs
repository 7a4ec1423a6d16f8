namespace Mirevo.Client.Lobby;

/// <summary>Lets a new account start fresh or bring a player from the publisher's platform.</summary>
[ResourceConfig("UI/Templates/Login/UILoginBindCreat")]
public class UILoginBindCreat : UIMenu<UILoginBindCreat>
{
    public static void OpenUI(object? arg = null) => LoginBindHXPlayerState.Enter(arg);

    public void Create() => UILoginBindSetUserName.OpenUI();

    public void Bind() => UILoginBindHXFind.OpenUI();

    protected override void OnVisable()
    {
        if (UILogin.HasInstance)
            UILogin.Instance.SetShow(true);
    }
}
