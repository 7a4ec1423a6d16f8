namespace Mirevo.PlayTests;

public class CupTests
{
    /// <summary>Whoever signs up finds the own group waiting in a room, and its match begins when all are ready.</summary>
    [Fact]
    public void ASignUpLeadsIntoTheFirstMatch()
    {
        using var server = new ServerApart();
        using var player = new Player(server.Options);
        player.EnterLobby();
        player.Close();
        server.Change(static save => save.Base.Level = 5, DateTime.Today.AddHours(12)); // sign-up closes in the evening
        player.Restart();
        player.ClickUntil("UIToolBar/icon_trophy", shown: "UIHallTournament");
        player.Click("Lantern cup");
        player.Picture("cup");
        player.CheckTexts();
        player.Click("Sign up");
        player.Click("Play");
        player.WaitFor("UICreateTournamentRoom");
        player.Picture("cup-room");
        player.CheckTexts();
        player.Click("readyBtnText"); // the marks of those who are ready are called "Ready"
        player.WaitFor("UIHeroSelectPanel");
        player.Close();
    }
}
