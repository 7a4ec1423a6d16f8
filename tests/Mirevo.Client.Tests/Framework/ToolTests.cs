namespace Mirevo.Client.Tests.Framework;

[Collection(nameof(Game))]
public class ToolTests : IDisposable
{
    readonly Game _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void RetriesAsOftenAsAllowed()
    {
        var runner = new RetryRunner();
        var task = new Task();
        runner.AddTask(task, "x", 3);
        Assert.True(runner.SetTaskError(task.Handle!) && runner.SetTaskError(task.Handle!));
        Assert.False(runner.SetTaskError(task.Handle!));
        Assert.Equal(["0x", "1x", "2x"], task.Starts);
        Assert.Throws<InvalidOperationException>(() => runner.SetTaskError(task.Handle!));
    }

    [Fact]
    public void RateLimitLetsRefusedCallsNotPutItOff()
    {
        var now = 100.0;
        Time.Clock = () => now;
        Assert.True(Allowed());
        now += .4;
        Assert.False(Allowed());
        now += .2;
        Assert.True(Allowed());
        Assert.False(Allowed());
        Assert.True(Util.OperateCD.RemoveOperate("key") && Allowed());

        static bool Allowed() => Util.OperateCD.IsOperate("key", 500);
    }

    [Fact]
    public void MillisecondsGoOnAfterWeeks()
    {
        var now = 40 * 86400.0;
        Time.Clock = () => now;
        var before = Util.mtime;
        now += 1.5;
        Assert.Equal(1500, Util.mtime - before);
    }

    [Fact]
    public void NumbersAndPicks()
    {
        Assert.Equal((10, 3), (MathUtility.Clamp(5, 10, 3), MathUtility.Clamp(12, 10, 3)));
        Assert.Equal((16u, 1u, 0u),
            (MathUtility.NextPowerOfTwo(8), MathUtility.NextPowerOfTwo(0), MathUtility.NextPowerOfTwo(uint.MaxValue)));
        Assert.Equal((669, 4999), (MathUtility.PrimAry.Length, MathUtility.PrimAry[^1]));
        var list = new List<string> { "3a", "1", "3b", "2" };
        list.InsertionSort((a, b) => a[0] - b[0]);
        Assert.Equal(["1", "2", "3a", "3b"], list);
        list.TryRemoveSwapBack("1");
        Assert.Equal(["3b", "2", "3a"], list);

        IdWeight[] weights = [new() { Id = 1 }, new() { Id = 2, Weight = 0 }, new() { Id = 3, Weight = 50 }];
        Assert.Equal((1u, 3u), (IdWeight.GetRandId(weights, new Fixed(99)), IdWeight.GetRandId(weights, new Fixed(100))));
        Assert.Equal(3u, IdWeight.GetRandId(weights, 1, new Fixed(99)));
        Assert.Throws<ArgumentException>(() => IdWeight.GetRandId(weights[1..2], new Fixed(0)));
    }

    [Theory]
    [InlineData(0, 0, true)] // a corner
    [InlineData(1, 0, true)] // an edge
    [InlineData(.5, .5, true)]
    [InlineData(5, 0, false)] // on the line of an edge, but outside
    [InlineData(3, -3, false)]
    [InlineData(0, 2.1, false)]
    public void TriangleKnowsItsPoints(double x, double y, bool isInside)
    {
        Vector2d[] corners = [new(0, 0), new(FixedMath.Two, 0), new(0, FixedMath.Two)];
        for (var i = 0; i < 3; i++)
            Assert.Equal(isInside,
                MathUtility.IsPointInTriangle(new Vector2d(x, y), corners[i], corners[(i + 1) % 3], corners[(i + 2) % 3]));
    }

    [Theory]
    [InlineData(1, 1, true)]
    [InlineData(1, 1.1, false)]
    [InlineData(3, 0, true)] // measured to the end
    [InlineData(3, .9, false)]
    public void CircleReachesTheSegment(double x, double y, bool reaches) =>
        Assert.Equal(reaches, MathUtility.IsCircleIntersectLineSeg(new Vector2d(x, y), FixedMath.One, Vector2d.Zero, new Vector2d(2.0, 0)));

    [Theory]
    [InlineData(2, 0x00, "rwbg")] // the bottom row comes first
    [InlineData(2, 0x20, "bgrw")]
    [InlineData(2, 0x30, "gbwr")]
    [InlineData(10, 0x20, "bbbb")]
    public void TgaPicturesBeginInAnyCorner(byte kind, byte corner, string expected)
    {
        byte[] head = [0, 0, kind, 0, 0, 0, 0, 0, 0, 0, 0, 0, 2, 0, 2, 0, 24, corner];
        byte[] pixels = kind == 10 ? [0x83, 255, 0, 0] : [255, 0, 0, 0, 255, 0, 0, 0, 255, 255, 255, 255];
        var picture = new TGALoader.TgaData([.. head, .. pixels]);
        Assert.Equal(expected, string.Concat(from y in new[] { 0, 1 } from x in new[] { 0, 1 } select Letter(picture.GetPixel(x, y))));
        Assert.Throws<InvalidDataException>(() => new TGALoader.TgaData([.. head, .. pixels[..^1]]));

        static char Letter(ByteColor color) => (color.R, color.G, color.B) switch
        {
            (0, 0, 255) => 'b',
            (0, 255, 0) => 'g',
            (255, 0, 0) => 'r',
            _ => 'w',
        };
    }

    [Fact]
    public void BitsWrapAndPredicatesCombine()
    {
        Assert.Equal(2u, Utility.ModifyBit(0, 33, Utility.BoolModifyType.True));
        Assert.Equal(1u, Utility.Modify(5, 4, Utility.BoolModifyType.False));
        Assert.False(Utility.Modify(true, Utility.BoolModifyType.Inverse));
        int[] numbers = [0, 1, 2, 3, 4];
        Utility.Shift(numbers, 2, 5, -1);
        Assert.Equal([0, 2, 3, 4, 4], numbers);
        Predicate<int> filter = number => number > 1;
        filter += number => number < 5;
        Assert.True(Utility.CheckAll(filter, 3) && Utility.CheckAll(null, 3) && Utility.CheckAny(filter, 7));
        Assert.False(Utility.CheckAll(filter, 7) || Utility.CheckAny(null, 3));
    }

    [Fact]
    public void NodesAreFoundMovedAndCleared()
    {
        var root = new Node("Root");
        var inner = new Node("B", new Node("A", root));
        inner.SetActive(false);
        Assert.Same(inner, Utility.FindGoByPath("?Root/A/B"));
        Assert.Null(Utility.FindGoByPath("Root/A/B"));
        Assert.Null(Utility.FindGoByPath("?Root/C"));
        Assert.True(Utility.CheckIsSameBranch(inner, root) && Utility.IsChildOf(inner, null));
        Assert.False(Utility.CheckIsSameBranch(inner, null) || Utility.IsChildOf(root, inner));

        root.SetLayer("UI");
        Assert.Equal(Layers.UI, inner.Layer);
        root.Position = Vector3.One;
        inner.ResetTransfrom(root);
        Assert.Equal(Vector3.One, inner.Position);
        root.RemoveAllChild("B");
        Assert.Equal([inner], root.Children);
        Assert.Equal(new Vector2(100, 100), Utility.UniformScale(new Vector2(100, 200), new Vector2(50, 50)));
    }

    class Task : RetryRunner.ITaskNode
    {
        public readonly List<string> Starts = [];
        public LinkedListNode<RetryRunner.RetryNode>? Handle;

        public void OnStart(LinkedListNode<RetryRunner.RetryNode> taskHandle, int retryCount, object? parameter)
        {
            Handle = taskHandle;
            Starts.Add($"{retryCount}{parameter}");
        }
    }

    class Fixed(long value) : IRandom
    {
        public long NextRandom() => value;
    }
}
