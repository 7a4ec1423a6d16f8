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
        player.Drag("HeroSelectPoint/UIHeroSelectPanel/ViewPanel/Content/0", 800, 341);
        player.Picture("team-lent");
        player.Click("Button_Store");
        player.Picture("team-lent2");
        player.Click("SimpleContent/UIBattlePlayerElement_1");
        player.WaitFor("Button_BackHost");
        player.Picture("team-mate");
        player.CheckTexts();
        player.Close();
    }
}
