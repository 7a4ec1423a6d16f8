namespace Mirevo.Client.App;

/// <summary>The screen before the lobby.</summary>
public class UILogin : UIMenu<UILogin>
{
    /// <summary>Nickname and mark of the publishing platform's user, with a bar between them.</summary>
    public static string userNickName = "";

    [Pending]
    public void RefreshUserNickName() { }
}
