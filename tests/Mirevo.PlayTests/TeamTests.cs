using Mirevo.Engine;

namespace Mirevo.PlayTests;

public class TeamTests
{
    [Fact]
    public void APieceIsLentAndTheMateIsVisited()
    {
        using var player = new Player("--show", "match-team:7");
        player.Until(() => player.Sees("Text_Money") && player.Read("Text_Money") == "3", "the first gold");
        player.Press(KeyCode.F4);
        var card = player.Find("HeroSelectPoint/UIHeroSelectPanel/ViewPanel/Content/0");
        player.Drag("HeroSelectPoint/UIHeroSelectPanel/ViewPanel/Content/0", 200, 270);
        player.Until(() => player.Read("Text_ChessmanCount") == "1/1", "the piece on the board");
        player.Click("Button_Store");
        player.WaitUntilGone("UIHeroSelectPanel/ViewPanel/Content/1");
        player.Drag(card with { X = card.X + 200, Y = card.Y + 270 }, 599, 71);
        player.Picture("team-lent");
        player.WaitFor("UIBattlePlayerElement_0/Bubble");
        player.Click("SimpleContent/UIBattlePlayerElement_1");
        player.WaitFor("Button_BackHost");
        player.Picture("team-mate");
        player.CheckTexts();
        player.Close();
    }
}
