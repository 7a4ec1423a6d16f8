using Mirevo.LocalServer.Accounts;
using Msg;

namespace Mirevo.LocalServer.Tests;

/// <summary>What the windows of bag and mall rely on.</summary>
public class BagAndMallTests
{
    static IEnumerable<MallGoodsData> Offers(BareClient client, int tab) =>
        client.Ask(CSMsgID.ReqGetMallGoods, new() { GetMallGoods = new() { MallTabId = tab } }).GetMallGoods.MallTabs.Values.SelectMany(t => t.MallGoods).Select(g => g.MallGoods);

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

    [Fact]
    public void WhatIsOwnedIsNotSoldAgain()
    {
        using var server = new ServerFixture(withConfig: true);
        using var client = server.Connect("anna", out var login);
        Assert.Contains(login.Items, item => item.Id == 10001);
        Assert.NotEqual(RESULT.Success, client.Ask(CSMsgID.ReqBuyMallGoods, new() { BuyMallGoods = new() { GoodsId = 10001, Count = 1 } }).ErrCode);
    }

    [Fact]
    public void EachBoxHasItsOwnAwards()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", 3286, 3);
        using var client = server.Connect("anna", out _);
        var opened = client.Ask(CSMsgID.ReqOpenRandChest, new() { OpenRandChest = new() { Consumes = { new Consume { Id = 3286, Count = 3 } } } }).OpenRandChest;
        Assert.Equal(3, opened.Awards.Select(award => award.SourceIdx).Distinct().Count());
    }

    [Fact]
    public void WhatIsBoughtOutlivesItsTrial()
    {
        var save = new LocalSave { Items = { new CSDTItem { Id = 10038, Count = 1, SurviveTime = 1000 } } };
        save.Give([new Award { Id = 10038, Count = 1 }]);
        Assert.Equal(0, save.Items.Single().SurviveTime);
    }

    [Fact]
    public void GiftCodesAreAnswered()
    {
        using var server = new ServerFixture(withConfig: true);
        using var client = server.Connect("anna", out _);
        Assert.NotNull(client.Ask(CSMsgID.ReqGetCodeAward, new() { GetCodeAward = new() { Code = "LANTERN" } }).GetCodeAward);
    }
}
