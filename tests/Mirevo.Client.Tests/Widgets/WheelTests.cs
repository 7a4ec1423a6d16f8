namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class WheelTests : IDisposable
{
    readonly TestPackage package = new();
    readonly UIRotatePanel wheel;
    readonly List<int> told = [];

    public WheelTests()
    {
        package.Add("UI/Templates/Common/UIDiscMoveItem", writer =>
        {
            var root = TemplateTree.NewRect("UIDiscMoveItem");
            var parts = TemplateTree.NewRect("parts");
            parts.SetParent(root, keepWorld: false);
            var item = root.Add<UIDiscMoveItem>();
            item.goUsing = item.goNew = item.GoodsItem = parts;
            writer.Add("UIDiscMoveItem", "template", TemplateWriter.Write(root, _ => null));
        });
        package.Open();
        var node = new RectNode("wheel");
        wheel = node.Add<UIRotatePanel>();
        wheel.CenterPos = new RectNode("centre", node);
    }

    string Seen => string.Join(' ', wheel.Node.Children.Where(child => child.ActiveSelf && child.Get<UIDiscMoveItem>() is not null)
        .Select(child => child.Get<UIDiscMoveItem>()!).OrderByDescending(item => item.Angle).Select(item => $"{item.Idx}"));

    public void Dispose() => package.Dispose();

    [Theory]
    [InlineData(9, 2, 0, "0 1 2 3 4 5 6")]
    [InlineData(10, 2, 0, "8 9 0 1 2 3 4 5 6")]
    [InlineData(10, 2, -30, "7 8 9 0 1 2 3 4 5")]
    [InlineData(10, 2, 700, "1 2 3 4 5 6 7 8 9")]
    [InlineData(9, 2, 300, "3 4 5 6 7 8")]
    [InlineData(9, 2, -300, "0 1 2 3")]
    public void ArcIsFilledFromBothEnds(int count, int chosen, float turn, string seen)
    {
        Show(count, chosen);
        wheel.MoveItems(turn, bAdjust: count < 10);
        Assert.Equal(seen, Seen);
    }

    [Fact]
    public void ItemsLieOnTheWheel()
    {
        Show(12, 4);
        var chosen = wheel.GetNearItem()!;
        Assert.Equal((4, -250f, 1f), (chosen.Idx, chosen.Tra.LocalPosition.X, chosen.Tra.LocalScale.X));
        var above = wheel.Node.Find("1")!; // three steps of 30 degrees further down the arc's angles
        Assert.Equal(250, MathF.Abs(above.LocalPosition.Y), .01);
        Assert.Equal(.75f, above.LocalScale.X, .001);
        var other = GoodsData.Create(new ItemData(), 1)!;
        wheel.Init([GoodsData.Create(new ItemData(), 1)!], other, null);
        Assert.Equal("", Seen);
    }

    [Fact]
    public void ClickedItemTurnsToTheFront()
    {
        Show(12, 0);
        wheel.Node.Find("2")!.Get<UIDiscMoveItem>()!.OnClickGoods();
        package.Game.Run(20);
        wheel.Node.Find("11")!.Get<UIDiscMoveItem>()!.OnClickGoods(); // changes his mind
        package.Game.Run(60);
        Assert.Equal([11], told);
        Assert.Equal(180, wheel.GetNearItem()!.Angle, .01);
    }

    /// <summary>The faster the finger left, the further it runs; a wheel with ends stops there.</summary>
    [Theory]
    [InlineData(12, 0, -2, 1)]
    [InlineData(12, 0, -30, 4)]
    [InlineData(12, 0, 30, 8)]
    [InlineData(5, 2, -400, 4)]
    public void FlingEndsOnAnItem(int count, int chosen, float way, int item)
    {
        Show(count, chosen);
        var pointer = new PointerEvent();
        wheel.OnPointerDown(pointer);
        wheel.OnBeginDrag(pointer);
        package.Game.Run();
        pointer.Position += new Vector2(0, way);
        wheel.OnDrag(pointer);
        wheel.OnEndDrag(pointer);
        package.Game.Run(60);
        Assert.Equal([item], told);
        Assert.Equal(180, wheel.GetNearItem()!.Angle, .01);
    }

    [Fact]
    public void MarkReturnsWithTheItem()
    {
        Show(12, 0);
        wheel.TraSelectTag = new RectNode("mark", wheel.Node);
        var pointer = new PointerEvent();
        wheel.OnBeginDrag(pointer);
        foreach (var way in (float[])[2, -2])
        {
            package.Game.Run();
            pointer.Position += new Vector2(0, way);
            wheel.OnDrag(pointer);
        }
        Assert.False(wheel.TraSelectTag.ActiveSelf);
        wheel.OnEndDrag(pointer);
        package.Game.Run(60);
        Assert.True(wheel.TraSelectTag.ActiveSelf);
    }

    void Show(int count, int chosen)
    {
        var goods = Enumerable.Range(0, count).Select(_ => GoodsData.Create(new ItemData(), 1)!).ToList();
        wheel.Init(goods, goods[chosen], item => told.Add(item.Idx));
    }
}
