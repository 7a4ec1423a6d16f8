/*
 * Finds running matches from the lobby, watches them and returns. The first test needs one player,
 * who looks through the lists and leaves a cup match early. The second puts two players on one
 * server: Odette plays, while Marlow follows her and watches until the result.
 */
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
        // The same dialog button confirms going in here and leaving further down.
        player.Click("UIPopupDialog/Btn1");
        player.WaitFor("Button_LeaveWatch");
        player.Picture("watch-match");
        player.Click("Button_LeaveWatch");
        player.Click("UIPopupDialog/Btn1");
        player.WaitFor("CitySpectator");
        player.Close();
    }

    /// <summary>Both see the same board, and how the match ends.</summary>
    [Fact]
    public void AFriendIsWatchedToTheEnd()
    {
        using var server = new ServerApart();
        using var odette = new Player(server.Options);
        using var marlow = new Player(server.Options);
        odette.EnterLobby("Odette");
        marlow.EnterLobby();
        // This has to come first, as the match is later picked from the list "Following".
        marlow.Follow(odette.ReadId());

        odette.Click("rootNormal/buttonClick");
        server.HoldRound(odette);
        odette.Drag("UIHeroSelectPanel/ViewPanel/Content/0", 200, 270);
        odette.Until(() => odette.Read("Text_ChessmanCount") == "1/1", "the piece");
        marlow.ClickUntil("CitySpectator", shown: "Following");
        marlow.Click("Following");
        marlow.Click("Odette");
        marlow.Click("UIPopupDialog/Btn1");
        marlow.WaitFor("Button_LeaveWatch");
        // Marlow has placed nothing himself, and Odette's piece stood before he came in. The count
        // of 1/1 therefore has to come from the state of the board that he gets on entry.
        marlow.Until(() => marlow.Read("Text_ChessmanCount") == "1/1", "the piece of the other");
        marlow.Picture("watch-friend");
        // Only Odette's game is played on; Marlow's end screen has to come from what he watches.
        server.PlayUntil(odette, "To the lobby");
        marlow.WaitFor("Won - lost");
        marlow.Picture("watch-friend-end");
        marlow.Click("Continue");
        marlow.WaitFor("CitySpectator");
        odette.Close();
        marlow.Close();
    }
}
