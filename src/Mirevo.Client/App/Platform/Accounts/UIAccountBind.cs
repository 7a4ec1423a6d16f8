/*
 * Opens a popup with a button per login channel, which links that channel to the account, and a
 * way to log out. Show fills the buttons, a click passes its channel number to
 * SelfPlayerInfo.ChannelBindInfo, and the change signal there runs InitialBindInfo again. For a
 * player on StrovoIos, Show logs out at once and opens nothing.
 */
namespace Mirevo.Client.App;

/// <summary>Links more login channels to the account, with one button for each.</summary>
[ResourceConfig("UI/Templates/Hall/AccountBind/UIAccountBind"), AutoCreateSingleton]
[Until(Stay.Screen)]
public class UIAccountBind : UIClosableMenu<UIAccountBind>
{
    const string BoundMark = "txt_Bind";

    /// <summary>One button for each channel, named by its number.</summary>
    public Node bindBtns;

    public static void Show()
    {
        if ((CHANELTYPE)PlatformBridge.Instance.CurrentChannelId == CHANELTYPE.StrovoIos)
        {
            LogOut(); // nothing else can be bound there
            return;
        }
        ShowPopup();
        // OnInitialize only subscribes, so this call gives the buttons their state at each
        // opening.
        Instance.InitialBindInfo();
    }

    public void OnBindBtnClick(int channelId) => SelfPlayerInfo.ChannelBindInfo.BindAccount((CHANELTYPE)channelId);

    public void OnBtnCloseClick() => Close();

    public void OnBtnLogoutClick()
    {
        var platform = PlatformBridge.Instance;
        // With a user center and no TagNeedLogout, the host's window takes over and the player
        // stays logged in here.
        if (platform.HasUserCenter() && !platform.TagNeedLogout)
        {
            platform.ShowUserCenter();
            return;
        }
        Close();
        platform.AccountAutoLogin = false;
        LogOut();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        When(SelfPlayerInfo.ChannelBindInfo.BindChannelChangeCallback, InitialBindInfo);
    }

    void InitialBindInfo()
    {
        var offered = AppUtil.GetAllLoginChannels();
        foreach (var button in bindBtns.Children)
        {
            // A name that is no number leaves channel at 0, and the button is then treated as
            // channel 0.
            _ = int.TryParse(button.Name, out var channel);
            button.SetActive(offered.Contains(channel));
            button.Find(BoundMark)?.SetActive(SelfPlayerInfo.ChannelBindInfo.IsBound((CHANELTYPE)channel));
        }
    }

    static void LogOut() =>
        OnlineState.ProcessLogout(platformLogout: true, needForceToLogoutState: false, needSdkLogout: false, autoRelogin: false);
}
