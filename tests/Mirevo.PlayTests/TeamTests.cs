using Mirevo.Engine;

namespace Mirevo.PlayTests;

public class TeamTests
{
    const string Card = "HeroSelectPoint/UIHeroSelectPanel/ViewPanel/Content/0";

    [Fact]
    public void APieceIsLentAndTheMateIsVisited()
    {
        using var player = new Player("--show", "match-team:7");
        player.WaitFor(Card);
        player.Press(KeyCode.F4);
        var card = player.Find(Card);
        player.Until(() =>
        {
            if (!player.Sees(Card)) player.Click("Button_Store");
            else player.Drag(card, 200, 270);
            return player.Read("Text_ChessmanCount").StartsWith('1');
        }, "the piece on the board"); // it takes another round if a fight has begun

        player.Until(() =>
        {
            if (player.Sees(Card)) player.Click("Button_Store");
            else player.Drag(card with { X = card.X + 200, Y = card.Y + 270 }, 599, 71);
            return player.Sees("UIBattlePlayerElement_0/Bubble");
        }, "the piece between the boards");
        player.Picture("team-lent");

        player.Click("SimpleContent/UIBattlePlayerElement_1");
        player.WaitFor("Button_BackHost");
        player.CheckTexts();
        player.Close();
    }
}
