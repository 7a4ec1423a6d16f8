namespace Mirevo.Client.Lobby;

/// <summary>Asks for a name after the player chose to start fresh.</summary>
[ResourceConfig("UI/Templates/Login/UILoginBindSetUserName")]
public class UILoginBindSetUserName : NamingWindow<UILoginBindSetUserName>
{
    public static void OpenUI(object? arg = null) => LoginSetUserNameState.Enter(arg);

    public void OnClose()
    {
        HallState.GoBack();
        Close();
    }
}
