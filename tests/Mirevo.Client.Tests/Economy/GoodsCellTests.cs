namespace Mirevo.Client.Tests.Economy;

[Collection(nameof(Game))]
public sealed class GoodsCellTests : IDisposable
{
    const uint Candy = 1000, Avatar = 12005;

    readonly GameContent content = new();
    readonly UIGoodsItem cell;

    public GoodsCellTests()
    {
        UISystem.CreateInstance(); // it hears clicks
        var canvas = new RectNode("canvas") { Layer = Layers.UI };
        canvas.Add<Canvas>();
        canvas.Add<CanvasRaycaster>();
        cell = SceneObjectPoolMgr.Alloc<UIGoodsItem>()!;
        cell.Node.SetParent(canvas, keepWorld: false);
    }

    Node Count => cell.Get("txtCnt")!;

    public void Dispose() => content.Dispose();

    [Theory]
    [InlineData(0, "0")]
    [InlineData(1, null)]
    [InlineData(2, "2")]
    public void SingleItemsAreNotCounted(uint count, string? shown)
    {
        cell.InitUI(GoodsData.Create(Candy, 5), null, false);
        cell.InitUI(GoodsData.Create(Candy, count), null, false);
        Assert.Equal(shown, Count.ActiveSelf ? Count.Get<Text>()!.Content : null);
        cell.SetShowCount();
        Assert.True(Count.ActiveSelf);
        cell.SetShowCount(true, "1");
        Assert.False(Count.ActiveSelf);
    }

    [Fact]
    public void CellShowsRankPictureAndNameOfItsItem()
    {
        var item = GoodsData.Create(Avatar, 1)!;
        cell.SetOwnTag(true);
        cell.SetGray(true);
        cell.InitUI(item, null, false);
        Assert.Equal([$"ck_back_qua_{(int)item.Quality}", item.BaseData!.Icon, $"ck_border_qua_{(int)item.Quality}"],
            new[] { "picBack", "imgIcon", "imgQuaBorder" }.Select(name => cell.Get<Image>(name)!.Get<ImageRefHelper>()!.ResName));
        Assert.Equal((item.Name, 1f, false),
            (cell.Get<Text>("txtName")!.Content, cell.Get<Image>("imgIcon")!.Color.A, cell.Get("picOwnTag")!.ActiveSelf));
        Assert.Empty(content.Complaints);
    }

    /// <summary>A small cell has a count that can still be read.</summary>
    [Fact]
    public void CountGrowsWhileItsCellShrinks()
    {
        cell.Node.LocalScale = new Vector3(.6f);
        cell.InitUI(GoodsData.Create(Candy, 5), null, false);
        Assert.Equal(1.4f, Count.LocalScale.X, .001);
        cell.InitUI(GoodsData.Create(Candy, 6), null, false, adjustTxtSize: true);
        content.Game.Run(2);
        Assert.Equal(1 / .6f, Count.LocalScale.X, .001);
    }

    [Fact]
    public void ClickTellsTheCallerOrExplainsTheItem()
    {
        var told = 0;
        cell.InitUI(GoodsData.Create(Candy, 1), clicked => told += clicked == cell ? 1 : 0, false);
        content.Game.Run();
        content.Click(cell.Get<Button>("imgIcon")!);
        Assert.Equal((1, false), (told, UIPopupTipsExt.HasInstance));
        cell.SetFillParam(new UseDefaultClickGoods(GoodsData.Create(Candy, 1)!), 0);
        cell.OnClick();
        Assert.Equal((1, GoodsData.Create(Candy, 1)!.Name), (told, UIPopupTipsExt.Instance.TxtTitle.Content));
    }
}
