/*
 * Checks the incremental download dialog against the kind of network and the OnlyWiFi setting. The
 * constructor sets OnlyWiFi, opens the dialog and lets the game run before a test clicks anything.
 * Retries.Device is static, so Dispose puts back the value read at the start; otherwise later
 * tests would see mobile data.
 */
namespace Mirevo.Client.Tests.Assets;

[Collection(nameof(Game))]
public sealed class UpdateWindowTests : IDisposable
{
    readonly GameContent _content = new();
    readonly Reachability _network = Retries.Device;

    public UpdateWindowTests()
    {
        GameSettings.Instance.OnlyWiFi = true;
        UIIncrementalDialog.ShowDialogOrder(1000);
        _content.Game.Run(20);
    }

    static UIIncrementalDialog Window => UIIncrementalDialog.Instance;

    public void Dispose()
    {
        Retries.Device = _network;
        _content.Dispose();
    }

    [Fact]
    public void MobileDataAreUsedOnlyAfterAQuestion()
    {
        Retries.Device = Reachability.MobileData;
        _content.Click(Window.BTN_DOWNLOAD);
        UIPopupDialog.Close(ButtonType.Cancel);
        Assert.False(Window._WifiToggle.IsOn);
        _content.Click(Window.BTN_DOWNLOAD);
        UIPopupDialog.Close(ButtonType.Ok);
        // The toggle is the reverse of the setting: on means that mobile data may be used. Cancel
        // left it off, and Ok turns it on and clears OnlyWiFi.
        Assert.Equal((true, false), (Window._WifiToggle.IsOn, GameSettings.Instance.OnlyWiFi));
    }

    [Fact]
    public void ShowsHowTheUpdaterStands()
    {
        Assert.Equal(("0.00M", "0.0%", Localization.GetText("Update_Pause")),
            (Window._PackageSise.Content, Window._RateText.Content, Window._SpeedText.Content));
        _content.Click(Window._WifiToggle);
        Assert.False(GameSettings.Instance.OnlyWiFi);
        // Clicking the toggle itself changes the setting without the question that the download
        // button asks on mobile data.
        Assert.False(UIPopupDialog.IsVisable);
        _content.Click(Window._CloseWindow);
        Assert.False(UIIncrementalDialog.HasInstance);
        Assert.DoesNotContain(_content.Complaints, text => text.Contains("Incremental"));
    }
}
