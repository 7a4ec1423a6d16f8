namespace Mirevo.Client.Lobby;

/// <summary>Searches for a player on the publisher's platform.</summary>
[ResourceConfig("UI/Templates/Login/UILoginBindHXFind")]
public class UILoginBindHXFind : UIMenu<UILoginBindHXFind>
{
    [Authored] InputField _inputField, _inputField2;

    /// <summary>Null while the server doesn't offer it.</summary>
    internal static CLoginBindHXPlayer? Activity =>
        ActivityManager.Instance.GetFromATLoginBindHXPlayer(ActivityType.LoginBindHXPlayer) as CLoginBindHXPlayer;

    public static void OpenUI(object? arg = null)
    {
        if (Activity != null)
            OpenUI2(arg);
        else
            Log.Error("The server has not opened the activity that links players of the platform.");
    }

    public static void OpenUI2(object? arg) => LoginBindHXFindState.Enter(arg);

    public void Search() => Activity?.OnReqGetHXPlayer(_inputField.Text ?? "", _inputField2.Text ?? "");

    public void OnClose()
    {
        HallState.GoBack();
        Close();
    }

    protected override void OnInitialize() => When(ActivityManager.Instance.GetHxPlayerDlg, OnFound);

    static void OnFound(bool success)
    {
        if (success)
            UILoginBindHXPlayer.OpenUI();
    }
}
