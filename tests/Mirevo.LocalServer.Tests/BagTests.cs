using Msg;

namespace Mirevo.LocalServer.Tests;

public class BagTests
{
    [Fact]
    public void APlayerShowsOnlyWhatHeOwns()
    {
        using var server = new ServerFixture(withConfig: true);
        using var client = server.Connect("anna", out var login);
        Assert.Contains(login.Items, item => item.Id == 12002);
        Assert.Equal(RESULT.Success, client.Ask(CSMsgID.ReqSetItem, new() { SetItem = new() { ItemId = 12002 } }).ErrCode);
        Assert.Equal(RESULT.NotOwnTheItem, client.Ask(CSMsgID.ReqSetItem, new() { SetItem = new() { ItemId = 10504 } }).ErrCode);
        Assert.Equal(RESULT.NotOwnTheItem, client.Ask(CSMsgID.ReqUseChessPlayer, new() { UseChessPlayer = new() { Id = 10038 } }).ErrCode);
        const uint candy = 1000; // others would have to draw it
        Assert.Equal(RESULT.NotOwnTheItem, client.Ask(CSMsgID.ReqUseChessPlayer, new() { UseChessPlayer = new() { Id = candy } }).ErrCode);
        Assert.Equal(RESULT.NotOwnTheItem, client.Ask(CSMsgID.ReqHeadpicSet, new() { HeadPicSet = new() { HeadPic = candy } }).ErrCode);
        client.Dispose();
        using var again = server.Connect("anna", out var later);
        Assert.Equal((12002u, login.Base.Scene), (later.Base.HeadPic, later.Base.Scene));
    }

    [Fact]
    public void WhatAnAvatarTakesOffStaysOff()
    {
        using var server = new ServerFixture(withConfig: true);
        using (var lobby = server.Connect("anna", out var login))
        {
            var (avatar, item) = (login.Base.ChessPlayer, login.Base.HeadPic);
            lobby.Ask(CSMsgID.ReqSetChessPlayer, new() { SetChessPlayer = new() { ChessPlayerId = avatar, ItemId = item } });
            lobby.Ask(CSMsgID.ReqReadMail, new() { ReadMail = new() }); // refused, so the save is read again
            lobby.Ask(CSMsgID.ReqUnsetChessPlayer, new() { UnsetChessPlayer = new() { ChessPlayerId = avatar, ItemId = item } });
        }
        using var again = server.Connect("anna", out var later);
        Assert.Empty(later.Stat.CurChessPlr.Equips);
    }

    [Fact]
    public void ChestsGiveWhatTheirTableHolds()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", 3286, 3);
        using var client = server.Connect("anna", out var login);
        RESULT Open(uint count, out CSRspOpenRandChest? opened)
        {
            var answer = client.Ask(CSMsgID.ReqOpenRandChest,
                new() { OpenRandChest = new() { Consumes = { new Consume { Id = 3286, Count = count } } } });
            opened = answer.OpenRandChest;
            return answer.ErrCode;
        }

        Assert.Equal(RESULT.MaterialIsNotEnough, Open(4, out _));
        Assert.Equal(RESULT.MaterialIsNotEnough, Open(0, out _));
        Assert.Equal(RESULT.Success, Open(3, out var opened));
        Assert.Equal(3, opened!.Awards.Count);
        Assert.All(opened.Awards, award => Assert.Contains(award.Id, new uint[] { 1000, 12013, 12014, 12015, 12016, 10501003, 10038003 }));

        client.Dispose();
        using var again = server.Connect("anna", out var later);
        Assert.DoesNotContain(later.Items, item => item.Id == 3286);
        var candy = opened.Awards.Where(award => award.Id == 1000).Sum(award => award.Count);
        Assert.Equal(login.Items.Single(item => item.Id == 1000).Count + candy, later.Items.Single(item => item.Id == 1000).Count);
    }

    [Fact]
    public void BonusCardsAddUp()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", 3001, 3);
        using var client = server.Connect("anna", out _);
        var now = server.Clock.GetUtcNow().ToUnixTimeSeconds();
        var card = new CSReqBody { UseBonusCard = new() { ItemId = 3001, Count = 1 } };
        Assert.Equal(now + 86400, client.Ask(CSMsgID.ReqUseBonusCard, card).UseBonusCard.ExpiredTime);
        card.UseBonusCard.Count = 2;
        Assert.Equal(now + 3 * 86400, client.Ask(CSMsgID.ReqUseBonusCard, card).UseBonusCard.ExpiredTime);
        Assert.Equal(RESULT.NotOwnTheItem, client.Ask(CSMsgID.ReqUseBonusCard, card).ErrCode);
    }

    [Fact]
    public void TrialsOfAnAvatarAddUp()
    {
        const uint card = 10007001, avatar = 10007;
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", card, 2);
        using var client = server.Connect("anna", out _);
        var now = server.Clock.GetUtcNow().ToUnixTimeSeconds();
        CSRspBody Try() => client.Ask(CSMsgID.ReqUseExperienceCard, new() { UseExperienceCard = new() { Id = card, Count = 1 } });
        Assert.Equal([(avatar, now + 86400), (avatar, now + 2 * 86400)],
            new[] { Try(), Try() }.Select(answer => (answer.UseExperienceCard.TargetId, answer.UseExperienceCard.SurviveTime)));
        Assert.Equal(RESULT.NotOwnTheItem, Try().ErrCode);
    }

    [Fact]
    public void TheMallTakesItsPrice()
    {
        using var server = new ServerFixture(withConfig: true);
        using var client = server.Connect("anna", out var login);
        var tab = login.MallTabs.Single(tab => tab.Id == 6);
        var goods = client.Ask(CSMsgID.ReqGetMallGoods,
            new() { GetMallGoods = new() { MallTabId = (int)tab.Id } }).GetMallGoods.MallTabs[tab.Id].MallGoods;
        RESULT Buy(uint id, uint count, out CSRspBuyMallGoods? bought)
        {
            var answer = client.Ask(CSMsgID.ReqBuyMallGoods, new() { BuyMallGoods = new() { GoodsId = id, Count = count } });
            bought = answer.BuyMallGoods;
            return answer.ErrCode;
        }

        var frame = goods.Single(row => row.MallGoods.Id == 13002).MallGoods;
        Assert.Equal(RESULT.GoodsBuyCountRunOut, Buy(frame.Id, 2, out _));
        Assert.Equal(RESULT.Success, Buy(frame.Id, 1, out var bought));
        Assert.Equal(frame.Consumes, bought!.Consumes);
        Assert.Equal(RESULT.GoodsBuyCountRunOut, Buy(frame.Id, 1, out _));
        Assert.Equal(RESULT.PlayerLackMoney, Buy(3286, 99, out _));
        client.Dispose();
        using var again = server.Connect("anna", out var later);
        Assert.Contains(later.Items, item => item.Id == frame.Id);
        Assert.Equal(login.Items[0].Count - frame.Consumes[0].Count, later.Items[0].Count);
    }

    [Fact]
    public void OnlyCopiesCanBeSold()
    {
        const uint frame = 13005;
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", frame, 2);
        using var anna = server.Connect("anna", out _);
        CSRspBody Sell() =>
            anna.Ask(CSMsgID.ReqSellItem, new() { SellItem = new() { Items = { new CSDTItem { Id = frame, Count = 1 } } } });
        Assert.NotEmpty(Sell().SellItem.Awards);
        Assert.Equal(RESULT.ExceedTheLimit, Sell().ErrCode);
    }
}
