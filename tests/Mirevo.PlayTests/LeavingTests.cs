/*
 * Leaves matches in two ways: by giving up from the menu, and by logging in a second time
 * elsewhere. The server plays on to a wanted round in the first test, while the second just needs
 * a match that has begun.
 */
namespace Mirevo.PlayTests;

/// <summary>The ways out of a match before its end.</summary>
public class LeavingTests
{
    [Fact]
    public void WhoLeavesCanPlayAgainAtOnce()
    {
        using var server = new ServerApart();
        using var player = Player.Experienced(server);
        player.ClickUntil("First matches", shown: "Classic"); // beginners can't leave in the first rounds
        player.Click("Classic");
        player.Click("rootNormal/buttonClick");
        server.PlayToRound(player, 2);
        OpenMenuAndLeave();
        player.Click("UIPopupDialog/Btn1");
        player.Click("rootNormal/buttonClick");

        // This time the player stays to watch after giving up, so the later way out through
        // Button_OverStage is tried as well.
        server.PlayToRound(player, 5);
        OpenMenuAndLeave();
        player.Click("UIPopupDialog/Btn1");
        player.Click("Watch");
        player.Click("Button_OverStage");
        player.WaitFor("You are out. Leave and see the results?");
        player.Picture("leave-out");
        player.Click("UIPopupDialog/Btn1");
        player.GoOnToTheNextMatch();
        player.Until(() => player.Sees("Round 1"), "the first round of the next match");
        player.Close();

        // Opens the question alone; the caller answers it, as what follows differs between the two
        // matches.
        void OpenMenuAndLeave()
        {
            player.Click("Button_Set");
            player.Click("Button_Surrender");
        }
    }

    /// <summary>The match goes on with the program that was started last.</summary>
    [Fact]
    public void WhoEntersElsewhereIsLoggedOutOfTheMatch()
    {
        using var server = new ServerApart();
        using var player = new Player(server.Options);
        player.BeginMatch();
        player.Until(() => player.Sees("Round 1"), "the first round");
        // Made from the first player, this one enters the same account, and the first must stay
        // open to be told of it.
        using var other = new Player(player);
        player.WaitFor("You logged in on another device");
        player.WaitFor("UILogin");
        player.Picture("leave-elsewhere");
        // The second program lands in the running match without any click of its own.
        other.WaitFor("UIHeroSelectPanel");
        player.Close();
        other.Close();
    }
}
