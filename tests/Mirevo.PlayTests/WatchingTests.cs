namespace Mirevo.PlayTests;

/// <summary>Other people's matches.</summary>
public class WatchingTests
{
    /// <summary>A cup of the cast runs at any hour.</summary>
    [Fact]
    public void AMatchIsFoundWatchedAndLeft()
    {
        using var player = new Player("--language", "en");
        player.EnterLobby();
        player.ClickUntil("CitySpectator", shown: "UIHallSpectatorWonderful/txtCnt");
        player.Picture("watch-list");
        player.CheckTexts();
        player.Click("Cups");
        player.WaitFor("bigshow/txtCnt");
        player.Picture("watch-cups");
        player.CheckTexts();
        player.Click("bigshow");
        player.Click("UIPopupDialog/Btn1");
        player.WaitFor("Button_LeaveWatch");
        player.Picture("watch-match");
        player.Click("Button_LeaveWatch");
        player.Click("UIPopupDialog/Btn1");
        player.WaitFor("CitySpectator");
        player.Close();
    }
}
