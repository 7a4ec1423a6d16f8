/*
 * Follows one recommended line-up from the picture book into the world chat and on into a match.
 * It is shared, opened again from the player's own message and put to use there. The match must
 * then show it as the chosen one. The window is small, so that the checks of the texts are strict.
 */
using Mirevo.Engine;

namespace Mirevo.PlayTests;

public class PictureBookTests
{
    [Fact]
    public void ALineUpIsShownToAllOpenedAgainAndFollowedInTheNextMatch()
    {
        using var server = new ServerApart();
        using var player = new Player([.. server.Options, "--size", "1024x768"]);
        player.EnterLobby();
        player.ClickUntil("CityMailButton", shown: "UIPicGameManual");
        player.Click("Line-ups");
        player.Click("Recommended");
        player.Click("buttonDrop");
        player.Click("Official");
        player.Click("btnShare", 1); // the second one
        player.Click("BtnWorld");
        // The message opens the line-up, so it must have arrived in the chat with its content.
        player.Click("Own/Bubble");
        player.WaitFor("UIPicRecommendStrategy");
        player.CheckTexts();
        player.Picture("book-lineup");
        player.Click("Use");
        player.WaitFor("In use");
        player.Press(KeyCode.Escape);
        player.WaitUntilGone("UIHallPicBook");

        player.Click("rootNormal/buttonClick");
        server.HoldRound(player);
        player.Click("BtnRecommend");
        // The choice was made in the lobby and has to be known in the match.
        player.WaitFor("Chosen line-up");
        player.Click("All line-ups");
        player.WaitFor("UIPicBattleFormationRecommend");
        player.CheckTexts();
        player.Press(KeyCode.Escape);
        player.WaitUntilGone("UIBattlePicBook");
        player.Close();
    }
}
