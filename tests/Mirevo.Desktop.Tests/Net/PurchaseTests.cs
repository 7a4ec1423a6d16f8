namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public sealed class PurchaseTests
{
    const uint Chest = 3286;

    /// <summary>The server has sold the chest, and the link ends before its answer arrives.</summary>
    [Fact]
    public void APurchaseWhoseAnswerGetsLostIsShownAndPaidOnce()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        var bag = BagDataMgr.Instance;
        var price = bag.GetMallGoodsDataById(Chest, mallGoodId: true)!.ListMallConsume[0];
        var (candy, chests) = (bag.GetGoodsCountByType(ITEMTYPE.Money), bag.GetGoodsCount(price.goodsData!.ID, ""));
        var answers = 0;
        bag.BoughtDlg.Add(_ => answers++);
        bag.OnBuyMallGoods(price, 1);
        game.BreakLink();
        game.RunUntil(() => answers == 1);
        Assert.Equal((candy - price.GetMallGoodsPrice(1), chests + 1),
            (bag.GetGoodsCountByType(ITEMTYPE.Money), bag.GetGoodsCount(price.goodsData.ID, "")));
        game.RunUntil(() => !UIScreenLock.IsVisable); // the chest is opened at once
    }

    /// <summary>The page of a group buy knows at once that the package waits there, and when it has been collected.</summary>
    [Fact]
    public void APackageOfTheGroupIsCollectedWhereItWasBought()
    {
        using var game = new OnlineGame(withConfig: true, allEvents: true);
        using var host = new TestHost();
        host.Answers[HostCalls.doGetPayChannelId] = _ => (int)CHANELTYPE.Sv;
        game.EnterLobby();
        UIHallActivity.ShowUI(AttachTab.UIHallGroupBuy);
        game.After(.1f);
        var (pack, chests) = (UIHallActivity.Instance.Node.GetBelow<UIHallGroupBuy>()!.Pack, BagDataMgr.Instance.GetGoodsCount(Chest));
        var price = pack.BuyOrGetText.Content;
        pack.BuyOrGet();
        game.RunUntil(() => host.Of("doPay").Count == 1);
        game.ConfirmPayment();
        game.RunUntil(() => pack.BuyOrGetText.Content == Localization.GetText("Common_Get"));
        Assert.Equal(chests, BagDataMgr.Instance.GetGoodsCount(Chest));
        pack.BuyOrGet();
        game.RunUntil(() => pack.BuyOrGetText.Content == price);
        Assert.Equal((chests + 3, false), (BagDataMgr.Instance.GetGoodsCount(Chest), pack.RedNotice.ActiveSelf));
    }

    /// <summary>The bag leaves out goods without art, so whoever bought them would have paid for nothing.</summary>
    [Fact]
    public void WhatTheMallSellsStaysInTheBag()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        var sold = BagDataMgr.Instance.Offers.ByTab.Values.SelectMany(offers => offers).Select(offer => offer.GoodsData).ToList();
        Assert.Contains(sold, goods => goods.Type == ITEMTYPE.ItWorkshopTicket);
        Assert.All(sold, goods => Assert.True(BagDataMgr.Instance.AddGoods(new CSDTItem { Id = goods.ID, Count = 1 }) > 0, goods.Name));
    }

    /// <summary>The player looks at the shelf meanwhile, and needn't leave it to see the next sale.</summary>
    [Fact]
    public void AtMidnightTheShelfShowsTheSaleOfTheNewWeek()
    {
        const uint boards = 3;
        var clock = new FakeClock(DateTimeOffset.Parse("2027-01-04T04:59:58Z")) { Zone = "America/New_York" }; // a Sunday there
        Util.Clock = clock;
        try
        {
            using var game = new OnlineGame(withConfig: true, change: options => options with { Clock = clock });
            game.EnterLobby();
            game.Settle(); // all departments are loaded one by one
            UIHallMallGeneral.ShowUI(BagDataMgr.Instance.GetMallTab(boards));
            game.RunUntil(() => OnSale() != "");
            var old = OnSale();
            clock.Advance(5); // the server tells of a new day a moment after midnight
            game.RunUntil(() => OnSale() != old && OnSale() != "");
        }
        finally { Util.Clock = TimeProvider.System; }

        static string OnSale() => string.Join(' ', UIHallMallGeneral.Instance.Node.GetAllBelow<UIMallGoods>()
            .Where(static card => card.Node.ActiveInTree && card.Tags[2]!.ActiveSelf).Select(static card => card.txtName.Content));
    }

    /// <summary>Each end says why, and the next purchase can begin at once.</summary>
    [Theory]
    [InlineData("onPayCancel", "Pay_PayCancel")]
    [InlineData("onPayFailed", "Pay_PayFail")]
    public void WhoeverDoesNotPayCanTryAgain(string end, string reason)
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        using var host = new TestHost();
        var pack = ShopMgr.Instance.GetChargeDataById(1)!;
        for (var attempt = 1; attempt <= 2; attempt++)
        {
            PayManager.StartPay(pack);
            game.RunUntil(() => host.Of("doPay").Count == attempt);
            UIPopupTips.Hide();
            host.Post(end, "");
            game.RunUntil(() => PayManager.Instance.PayInfo == null);
            Assert.False(UIScreenLock.IsVisable);
            Assert.Equal(Localization.GetText(reason, true), UIPopupTips.Instance.Node.GetAllBelow<Text>().First().Content);
        }
    }

    /// <summary>The game has stopped waiting when the player pays at last.</summary>
    [Fact]
    public void WhoeverPaysLateGetsTheDonutsAllTheSame()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        using var host = new TestHost();
        PayManager.StartPay(ShopMgr.Instance.GetChargeDataById(1)!);
        game.RunUntil(() => host.Of("doPay").Count == 1);
        for (var waited = 0; waited < 32 && PayManager.Instance.PayInfo != null; waited++)
        {
            game.After(.99f);
            game.Until(() => !game.Hall.Network.IsWaittingMsg(CSMsgID.RspHeart)); // the server's time is another one
        }
        Assert.Equal((null, false), (PayManager.Instance.PayInfo, UIScreenLock.IsVisable));
        var donuts = BagDataMgr.Instance.GetGoodsCountByType(ITEMTYPE.Diamond);
        game.Hall.Network.Pretend(CSMsgID.NtfPay,
            new CSNtfPay { OrderId = "late", GoodsId = 1, DiamondAwards = { new Award { Id = 1001, Count = 60 } } });
        game.Until(() => BagDataMgr.Instance.GetGoodsCountByType(ITEMTYPE.Diamond) == donuts + 60);
        Assert.Equal(donuts, BagDataMgr.Instance.DonutsShowValue); // they fly there later
        UIPopupAward.DestroyInstance();
        game.After(.1f);
        game.After(.1f);
        Assert.Equal(donuts + 60, BagDataMgr.Instance.DonutsShowValue); // without a counter on the screen
    }

    /// <summary>Cut off, empty, or not signed by anybody: nothing is delivered, the screen is free, and the player may go on.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("[1]")]
    [InlineData("""{"dataSignature":"x","purchaseDa""")]
    [InlineData("""{"dataSignature":"x","purchaseData":"{\"orderId\":\"1\"}"}""")]
    public void BadReceiptsBringNothing(string receipt)
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        using var host = new TestHost();
        host.Answers[HostCalls.doGetPayChannelId] = _ => (int)CHANELTYPE.GooglePay;
        PayManager.StartPay(ShopMgr.Instance.GetChargeDataById(201)!);
        host.Post("onQuerySkusDone", "{}");
        game.RunUntil(() => host.Of("doPay").Count == 1);
        var donuts = BagDataMgr.Instance.GetGoodsCountByType(ITEMTYPE.Diamond);
        Assert.True(UIScreenLock.IsVisable);
        host.Post("onPaymentSuccess", receipt);
        game.RunUntil(() => !UIScreenLock.IsVisable);
        Assert.Equal(donuts, BagDataMgr.Instance.GetGoodsCountByType(ITEMTYPE.Diamond));
        Assert.Empty(host.Of(HostCalls.doConsumePurechase));
    }
}
