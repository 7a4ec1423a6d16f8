namespace Mirevo.Client.Tests.Economy;

[Collection(nameof(Game))]
public sealed class MallPageTests : IDisposable
{
    readonly LobbyGame _lobby = new();

    public void Dispose() => _lobby.Dispose();

    /// <summary>The button can be pressed while the number still has the focus.</summary>
    [Fact]
    public void ThePriceFollowsATypedNumber()
    {
        new MallSamples().All[nameof(UIPopupMallBuy)]();
        _lobby.Run(1);
        var popup = UIPopupMallBuy.Instance;
        var price = popup.BuyBtn.txtCount;
        Assert.Equal("10,800", price.Content);
        popup.inputCount.Text = "7";
        Assert.Equal("8,400", price.Content);
        popup.inputCount.Text = "9999";
        Assert.Equal(("108,000", "9999"), (price.Content, popup.inputCount.Text));
    }

    /// <summary>The week of an offer can end while the player looks at it.</summary>
    [Fact]
    public void ALimitIsLiftedOnTheShelf()
    {
        const uint week = 604_800;
        new MallSamples().All[nameof(UIHallMall)]();
        _lobby.Run(1);
        var card = UIHallMall.Instance.Recommend.GetAllBelow<UIMallGoods>().First(static card => card.Node.ActiveInTree);
        var offer = BagDataMgr.Instance.DicMallGoods.Values.SelectMany(static tab => tab)
            .First(static offer => offer is { State: OfferState.ForSale, IsSale: false });
        var record = offer.MallGoodsData!;
        (record.MallGoods.SellCountLimit, record.MallGoods.SellCountResetInterval) = (2, week);
        (record.BuyCount, record.LastResetTime) = (2, Util.GetSvrUtcTime() - week + 60);
        card.InitUI(offer);
        Assert.Contains(">2<", card.txtBuyCount.Content);
        record.LastResetTime -= 100;
        _lobby.Run(2);
        Assert.Contains(">0<", card.txtBuyCount.Content);
    }

    /// <summary>Whoever has turned to an offer can look at it as long as at any other.</summary>
    [Fact]
    public void AdvertisedOffersTakeTurns()
    {
        const float half = 3.5f;
        new MallSamples().All[nameof(UIHallMall)]();
        _lobby.Run(1);
        var card = UIHallMall.Instance.Recommend.GetAllBelow<UIMallGMRecommendGoods>().First();
        var first = card.txtName.Content;
        _lobby.Run(half);
        Assert.Equal(first, card.txtName.Content);
        _lobby.Run(half);
        Assert.NotEqual(first, card.txtName.Content);
        var pointer = new PointerEvent { Position = new Vector2(100, 0) };
        ((IBeginDrag)card).OnBeginDrag(pointer);
        _lobby.Run(2 * half);
        pointer.Position = default;
        ((IEndDrag)card).OnEndDrag(pointer);
        _lobby.Run(half);
        Assert.Equal((first, 1, 0), (card.txtName.Content, card.Body.Alpha, card.Body.RectNode.AnchoredPosition.X));
    }

    /// <summary>The picture of the day shows a thing at once; the way back leads through its department and the mall.</summary>
    [Fact]
    public void AnAdvertisedThingIsPresented()
    {
        new MallSamples().All[nameof(UIHallMall)]();
        new CSDTNotice { SkipInterface = nameof(UIHallMallGeneral), JumpGoodsId = 10074 }.FollowToGoods();
        foreach (var isVisable in (Func<bool>[])[() => UIHallMallAwardShow.IsVisable, () => UIHallMallGeneral.IsVisable,
            () => UIHallMall.IsVisable])
        {
            _lobby.Run(3);
            Assert.True(isVisable());
            HallState.Instance.Fsm.GoBack();
        }
    }
}
