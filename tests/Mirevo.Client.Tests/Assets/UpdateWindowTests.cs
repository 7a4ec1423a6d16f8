namespace Mirevo.Client.Tests.Assets;

[Collection(nameof(Game))]
public sealed class UpdateWindowTests : IDisposable
{
    readonly GameContent content = new();
    readonly Reachability network = Retries.Device;

    public UpdateWindowTests()
    {
        GameSettings.Instance.OnlyWiFi = true;
        UIIncrementalDialog.ShowDialogOrder(1000);
        content.Game.Run(20);
    }

    static UIIncrementalDialog Window => UIIncrementalDialog.Instance;

    public void Dispose()
    {
        Retries.Device = network;
        content.Dispose();
    }

    [Fact]
    public void MobileDataAreUsedOnlyAfterAQuestion()
    {
        Retries.Device = Reachability.MobileData;
        content.Click(Window.BTN_DOWNLOAD);
        UIPopupDialog.Close(ButtonType.Cancel);
        Assert.False(Window._WifiToggle.IsOn);
        content.Click(Window.BTN_DOWNLOAD);
        UIPopupDialog.Close(ButtonType.Ok);
        Assert.Equal((true, false), (Window._WifiToggle.IsOn, GameSettings.Instance.OnlyWiFi));
    }

    [Fact]
    public void ShowsHowTheUpdaterStands()
    {
        Assert.Equal(("0.00M", "0.0%", Localization.GetText("Update_Pause")),
            (Window._PackageSise.Content, Window._RateText.Content, Window._SpeedText.Content));
        content.Click(Window._WifiToggle);
        Assert.False(GameSettings.Instance.OnlyWiFi);
        Assert.False(UIPopupDialog.IsVisable);
        content.Click(Window._CloseWindow);
        Assert.False(UIIncrementalDialog.HasInstance);
        Assert.DoesNotContain(content.Complaints, text => text.Contains("Incremental"));
    }
}
