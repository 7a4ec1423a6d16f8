namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public sealed class PaceTests : IDisposable
{
    readonly Func<double> _before = Time.Clock;
    double _now = 100;

    public PaceTests() => Time.Clock = () => _now;

    [Fact]
    public void HurryEndsWhenNobodyAsksForItAnyMore()
    {
        Pace.Hurry();
        _now += .4;
        Pace.Hurry();
        _now += .4;
        Assert.True(Pace.IsHurried);
        _now += .2;
        Assert.False(Pace.IsHurried);

        Pace.Hurry();
        Pace.Relax();
        Assert.False(Pace.IsHurried);
    }

    public void Dispose()
    {
        Pace.Relax();
        Time.Clock = _before;
    }
}
