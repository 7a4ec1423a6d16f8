namespace Mirevo.Engine.Tests;

public class ValueTests
{
    [Fact]
    public void CurveHoldsItsEndsAndPassesItsKeys()
    {
        Assert.Equal(0, new Curve().At(3));
        var curve = new Curve(new CurveKey(1, 10), new CurveKey(0, 0), new CurveKey(2, 0));
        Assert.Equal([0, 0, 5, 10, 0], new[] { -1f, 0, .5f, 1, 9 }.Select(curve.At));
        Assert.Equal(.25f, Curve.Linear(0, 0, 2, 1).At(.5f), .0001f);
    }

    [Fact]
    public void RandomRangesKeepTheirEnds()
    {
        var rand = new Rand(1);
        var numbers = Enumerable.Range(0, 1000).Select(_ => rand.Range(2, 5)).Distinct().Order();
        Assert.Equal([2, 3, 4], numbers);
        Assert.Equal(4, rand.Range(4, 4));
    }

    [Theory]
    [InlineData("#FF8000", "FF8000FF")]
    [InlineData("12345678", "12345678")]
    [InlineData("#fff", "FFFFFFFF")]
    [InlineData("#12", null)]
    [InlineData("lantern", null)]
    public void ColorsAreReadFromHex(string text, string? expected)
        => Assert.Equal(expected, Color.TryParse(text, out var color) ? color.ToHex() : null);

    [Fact]
    public void TurnedBoundsHoldTheBox()
    {
        var turned = new Bounds(Vector3.Zero, new Vector3(2, 2, 2)).Transformed(Matrix4x4.CreateRotationY(MathF.PI / 4));
        Assert.Equal(2 * MathF.Sqrt(2), turned.Size.X, .001f);
        Assert.Equal(2, turned.Size.Y, .001f);
    }
}
