namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public sealed class ReportTests
{
    const string Rude = "800000001", Name = "W W W W W W W W";

    /// <summary>Thanks only for what the service has taken, and only that counts for the pause between two reports.</summary>
    [Fact]
    public void AReportIsThankedForWhenItHasArrived()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        game.LearnAddresses();
        var service = CommonPlatformManager.PlatUrl;
        CommonPlatformManager.PlatUrl = "http://example.org/"; // neither encrypted nor on this machine
        Assert.Equal("Chat_ExposeFail", Report());

        CommonPlatformManager.PlatUrl = service;
        Assert.Equal("Chat_ReportSucsess", Report());
        Assert.Equal("Chat_Report7", Report());
        PlayerReportMgr.Instance.PlayerChatReport(Rude, "…", Name, 7); // something else than the name
        Assert.Equal("Chat_ReportSucsess", Answer());

        string Report()
        {
            PlayerReportMgr.Instance.PlayerNameReport(Rude, Name);
            return Answer();
        }

        string Answer()
        {
            UIPopupTips.Hide();
            UIPopupDialog.Close(ButtonType.Yes);
            game.Until(() => UIPopupTips.HasInstance);
            return ((string[])["Chat_ExposeFail", "Chat_ReportSucsess", "Chat_Report7"])
                .First(key => Localization.GetText(key) == UIPopupTips.Instance.Msg.Content);
        }
    }
}
