namespace Mirevo.Client.Tests.Login;

[Collection(nameof(Game))]
public class LoginLimitTests
{
    /// <summary>Seconds at which the login failed, and how long the way is closed after the last of them.</summary>
    [Theory]
    [InlineData(new[] { 10, 20 }, 0)]
    [InlineData(new[] { 10, 20, 30 }, 60)]
    [InlineData(new[] { 10, 20, 101 }, 0)] // the first is forgotten
    [InlineData(new[] { 10, 20, 30, 95 }, 0)] // the time is over, and counting begins anew
    [InlineData(new[] { 10, 20, 30, 40 }, 60)]
    public void ThreeFailuresInAShortTimeCloseTheWay(int[] failures, int closed)
    {
        using var game = new Game();
        var (counter, now) = (new LoginStateCnt(eSDKLoginResult.Failed), 0);
        foreach (var failure in failures)
        {
            game.Run(1, failure - now);
            now = failure;
            counter.Add();
        }
        Assert.Equal(closed, counter.LimitRemainTime);
    }
}
