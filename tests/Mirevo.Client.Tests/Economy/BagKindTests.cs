/*
 * Drives the bag window through its pages and checks which goods are listed, in what order, and
 * which of them are marked as new or in use. A test logs in with the items it needs, opens a page
 * with UIHallBag.ShowUI and runs the lobby so that the list gets filled. Cells then gives the data
 * behind the list, while clicks go through the nodes on the screen.
 */
namespace Mirevo.Client.Tests.Economy;

[Collection(nameof(Game))]
public sealed class BagKindTests : IDisposable
{
    const uint Plain = 10500, Better = 10519, Frame = 13005, Avatar = 10001, Scarf = 17000, Item = 3286;

    readonly LobbyGame _lobby = new();

    /// <summary>
    /// The list keeps its data as rows of cells, which are joined here into one sequence in reading
    /// order. It is read anew at each call, so it follows a change of page, but it needs a list
    /// that has been filled before.
    /// </summary>
    static BagSellData[] Cells => [.. UIHallBag.Instance.svfGoods.ItemsParams!.Cast<BagSellData[]>().SelectMany(static row => row)];

    public void Dispose() => _lobby.Dispose();

    [Fact]
    public void WhatIsInUseStandsBeforeBetterThings()
    {
        LobbyGame.Login(login =>
        {
            // Both boards are owned and Plain is the one in use. It has to come first although
            // Better would otherwise stand before it.
            login.Items.Add([new CSDTItem { Id = Plain, Count = 1 }, new CSDTItem { Id = Better, Count = 1 }]);
            login.Base.Scene = Plain;
        });
        UIHallBag.ShowUI(AttachTab.UIHallBagChessBoard);
        _lobby.Run(1);
        Assert.Equal([Plain, Better], Cells.Take(2).Select(static cell => cell.Data.ID));
        Assert.Equal((true, false), (Cells[0].isNowUse, Cells[1].isNowUse));
    }

    [Fact]
    public void PortraitsAndFramesAreListsOfTheirOwn()
    {
        LobbyGame.Login(static login => login.Items.Add(new CSDTItem { Id = Frame, Count = 1 }));
        // Opening the bag with goods instead of a page leads to the list of their kind, so only
        // frames are expected. A click on the name of the other kind must then replace them, not
        // add to them.
        UIHallBag.ShowUI(BagDataMgr.Instance.GetGoodsData(Frame));
        _lobby.Run(1);
        Assert.Equal(ITEMTYPE.HeadPicFrame, Assert.Single(Cells.Select(static cell => cell.Data.Type).Distinct()));
        _lobby.Content.Click(UIHallBag.Instance.Kinds.Node.GetAllBelow<Text>()
            .First(static text => text.Content == GoodsData.TypeName(ITEMTYPE.HeadPic)));
        _lobby.Run(1);
        Assert.Equal(ITEMTYPE.HeadPic, Assert.Single(Cells.Select(static cell => cell.Data.Type).Distinct()));
        UIHallBag.ShowUI(AttachTab.UIHallBagProps);
        _lobby.Run(1);
        // The props page has no kinds to choose from, so their bar must be hidden again after a
        // page that used it.
        Assert.False(UIHallBag.Instance.Kinds.Node.ActiveSelf);
    }

    [Fact]
    public void WhatTheBagOpensItselfLeadsBack()
    {
        LobbyGame.Login(static login => login.Items.Add([new CSDTItem { Id = Item, Count = 1 }, new CSDTItem { Id = Frame, Count = 1 }]));
        UIHallBag.ShowUI(AttachTab.UIHallBagProps);
        UIHallBag.ShowUI(BagDataMgr.Instance.GetGoodsData(Frame)); // the chest had a frame in it
        // The first close only goes back to the props page from which the frame was opened. The
        // second one has nowhere to go back to and removes the window.
        UIHallBag.Instance.OnClose();
        _lobby.Run(1);
        Assert.True(UIHallBag.Instance.svfProps.Node.ActiveSelf);
        UIHallBag.Instance.OnClose();
        _lobby.Run(1);
        Assert.False(UIHallBag.HasInstance);
    }

    [Fact]
    public void OnlyPagesThatWereSeenHaveNoNewsAnyMore()
    {
        var bag = BagDataMgr.Instance;
        LobbyGame.Login(static login => login.Items.Add([new CSDTItem { Id = Item, Count = 1 }, new CSDTItem { Id = Frame, Count = 1 }]));
        foreach (var id in (uint[])[Item, Frame])
            bag.AddNewGetGoods(bag.GetGoodsData(id));
        UIHallBag.ShowUI(AttachTab.UIHallBagSell);
        _lobby.Run(1);
        // Being on the page isn't enough to lose the mark; it goes when the page is left. The
        // frame is therefore still new here and no longer new after the switch, while the other
        // item keeps its mark.
        Assert.Equal((true, true), News());
        UIHallBag.ShowUI(AttachTab.UIHallBagChessBoard);
        Assert.Equal((true, false), News());

        (bool Item, bool Frame) News() => (bag.IsNewGetGoods(Item), bag.IsNewGetGoods(Frame));
    }

    [Fact]
    public void ClothesAreTriedOnUntilAClickBesideThem()
    {
        LobbyGame.Login(static login => login.Items.Add(new CSDTItem { Id = Scarf, Count = 1 }));
        UIHallBag.ShowUI(AttachTab.UIHallBagChessPlayerDecorate);
        _lobby.Run(1);
        Assert.Equal((Scarf, false), (Cells[0].Data.ID, Cells[0].isChoose));
        Click(UIHallBag.Instance.svfGoods.Node.GetBelow<UIBagSellItem>()!.Node);
        Assert.Equal((true, true), (Cells[0].isChoose, UIHallBag.Instance.btnApply.ActiveSelf));
        Assert.Contains("dress/scarf01", BagDataMgr.Instance.GetUsingChessPlayer()!
            .GetDecorateModelResExc(ITEMTYPE.ChessPlayerWear, Cells[0].Data.ModelRes));
        // This clicks the list itself and not a cell in it, which drops the choice and hides the
        // button again.
        Click(UIHallBag.Instance.svfGoods.Node);
        Assert.Equal((false, false), (Cells[0].isChoose, UIHallBag.Instance.btnApply.ActiveSelf));
        Assert.Empty(_lobby.Content.Complaints);
    }

    /// <summary>Everybody can wear a scarf, but nobody puts it on an avatar that he doesn't have.</summary>
    [Fact]
    public void NewClothesMarkOnlyOwnAvatars()
    {
        var bag = BagDataMgr.Instance;
        LobbyGame.Login(static login => login.Items.Add([new CSDTItem { Id = Avatar, Count = 1 }, new CSDTItem { Id = Scarf, Count = 1 }]));
        bag.AddNewGetGoods(bag.GetGoodsData(Scarf));
        UIHallBag.ShowUI(AttachTab.UIHallBagChessPlayer);
        _lobby.Run(1);
        var shown = UIHallBag.Instance.svfGoods.Node.GetAllBelow<UIBagSellItem>().Where(static item => item.Node.ActiveInTree).ToList();
        // Without several avatars on the page, the count of one mark below would prove nothing.
        Assert.True(shown.Count > 1);
        Assert.Equal(1, shown.Count(static item => item.goNew.ActiveSelf));
    }

    /// <summary>
    /// Runs half a second after the click, so that the asserts see its effect.
    /// </summary>
    void Click(Node control)
    {
        _lobby.Content.Click(control);
        _lobby.Run(.5f);
    }
}
