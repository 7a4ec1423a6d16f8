/*
 * Buys a hero's skin in the mall, puts it on from the bag and looks for it on the board of the
 * next match. The same player stays logged in from purchase to match, so what was put on must
 * reach the match through the server.
 */
using Mirevo.Engine;

namespace Mirevo.PlayTests;

public class HeroSkinTests
{
    const string Worn = "h01301:h013", FirstCard = "UIHeroSelectPanel/ViewPanel/Content/0";

    /// <summary>The hero wears it on its card, and on the board.</summary>
    [Fact]
    public void ABoughtSkinIsWornInTheNextMatch()
    {
        using var server = new ServerApart();
        using var player = new Player(server.Options);
        player.EnterLobby();
        player.ClickUntil("Mall", shown: "Hero skins");
        player.Click("Hero skins");
        player.Click("Toadstool Aunt");
        player.Click("300");
        player.Click("UIPopupMallTips/BtnOk");
        player.Click("UIPopupAward/AwardFullScreenShowPanel/row/btnGo");
        player.Click("Show in bag");
        player.Click("Use");
        // "Take off" in place of "Use" is the sign that the skin is on.
        player.WaitFor("Take off");
        player.CheckTexts();
        player.Picture("skin-worn");
        player.Press(KeyCode.Escape);
        player.Click("UIHallMallAwardShow/btnClose");
        player.Click("UIHallMallGeneral/btnClose");
        player.ClickUntil("Lobby", shown: "Custom room");
        player.Click("rootNormal/buttonClick");
        // The round is held so that the shop doesn't close before the card is dragged out.
        server.HoldRound(player);
        player.WaitFor("Knotwillow");
        player.Drag(FirstCard, 200, 270);
        player.Until(() => player.Read("Text_ChessmanCount") == "1/1", "the piece on the board");
        // The piece must be on the board before this is looked for, as a bought card alone
        // wouldn't prove it.
        player.WaitFor(Worn);
        player.Picture("skin-in-a-match");
        player.Close();
    }
}
