using Mirevo.Engine;

namespace Mirevo.PlayTests;

public class DefeatTests
{
    /// <summary>The player never buys anything, and is out long before the others.</summary>
    [Fact]
    public void WhoIsOutSeesTheOwnPlace()
    {
        using var player = new Player("--show", "match:7");
        player.WaitFor("UIHeroSelectPanel");
        for (var phases = 0; phases < 200 && !player.Sees("ObjSelfFinish"); phases++)
            player.Press(KeyCode.F5);
        player.WaitFor("ObjSelfFinish");
        player.Picture("match-out");
        player.Close();
    }
}
