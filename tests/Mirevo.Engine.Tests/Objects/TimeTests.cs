namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public class TimeTests
{
    /// <summary>Who never closes the game sees the same fades as on the first day.</summary>
    [Fact]
    public void TheClockIsAsFineAfterMonths()
    {
        using var game = new Game();
        game.Run(1, seconds: 200 * 86400);
        for (var frame = 0; frame < 60; frame++)
        {
            var before = Time.UnscaledNow;
            game.Run(1, seconds: 1 / 60f);
            Assert.Equal(1 / 60.0, Time.UnscaledNow - before, .0001);
        }
    }
}
