/*
 * Plays team matches in which one player lends a piece to the mate. The first test opens a
 * prepared match directly and needs one player; the second brings two friends together on a
 * server, from following and invitation through the match and back to the team lobby. In both, a
 * card is dragged from the shop to the board, the shop is closed, and only then is the piece
 * dragged on to be lent.
 */
using Mirevo.Engine;

namespace Mirevo.PlayTests;

public class TeamTests
{
    /// <summary>
    /// The first card on offer in the shop. Its absence also tells that the shop has closed.
    /// </summary>
    const string Card = "HeroSelectPoint/UIHeroSelectPanel/ViewPanel/Content/0";

    [Fact]
    public void APieceIsLentAndTheMateIsVisited()
    {
        using var player = new Player("--show", "match-team:7@still");
        player.WaitFor(Card);
        player.Press(KeyCode.F4);
        // What Drag returns is where the later drag starts, so the piece needs no name of its own
        // on the board.
        var piece = player.Drag(Card, 200, 270);
        player.Until(() => player.Read("Text_ChessmanCount") == "1/1", "the piece on the board");
        player.Click("Button_Store");
        player.WaitUntilGone(Card);
        player.Insist(() => // the camera moves when the shop goes
        {
            player.Drag(piece, 550, 15);
            // This only reports that a drag was made; whether it worked is decided by the bubble
            // in the second function.
            return true;
        }, () => player.Sees("UIBattlePlayerElement_0/Bubble"), "the piece to be lent");
        player.Picture("team-lent");

        player.Click("SimpleContent/UIBattlePlayerElement_1");
        player.WaitFor("Button_BackHost");
        player.CheckTexts();
        player.Close();
    }

    /// <summary>From the invitation to the lobby, where they still are a team.</summary>
    [Fact]
    public void TwoFriendsShareAPieceAndGiveUpTogether()
    {
        using var server = new ServerApart();
        using var marlow = new Player(server.Options);
        using var odette = new Player(server.Options);
        marlow.EnterLobby();
        odette.EnterLobby("Odette");
        // Entering the lobby once has given both an account. Their level is set while neither game
        // runs, and the restart brings them in with it.
        marlow.Close();
        odette.Close();
        server.SetLevel(8); // beginners have no teams
        marlow.Restart();
        odette.Restart();
        // The id is read from Odette's own screen. Following her comes before the search for her
        // among the friends.
        marlow.Follow(odette.ReadId());
        marlow.ClickUntil("CityMode", shown: "Classic");
        marlow.Click("Team", 1);
        marlow.Click("Team battle");
        marlow.ClickUntil("CityFriendButton", shown: "FilterInputField");
        marlow.Type("Odette", into: "FilterInputField");
        marlow.Click("TeamBtn");
        odette.Click("BtnAccept");
        odette.WaitFor("Unready");
        marlow.Press(KeyCode.Escape);
        marlow.WaitUntilGone("FriendsScrollView");
        marlow.Click("rootNormal/buttonClick");

        server.HoldRound(marlow);
        odette.WaitFor(Card);
        var piece = marlow.Drag(Card, 200, 270);
        marlow.Until(() => marlow.Read("Text_ChessmanCount") == "1/1", "the piece on the board");
        marlow.Click("Button_Store");
        marlow.WaitUntilGone(Card);
        marlow.Insist(() =>
        {
            marlow.Drag(piece, 550, 15);
            return true;
        }, () => marlow.Sees("UIBattlePlayerElement_0/Bubble"), "the piece to be lent");
        odette.ClickUntil("Button_Store", shown: "Button_Chat");
        odette.Click("Button_Chat");
        odette.WaitFor("Others/Bubble");
        Assert.DoesNotContain("/", odette.Read("TxtTime")); // only other days have a date
        odette.Picture("team-borrowed");
        odette.Click("UIChat/frame/BtnClose");

        server.PlayToRound(marlow, 5);
        // Odette asks to give up, and Marlow has to agree before the two can leave the match.
        odette.Click("Button_Set");
        odette.Click("Button_Surrender");
        odette.Click("UIPopupDialog/Btn1");
        marlow.Click("GiveUpTip/Button_Confire");
        foreach (var player in (Player[])[marlow, odette])
        {
            player.Click("Button_OverStage");
            player.Click("UIPopupDialog/Btn1");
            player.ClickUntil("BtnNext", shown: "BtnClose");
            player.Click("BtnClose");
        }
        // Both words must be visible at the same moment, so a lobby that shows just one of them
        // isn't enough.
        odette.Until(() => odette.Sees("Ready") && odette.Sees("Marlow"), "the team in the lobby");
        odette.Picture("team-again");
        marlow.Close();
        odette.Close();
    }
}
