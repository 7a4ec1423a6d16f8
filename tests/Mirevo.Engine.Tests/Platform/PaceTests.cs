namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public sealed class PaceTests : IDisposable
{
    readonly Func<double> before = Time.Clock;
    double now = 100;

    public PaceTests() => Time.Clock = () => now;

    [Fact]
    public void HurryEndsWhenNobodyAsksForItAnyMore()
    {
        Pace.Hurry();
        now += .4;
        Pace.Hurry();
        now += .4;
        Assert.True(Pace.IsHurried);
        now += .2;
        Assert.False(Pace.IsHurried);

        Pace.Hurry();
        Pace.Relax();
        Assert.False(Pace.IsHurried);
    }

    public void Dispose()
    {
        Pace.Relax();
        Time.Clock = before;
    }
}
