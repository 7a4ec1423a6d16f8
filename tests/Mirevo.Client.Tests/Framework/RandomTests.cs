namespace Mirevo.Client.Tests.Framework;

public class RandomTests
{
    [Fact]
    public void SeedDecidesTheSequence()
    {
        var (plain, zero, one) = (new FastRandom(), new FastRandom(), new FastRandom());
        zero.InitSeed(0);
        one.InitSeed(1);
        Assert.Equal(plain.NextRandom(), zero.NextRandom());
        var first = (long)(unchecked(33554433UL * 0x2545F4914F6CDD1D) & long.MaxValue);
        Assert.Equal(first, one.NextRandom());
        Assert.Equal((first, first), (one.CurrentRandom, FastRandom.RandomWithSeed(1)));
    }

    [Fact]
    public void RangesKeepTheirBounds()
    {
        var random = new FastRandom();
        var seed = random.CurrentSeed;
        Assert.Equal((0, 5, Vector2d.Zero), (random.NextInt(0), random.NextInt(5, 5), random.NextPosInRadius(0)));
        Assert.Equal(seed, random.CurrentSeed); // nothing was drawn

        var drawn = Enumerable.Range(0, 500).Select(_ => random.NextInt(3, 7)).ToHashSet();
        Assert.Equal([3, 4, 5, 6], drawn.Order());
        for (var i = 0; i < 500; i++)
        {
            Assert.InRange(random.NextPosInRadius(FixedMath.One, FixedMath.Two).Magnitude(), FixedMath.One - 8000, FixedMath.Two + 8000);
            var edge = random.NextPosOnRectEdge(Vector2d.Zero, 300, 200);
            Assert.True(edge is { x: 0 or 300, y: >= 0 and <= 200 } or { y: 0 or 200, x: >= 0 and <= 300 }, $"{edge.x} {edge.y}");
            var sample = new int[4];
            random.NextArray(10, 4, sample);
            Assert.Equal(sample.Order().Distinct(), sample);
            Assert.InRange(sample[3], 0, 9);
        }
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(.5, .5)]
    [InlineData(1, 1)]
    [InlineData(3, 1)]
    public void CurveRunsSmoothlyBetweenItsKeys(double time, double expected)
    {
        var line = new CurveLine();
        Assert.Equal(0, line.Evaluate(0));
        line.CopyFromAnimationCurve(new Curve(new CurveKey(0, 0), new CurveKey(1, 1)));
        Assert.Equal(FixedMath.DoubleToFix(expected), line.Evaluate(FixedMath.DoubleToFix(time)));
        Assert.Equal((float)expected, line.ToAnimationCurve().At((float)time));
    }

    [Fact]
    public void LineFitsItsPoints()
    {
        Fitting.Compute(new Vector2[] { new(0, 1), new(1, 3), new(2, 5) }, out var a, out var b);
        Assert.Equal((2f, 1f), (a, b));
        Fitting.Compute([1, 1], [2, 5], 2, out a, out b);
        Assert.Equal((0f, 2f), (a, b));
    }
}
