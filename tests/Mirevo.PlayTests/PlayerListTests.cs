using Mirevo.Engine;

namespace Mirevo.PlayTests;

public class PlayerListTests
{
    [Theory]
    [InlineData("en", 1024, 768), InlineData("zh", 1920, 1080)]
    public void AClickShowsAnotherBoardAndAButtonLeadsBack(string language, int width, int height)
    {
        using var player = new Player("--show", "match:7@still", "--language", language, "--size", $"{width}x{height}");
        player.WaitFor("HeroSelectPoint/UIHeroSelectPanel/ViewPanel/Content/0");
        player.Press(KeyCode.F4);
        player.ClickUntil("Button_Store", shown: "SimpleContent/UIBattlePlayerElement_2/Wide");
        player.Click("SimpleContent/UIBattlePlayerElement_2");
        player.WaitFor("Button_BackHost");
        player.CheckTexts();
        player.Click("Button_BackHost");
        player.WaitUntilGone("Button_BackHost");

        player.Click("Button_OpenDes");
        player.WaitFor("UIBattlePlayerInfoBarElement_7");
        player.Picture($"players-{language}");
        player.CheckTexts();
        player.Click("Button_CloseDes");
        player.WaitUntilGone("UIBattlePlayerInfoBarElement_7");

        player.Drag("UIBattlePlayerElement_3", 90, 0);
        player.WaitFor("UIBattlePlayerInfoBarElement_7");
        player.Drag("UIBattlePlayerInfoBarElement_3", -300, 0);
        player.WaitUntilGone("UIBattlePlayerInfoBarElement_7");

        player.Click("Button_Set");
        player.Click("Button_Setting");
        player.WaitFor("UIBattleSettings/frame");
        player.CheckTexts();
        player.Close();
    }
}
