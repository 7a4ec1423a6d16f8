namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class WheelTests : IDisposable
{
    readonly TestPackage _package = new();
    readonly UIRotatePanel _wheel;
    readonly List<int> _told = [];

    public WheelTests()
    {
        _package.Add("UI/Templates/Common/UIDiscMoveItem", writer =>
        {
            var root = TemplateTree.NewRect("UIDiscMoveItem");
            var parts = TemplateTree.NewRect("parts");
            parts.SetParent(root, keepWorld: false);
            var item = root.Add<UIDiscMoveItem>();
            item.goUsing = item.goNew = item.GoodsItem = parts;
            writer.Add("UIDiscMoveItem", "template", TemplateWriter.Write(root, _ => null));
        });
        _package.Open();
        var node = new RectNode("wheel");
        _wheel = node.Add<UIRotatePanel>();
        _wheel.CenterPos = new RectNode("centre", node);
    }

    string Seen => string.Join(' ', _wheel.Node.Children.Where(child => child.ActiveSelf && child.Get<UIDiscMoveItem>() is not null)
        .Select(child => child.Get<UIDiscMoveItem>()!).OrderByDescending(item => item.Angle).Select(item => $"{item.Idx}"));

    public void Dispose() => _package.Dispose();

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
        _wheel.MoveItems(turn, bAdjust: count < 10);
        Assert.Equal(seen, Seen);
    }

    [Fact]
    public void ItemsLieOnTheWheel()
    {
        Show(12, 4);
        var chosen = _wheel.GetNearItem()!;
        Assert.Equal((4, -250f, 1f), (chosen.Idx, chosen.Tra.LocalPosition.X, chosen.Tra.LocalScale.X));
        var above = _wheel.Node.Find("1")!; // three steps of 30 degrees further down the arc's angles
        Assert.Equal(250, MathF.Abs(above.LocalPosition.Y), .01);
        Assert.Equal(.75f, above.LocalScale.X, .001);
        var other = GoodsData.Create(new ItemData(), 1)!;
        _wheel.Init([GoodsData.Create(new ItemData(), 1)!], other, null);
        Assert.Equal("", Seen);
    }

    [Fact]
    public void ClickedItemTurnsToTheFront()
    {
        Show(12, 0);
        _wheel.Node.Find("2")!.Get<UIDiscMoveItem>()!.OnClickGoods();
        _package.Game.Run(20);
        _wheel.Node.Find("11")!.Get<UIDiscMoveItem>()!.OnClickGoods(); // changes his mind
        _package.Game.Run(60);
        Assert.Equal([11], _told);
        Assert.Equal(180, _wheel.GetNearItem()!.Angle, .01);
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
        _wheel.OnPointerDown(pointer);
        _wheel.OnBeginDrag(pointer);
        _package.Game.Run();
        pointer.Position += new Vector2(0, way);
        _wheel.OnDrag(pointer);
        _wheel.OnEndDrag(pointer);
        _package.Game.Run(60);
        Assert.Equal([item], _told);
        Assert.Equal(180, _wheel.GetNearItem()!.Angle, .01);
    }

    [Fact]
    public void MarkReturnsWithTheItem()
    {
        Show(12, 0);
        _wheel.TraSelectTag = new RectNode("mark", _wheel.Node);
        var pointer = new PointerEvent();
        _wheel.OnBeginDrag(pointer);
        foreach (var way in (float[])[2, -2])
        {
            _package.Game.Run();
            pointer.Position += new Vector2(0, way);
            _wheel.OnDrag(pointer);
        }
        Assert.False(_wheel.TraSelectTag.ActiveSelf);
        _wheel.OnEndDrag(pointer);
        _package.Game.Run(60);
        Assert.True(_wheel.TraSelectTag.ActiveSelf);
    }

    void Show(int count, int chosen)
    {
        var goods = Enumerable.Range(0, count).Select(_ => GoodsData.Create(new ItemData(), 1)!).ToList();
        _wheel.Init(goods, goods[chosen], item => _told.Add(item.Idx));
    }
}
