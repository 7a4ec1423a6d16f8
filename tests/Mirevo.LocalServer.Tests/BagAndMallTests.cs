using Google.Protobuf;
using Mirevo.LocalServer.Accounts;
using Msg;

namespace Mirevo.LocalServer.Tests;

/// <summary>What the windows of bag and mall rely on.</summary>
public class BagAndMallTests
{
    static IEnumerable<MallGoodsData> Offers(BareClient client, int tab) =>
        client.Ask(CSMsgID.ReqGetMallGoods,
            new() { GetMallGoods = new() { MallTabId = tab } }).GetMallGoods.MallTabs.Values.SelectMany(t => t.MallGoods)
                .Select(g => g.MallGoods);

    [Fact]
    public void GoodsAreOnTheShelf()
    {
        using var server = new ServerFixture(withConfig: true);
        using var client = server.Connect("anna", out _);
        Assert.All(Offers(client, 2), goods => Assert.True(goods.ShowBeginTime > 0 || goods.ShowEndTime > 0));
    }

    [Fact]
    public void TabZeroMeansAll()
    {
        using var server = new ServerFixture(withConfig: true);
        using var client = server.Connect("anna", out _);
        Assert.NotEmpty(Offers(client, 0));
    }

    [Fact]
    public void AnAvatarIsChosenByItsRow()
    {
        using var server = new ServerFixture(withConfig: true);
        using var client = server.Connect("anna", out _);
        Assert.Equal(RESULT.Success, client.Ask(CSMsgID.ReqUseChessPlayer, new() { UseChessPlayer = new() { Id = 10001 } }).ErrCode);
    }

    /// <summary>Also when the server has ended in between, or was updated: older saves don't know what exactly was asked.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoAsksAgainForALostAnswerPaysOnce(bool isUpdated)
    {
        const uint chest = 3286;
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", 1000, 100_000);
        using var anna = server.Connect("anna", out _);
        CSRspBody Buy(BareClient client, ulong number) =>
            client.Ask(CSMsgID.ReqBuyMallGoods, new() { Once = number, BuyMallGoods = new() { GoodsId = chest, Count = 1 } });
        var first = Buy(anna, 7);
        Assert.Equal((first.BuyMallGoods, false), (Buy(anna, 7).BuyMallGoods, first.IsKnown));
        if (isUpdated)
            server.Change("anna", static save => save.Answers.Single().Request = ByteString.Empty);
        else
            server.Restart();
        using var back = server.Connect("anna", out var login);
        var again = Buy(back, 7);
        Assert.Equal((RESULT.Success, first.BuyMallGoods, true), (again.ErrCode, again.BuyMallGoods, again.IsKnown));
        Assert.Equal(2u, Buy(back, 8).BuyMallGoods.BuyCount);
        Assert.Equal(1u, login.Items.Single(item => item.Id == first.BuyMallGoods.Awards[0].Id).Count);
    }

    [Fact]
    public void WhatIsOwnedIsNotSoldAgain()
    {
        using var server = new ServerFixture(withConfig: true);
        using var client = server.Connect("anna", out var login);
        Assert.Contains(login.Items, item => item.Id == 10001);
        Assert.NotEqual(RESULT.Success,
            client.Ask(CSMsgID.ReqBuyMallGoods, new() { BuyMallGoods = new() { GoodsId = 10001, Count = 1 } }).ErrCode);
    }

    [Fact]
    public void EachBoxHasItsOwnAwards()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", 3286, 3);
        using var client = server.Connect("anna", out _);
        var opened = client.Ask(CSMsgID.ReqOpenRandChest,
            new() { OpenRandChest = new() { Consumes = { new Consume { Id = 3286, Count = 3 } } } }).OpenRandChest;
        Assert.Equal(3, opened.Awards.Select(award => award.SourceIdx).Distinct().Count());
    }

    [Fact]
    public void WhatIsBoughtOutlivesItsTrial()
    {
        var save = new LocalSave { Items = { new CSDTItem { Id = 10038, Count = 1, SurviveTime = 1000 } } };
        save.Give([new Award { Id = 10038, Count = 1, SurviveTime = 500 }]); // a shorter loan
        Assert.Equal(1000, save.Items.Single().SurviveTime);
        save.Give([new Award { Id = 10038, Count = 1 }]);
        Assert.Equal(0, save.Items.Single().SurviveTime);
    }

    [Fact]
    public void AGiftCodeGivesOnce()
    {
        using var server = new ServerFixture(withConfig: true);
        using var client = server.Connect("anna", out _);
        CSRspBody Try(string code) => client.Ask(CSMsgID.ReqGetCodeAward, new() { Once = 7, GetCodeAward = new() { Code = code } });
        Assert.Equal(new Award { Id = 1000, Count = 300 }, Assert.Single(Try("LANTERN").GetCodeAward.Awards));
        Assert.Equal(RESULT.AwardsBeGotten, Try(" lantern").ErrCode);
        Assert.Equal(10504003u, Assert.Single(Try("FIRSTFROST").GetCodeAward.Awards).Id);
        foreach (var language in (string[])["English", "Chinese"]) // the first mail tells it
            Assert.Contains("LANTERN", File.ReadAllText(Path.Combine(Repository.Root, "content", "texts", language, "Mail.txt")));
    }

    /// <summary>Rare, epic and legendary things, in percent.</summary>
    [Fact]
    public void BoxesTellTheirTrueChances()
    {
        using var server = new ServerFixture(withConfig: true);
        var tables = new Tables(server.Options);
        var boxes = tables.Props.Datas.Where(box => box is { Type: ITEMTYPE.RandChest, ShowDropRate: not "" }).ToList();
        Assert.Equal(4, boxes.Count);
        Assert.All(boxes, box =>
        {
            var contents = tables.ChestAwards.Datas.Where(row => row.PoolId == box.PoolId).ToList();
            var all = contents.Sum(row => (long)row.Weight);
            Assert.Equal(box.ShowDropRate, string.Join(',', Share(ITEMQUALITY.Blue, ITEMQUALITY.Blue),
                Share(ITEMQUALITY.Purple, ITEMQUALITY.Purple), Share(ITEMQUALITY.Orange, ITEMQUALITY.MaxNum)));

            long Share(ITEMQUALITY from, ITEMQUALITY to) =>
                100 * contents.Where(row => tables.Item(row.AwardItem.Id)!.Quality is var quality && quality >= from && quality <= to)
                    .Sum(row => (long)row.Weight) / all;
        });
    }

    /// <summary>The client shows these totals before it asks.</summary>
    [Theory]
    [InlineData(3286, 9, 1, 1800)]
    [InlineData(3286, 10, 1, 1800)]
    [InlineData(3286, 21, 1, 3800)]
    [InlineData(3286, 10, 2, 180)]
    public void ManyBoxesCostLess(uint goods, uint count, uint price, uint total)
    {
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", 1000, 5000);
        server.Give("anna", 1001, 500);
        using var client = server.Connect("anna", out _);
        var bought = client.Ask(CSMsgID.ReqBuyMallGoods,
            new() { BuyMallGoods = new() { GoodsId = goods, Count = count, ConsumeNum = price } }).BuyMallGoods;
        Assert.Equal(total, bought.Consumes.Single().Count);
    }

    [Fact]
    public void EachWeekSomethingElseIsOnSaleAndCostsLess()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", 1000, 20_000);
        using var client = server.Connect("anna", out _);
        var now = server.Clock.GetUtcNow().ToUnixTimeSeconds();
        var onSale = Offers(client, 2).Single(goods => goods.OnSaleBeginTime <= now && now < goods.OnSaleEndTime);
        var bought = client.Ask(CSMsgID.ReqBuyMallGoods, new() { BuyMallGoods = new() { GoodsId = onSale.Id, Count = 1 } }).BuyMallGoods;
        Assert.Equal((uint)onSale.Consumes[0].Para[0], bought.Consumes.Single().Count);
        Assert.True(bought.Consumes[0].Count < onSale.Consumes[0].Count);
        client.Dispose();
        server.Clock.Advance(7 * 86400);
        using var later = server.Connect("anna", out _);
        Assert.NotEqual(onSale.Id, Offers(later, 2).Single(goods => goods.OnSaleEndTime > 0).Id);
    }

    [Fact]
    public void ALimitIsKeptUntilItsWeekIsOver()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", 1000, 20_000);
        using var client = server.Connect("anna", out _);
        CSDTMallGoodsData Limited(BareClient player) => player.Ask(CSMsgID.ReqGetMallGoods, new() { GetMallGoods = new() })
            .GetMallGoods.MallTabs.Values.SelectMany(tab => tab.MallGoods).First(goods => goods.MallGoods.SellCountResetInterval > 0);
        RESULT Buy(BareClient player, uint count) => player.Ask(CSMsgID.ReqBuyMallGoods,
            new() { BuyMallGoods = new() { GoodsId = Limited(player).MallGoods.Id, Count = count } }).ErrCode;

        var offer = Limited(client).MallGoods;
        Assert.All(offer.Consumes.Concat(offer.Consumes2Nd), static price => Assert.Equal(price.Count * 7 / 10, (uint)price.Para.Single()));
        var week = Offers(client, 2).Single(static goods => goods.OnSaleEndTime > 0).OnSaleBeginTime; // of everything else in the mall
        Assert.Equal(week, Limited(client).LastResetTime);
        var most = offer.SellCountLimit;
        Assert.Equal(RESULT.GoodsBuyCountRunOut, Buy(client, most + 1));
        Assert.Equal((RESULT.Success, most), (Buy(client, most), Limited(client).BuyCount));
        Assert.Equal(RESULT.GoodsBuyCountRunOut, Buy(client, 1));
        server.Clock.Zone = "America/New_York"; // a journey brings no second week
        Assert.Equal(RESULT.GoodsBuyCountRunOut, Buy(client, 1));
        client.Dispose();
        server.Clock.Advance(7 * 86400);
        using var later = server.Connect("anna", out _);
        Assert.Equal((0u, RESULT.Success), (Limited(later).BuyCount, Buy(later, most)));
    }

    [Fact]
    public void ASetGivesAndCostsOnlyWhatIsMissing()
    {
        const uint set = 3289, owned = 12014;
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", 1000, 5000);
        server.Give("anna", owned, 1);
        using var client = server.Connect("anna", out _);
        CSRspBody Buy(uint price) =>
            client.Ask(CSMsgID.ReqBuyMallGoods, new() { BuyMallGoods = new() { GoodsId = set, Count = 1, ConsumeNum = price } });
        Assert.Equal(RESULT.Fail, Buy(2).ErrCode);
        Assert.Equal(3 * 450u, Buy(1).BuyMallGoods.Consumes.Single().Count);
        var opened = client.Ask(CSMsgID.ReqOpenRandChest,
            new() { OpenRandChest = new() { Consumes = { new Consume { Id = set, Count = 1 } } } }).OpenRandChest;
        Assert.Equivalent(new uint[] { 12013, 12015, 12016 }, opened.Awards.Select(award => award.Id), strict: true);
        Assert.Equal(RESULT.GoodsBuyCountRunOut, Buy(1).ErrCode);
    }

    [Fact]
    public void ManyBoxesBringSomethingOnTopOnce()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", 3286, 30);
        using var client = server.Connect("anna", out _);
        uint[] Extras(uint count) =>
            [.. client.Ask(CSMsgID.ReqOpenRandChest,
                new() { OpenRandChest =
                    new() { Consumes = { new Consume { Id = 3286, Count = count } } } }).OpenRandChest.CumulateAwards.Select(
                        award => award.Id)];

        Assert.Empty(Extras(9));
        Assert.Equal([3051u], Extras(1));
        Assert.Equal([13002u], Extras(20));
    }
}
