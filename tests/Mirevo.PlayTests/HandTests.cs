using Mirevo.Engine;

namespace Mirevo.PlayTests;

public class HandTests
{
    [Fact]
    public void APieceIsBoughtPlacedAndSoldWithTheMouse()
    {
        using var player = new Player("--show", "match:7");
        player.Until(() => player.Sees("Text_Money") && player.Read("Text_Money") == "3", "the first gold");
        player.Press(KeyCode.F4);
        player.Press(KeyCode.F6); // the round must not end on a slow machine
        var card = player.Find("HeroSelectPoint/UIHeroSelectPanel/ViewPanel/Content/0");
        var (right, up) = (200, 270);
        player.Drag("HeroSelectPoint/UIHeroSelectPanel/ViewPanel/Content/0", right, up);
        player.Until(() => player.Read("Text_ChessmanCount") == "1/1", "the piece on the board");
        Assert.Equal("2", player.Read("Text_Money"));
        player.Picture("hand-placed");

        player.Click("Button_Store");
        player.WaitUntilGone("UIHeroSelectPanel/ViewPanel/Content/1");
        player.Drag(card with { X = card.X + right, Y = card.Y + up }, -80, -up);
        player.Until(() => player.Read("Text_ChessmanCount") == "0/1", "the piece to be sold");
        Assert.Equal("3", player.Read("Text_Money"));
        player.CheckTexts();
        player.Close();
    }
}
