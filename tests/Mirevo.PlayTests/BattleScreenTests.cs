namespace Mirevo.PlayTests;

public class BattleScreenTests
{
    [Theory]
    [InlineData(1334, 750), InlineData(1920, 1080), InlineData(1024, 768)]
    public void EverythingCanBeReadInAnyWindow(int width, int height)
    {
        using var player = new Player("--show", "battle", "--size", $"{width}x{height}");
        player.WaitFor("-338");
        player.Picture($"battle-{width}x{height}");
        player.CheckTexts();
        player.Click("Refresh");
        player.Close();
    }
}
