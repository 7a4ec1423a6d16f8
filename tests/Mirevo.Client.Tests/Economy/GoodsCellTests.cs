namespace Mirevo.Client.Tests.Economy;

[Collection(nameof(Game))]
public sealed class GoodsCellTests : IDisposable
{
    const uint Candy = 1000, Avatar = 12005;

    readonly GameContent _content = new();
    readonly UIGoodsItem _cell;

    public GoodsCellTests()
    {
        UISystem.CreateInstance(); // it hears clicks
        var canvas = new RectNode("canvas") { Layer = Layers.UI };
        canvas.Add<Canvas>();
        canvas.Add<CanvasRaycaster>();
        _cell = SceneObjectPoolMgr.Alloc<UIGoodsItem>()!;
        _cell.Node.SetParent(canvas, keepWorld: false);
    }

    Node Count => _cell.Get("txtCnt")!;

    public void Dispose() => _content.Dispose();

    [Theory]
    [InlineData(0, "0")]
    [InlineData(1, null)]
    [InlineData(2, "2")]
    public void SingleItemsAreNotCounted(uint count, string? shown)
    {
        _cell.InitUI(GoodsData.Create(Candy, 5), null, false);
        _cell.InitUI(GoodsData.Create(Candy, count), null, false);
        Assert.Equal(shown, Count.ActiveSelf ? Count.Get<Text>()!.Content : null);
        _cell.SetShowCount();
        Assert.True(Count.ActiveSelf);
        _cell.SetShowCount(true, "1");
        Assert.False(Count.ActiveSelf);
    }

    [Fact]
    public void CellShowsRankPictureAndNameOfItsItem()
    {
        var item = GoodsData.Create(Avatar, 1)!;
        _cell.SetOwnTag(true);
        _cell.SetGray(true);
        _cell.InitUI(item, null, false);
        Assert.Equal([$"ck_back_qua_{(int)item.Quality}", item.BaseData!.Icon, $"ck_border_qua_{(int)item.Quality}"],
            new[] { "picBack", "imgIcon", "imgQuaBorder" }.Select(name => _cell.Get<Image>(name)!.Get<ImageRefHelper>()!.ResName));
        Assert.Equal((item.Name, 1f, false),
            (_cell.Get<Text>("txtName")!.Content, _cell.Get<Image>("imgIcon")!.Color.A, _cell.Get("picOwnTag")!.ActiveSelf));
        Assert.Empty(_content.Complaints);
    }

    /// <summary>A small cell has a count that can still be read.</summary>
    [Fact]
    public void CountGrowsWhileItsCellShrinks()
    {
        _cell.Node.LocalScale = new Vector3(.6f);
        _cell.InitUI(GoodsData.Create(Candy, 5), null, false);
        Assert.Equal(1.4f, Count.LocalScale.X, .001);
        _cell.InitUI(GoodsData.Create(Candy, 6), null, false, adjustTxtSize: true);
        _content.Game.Run(2);
        Assert.Equal(1 / .6f, Count.LocalScale.X, .001);
    }

    [Fact]
    public void ClickTellsTheCallerOrExplainsTheItem()
    {
        var told = 0;
        _cell.InitUI(GoodsData.Create(Candy, 1), clicked => told += clicked == _cell ? 1 : 0, false);
        _content.Game.Run();
        _content.Click(_cell.Get<Button>("imgIcon")!);
        Assert.Equal((1, false), (told, UIPopupTipsExt.HasInstance));
        _cell.SetFillParam(new UseDefaultClickGoods(GoodsData.Create(Candy, 1)!), 0);
        _cell.OnClick();
        Assert.Equal((1, GoodsData.Create(Candy, 1)!.Name), (told, UIPopupTipsExt.Instance.TxtTitle.Content));
    }
}
