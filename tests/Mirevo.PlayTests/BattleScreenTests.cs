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

    [Fact]
    public void TheWindowCanBeResizedInTheMiddleOfAFight()
    {
        using var player = new Player("--show", "battle");
        player.WaitFor("-338");
        foreach (var (width, height) in (ReadOnlySpan<(int, int)>)[(1600, 700), (640, 480), (40, 40), (900, 1200), (1334, 750)])
        {
            player.Resize(width, height);
            player.Picture($"battle-resized-{width}x{height}");
        }
        player.CheckTexts();
        player.Click("Refresh");
        player.Close();
    }
}
