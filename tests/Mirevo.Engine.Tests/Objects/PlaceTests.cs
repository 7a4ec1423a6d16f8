namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public class PlaceTests : IDisposable
{
    readonly Game _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TurnsAreLeftHanded()
    {
        var node = new Node { Angles = new Vector3(0, 90, 0) };
        Near(Vector3.UnitX, node.Forward);
        node.Angles = new Vector3(90, 0, 0);
        Near(-Vector3.UnitY, node.Forward);
        node.LookAt(new Vector3(-3, 0, 0));
        Near(-Vector3.UnitX, node.Forward);
        Near(new Vector3(0, 270, 0), node.Angles);
        node.Angles = new Vector3(30, 50, 70);
        Near(new Vector3(30, 50, 70), node.Angles);
    }

    [Fact]
    public void ReparentingKeepsTheWorldPlaceUnlessToldOtherwise()
    {
        var parent = new Node { Position = new Vector3(1, 2, 3), Angles = new Vector3(0, 90, 0), LocalScale = new Vector3(2) };
        var child = new Node { Position = new Vector3(5, 5, 5) };
        var version = child.Version;
        child.Parent = parent;
        Near(new Vector3(5, 5, 5), child.Position);
        Near(Vector3.One, child.Scale);
        Assert.NotEqual(version, child.Version);
        version = child.Version;
        parent.Position += Vector3.UnitX;
        Near(new Vector3(6, 5, 5), child.Position);
        Assert.NotEqual(version, child.Version);
        child.SetParent(null, keepWorld: false);
        Near(child.LocalPosition, child.Position);
        Assert.Throws<InvalidOperationException>(() =>
        {
            child.Parent = parent;
            parent.Parent = child;
        });
    }

    // Parent: 200 x 100, pivot in its middle. Expected: lower left corner in the parent's space, and size.
    [Theory]
    [InlineData("0,0 0,0", "0,0", "10,20", "30,40", "-90,-30 30x40")]
    [InlineData("1,1 1,1", "1,1", "-10,-20", "30,40", "60,-10 30x40")]
    [InlineData("0,0 1,1", ".5,.5", "0,0", "-20,-20", "-90,-40 180x80")]
    [InlineData("0,.5 1,.5", "0,.5", "5,0", "-10,30", "-95,-15 190x30")]
    public void RectFollowsAnchors(string anchors, string pivot, string position, string size, string expected)
    {
        var parent = new RectNode("parent") { SizeDelta = new Vector2(200, 100) };
        var child = new RectNode("child", parent)
        {
            AnchorMin = V(anchors.Split(' ')[0]), AnchorMax = V(anchors.Split(' ')[1]), Pivot = V(pivot),
            AnchoredPosition = V(position), SizeDelta = V(size),
        };
        Assert.Equal(expected, Told(child));

        var (min, max) = (child.OffsetMin, child.OffsetMax);
        (child.OffsetMin, child.OffsetMax) = (min, max);
        Assert.Equal(expected, Told(child));

        parent.SetSize(Axis.Horizontal, 400);
        parent.SetSize(Axis.Horizontal, 200);
        Assert.Equal(expected, Told(child));

        child.Position += new Vector3(7, 0, 0);
        Assert.Equal(V(position) + new Vector2(7, 0), child.AnchoredPosition);

        child.SetInset(Edge.Right, 10, 50);
        Assert.Equal(90, child.LocalPosition.X + child.Rect.Right, .001f);
        Assert.Equal(50, child.Size.X, .001f);

        static string Told(RectNode node)
            => $"{node.LocalPosition.X + node.Rect.X:0.##},{node.LocalPosition.Y + node.Rect.Y:0.##} {node.Size.X:0.##}x{node.Size.Y:0.##}";
    }

    static Vector2 V(string text)
    {
        var parts = text.Split(',');
        return new Vector2(float.Parse(parts[0]), float.Parse(parts[1]));
    }

    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < .002f, $"expected {expected}, was {actual}");
}
