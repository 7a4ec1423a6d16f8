/*
 * Closes itself and starts a login with the channel that the player picked instead of the guest
 * account.
 */
namespace Mirevo.Client.App;

/// <summary>Explains the drawbacks of a guest account and offers other logins.</summary>
[ResourceConfig("UI/Templates/Login/UIPopupGuestNotice"), AutoCreateSingleton]
[Until(Stay.Login)]
public class UIPopupGuestNotice : UIClosableMenu<UIPopupGuestNotice>
{
    public static void OpenUI(object? arg = null) => ShowPopup();

    public void OnClickLoginWithChannel(int selectChannelId)
    {
        Close();
        // Must be set before ProcessLogin, so that the login finds the new channel.
        PlatformBridge.Instance.SelectChannelId = selectChannelId;
        if (UILogin.HasInstance)
            UILogin.Instance.ShowLoginButton(false);
        LoginState.Instance.ProcessLogin();
    }
}
