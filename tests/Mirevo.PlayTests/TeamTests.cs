using Mirevo.Engine;

namespace Mirevo.PlayTests;

public class TeamTests
{
    const string Card = "HeroSelectPoint/UIHeroSelectPanel/ViewPanel/Content/0";

    [Fact]
    public void APieceIsLentAndTheMateIsVisited()
    {
        using var player = new Player("--show", "match-team:7@still");
        player.WaitFor(Card);
        player.Press(KeyCode.F4);
        var piece = player.Drag(Card, 200, 270);
        player.Until(() => player.Read("Text_ChessmanCount") == "1/1", "the piece on the board");
        player.Click("Button_Store");
        player.WaitUntilGone(Card);
        player.Insist(() => // the camera moves when the shop goes
        {
            player.Drag(piece, 550, 15);
            return true;
        }, () => player.Sees("UIBattlePlayerElement_0/Bubble"), "the piece to be lent");
        player.Picture("team-lent");

        player.Click("SimpleContent/UIBattlePlayerElement_1");
        player.WaitFor("Button_BackHost");
        player.CheckTexts();
        player.Close();
    }
}
