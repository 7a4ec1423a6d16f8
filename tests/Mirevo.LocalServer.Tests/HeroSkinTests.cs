using Mirevo.LocalServer.Accounts;
using Msg;

namespace Mirevo.LocalServer.Tests;

public class HeroSkinTests
{
    const uint Candy = 1000, First = 38231, Second = 38232, Third = 38233, Series = 3, Hero = 1023, Trial = 38231003;
    const long Days = 86400;

    /// <summary>Each copy adds to the trial. Afterwards the hero has its own looks again, and can borrow once more.</summary>
    [Fact]
    public void ALentSeriesIsWornUntilItsTimeEnds()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", Trial, 3);
        var start = server.Clock.GetUtcNow().ToUnixTimeSeconds();
        using (var client = server.Connect("anna", out _))
        {
            Assert.Equal(RESULT.NotOwnTheItem, Wear(client));
            var lent = Lend(client, 2);
            Assert.InRange(lent.SurviveTime, start + 6 * Days, start + 6 * Days + 5);
            Assert.Equal((RESULT.Success, Series), (Wear(client), lent.TargetId));
        }
        Assert.Equal([First, Second, Third], WornInAMatch(server));
        server.Clock.Advance(6 * Days + 10);
        using var later = server.Connect("anna", out var login);
        Assert.DoesNotContain(login.Items, item => item.Id is Series or First);
        var told = PlayedMatches.WaitFor(later, CSMsgID.NtfShowChessSkin).ShowChessSkin;
        Assert.Equal([Series], told.ExpireInfo.Keys); // the client takes it off
        Assert.Equal(RESULT.NotOwnTheItem, Wear(later));
        later.Ask(CSMsgID.ReqUnsetChessSkin, new() { UnsetChessSkin = new() { SeriesId = Series } });
        using var last = server.Connect("anna", out _);
        var shown = PlayedMatches.WaitFor(last, CSMsgID.NtfShowChessSkin).ShowChessSkin;
        Assert.Equal((0, 0), (shown.ChessSkins.Count, shown.ExpireInfo.Count));
        Lend(last, 1);
        Assert.Equal(RESULT.Success, Wear(last));
    }

    [Fact]
    public void WhoHasTheWholeSeriesNeedsNoTrial()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Change("anna", save => save.Give([.. new[] { First, Second, Third, Trial }.Select(id => new Award { Id = id, Count = 1 })]));
        using var client = server.Connect("anna", out _);
        var refused = client.Ask(CSMsgID.ReqUseExperienceCard, new() { UseExperienceCard = new() { Id = Trial, Count = 1 } });
        Assert.Equal(RESULT.AlreadyBeSet, refused.ErrCode);
    }

    /// <summary>One of each always stays, and the next level needs the one below.</summary>
    [Fact]
    public void CopiesBecomeTheNextSkin()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", First, 4);
        using var client = server.Connect("anna", out _);
        Assert.Equal(RESULT.DissatisfyCondition, Combine(client, Third, 2).ErrCode);
        var second = Combine(client, Second, 1);
        Assert.Equal((Second, 1u), (second.Compose.Awards.Single().Id, second.Compose.Consumes.Single().Count));
        Assert.Equal(RESULT.RepeatCompose, Combine(client, Second, 1).ErrCode);
        Assert.Equal((RESULT.DissatisfyCondition, RESULT.MaterialIsNotEnough),
            (Combine(client, Third, 3).ErrCode, Combine(client, Third, 1).ErrCode));
        Assert.Equal(RESULT.DissatisfyCondition, Combine(client, Third, 2, 1).ErrCode);
        Assert.Equal(RESULT.Success, Combine(client, Third, 2).ErrCode);
        using var again = server.Connect("anna", out var login);
        Assert.Equal([(First, 1u), (Second, 1u), (Third, 1u)],
            login.Items.Where(item => item.Id is >= First and <= Third).OrderBy(item => item.Id).Select(item => (item.Id, item.Count)));
        Assert.Equal(RESULT.GoodsBuyCountRunOut, Buy(again, First).ErrCode);
    }

    /// <summary>Also after the player has been away.</summary>
    [Fact]
    public void ANewSkinIsNewUntilThePlayerHasLookedAtIt()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", First, 1);
        using (var client = server.Connect("anna", out _))
        {
            Assert.Equal([First], New(client));
            client.Ask(CSMsgID.ReqMarkChessSkinClicked, new() { MarkChessSkinClicked = new() { Skins = { First } } });
        }
        server.Give("anna", Second, 1);
        using var again = server.Connect("anna", out _);
        Assert.Equal([Second], New(again));

        static IEnumerable<uint> New(BareClient client) =>
            PlayedMatches.WaitFor(client, CSMsgID.NtfShowChessSkin).ShowChessSkin.ChessSkinClickInfo.Keys;
    }

    /// <summary>As the buttons say it: a fifth off a skin, or 200 off anything; never twice.</summary>
    [Theory]
    [InlineData(38341, 1, new[] { "" }, 400, 3702)]
    [InlineData(38581, 1, new[] { "" }, 1920, 3701)]
    [InlineData(38581, 2, new[] { "", "" }, 4120, 3701, 3702)]
    [InlineData(12016, 1, new[] { "" }, 400, 3702)]
    [InlineData(38581, 1, new string[0], 2400)]
    [InlineData(38581, 1, new[] { "", "" }, null)]
    [InlineData(38581, 3, new[] { "", "", "" }, null)]
    [InlineData(38581, 1, new[] { "somebody else's" }, null)]
    public void CouponsTakeOffWhatTheButtonSays(uint goods, uint count, string[] coupons, int? price, params int[] used)
    {
        using var server = new ServerFixture(withConfig: true);
        server.Change("anna", save => save.Give([new Award { Id = Candy, Count = 20_000 }, new Award { Id = 3701, Count = 1 },
            new Award { Id = 3702, Count = 1 }]));
        using var client = server.Connect("anna", out _);
        var answer = client.Ask(CSMsgID.ReqBuyMallGoods,
            new() { BuyMallGoods = new() { GoodsId = goods, Count = count, ConsumeNum = 1, DeductionUid = { coupons } } });
        if (price is null)
        {
            Assert.NotEqual(RESULT.Success, answer.ErrCode);
            return;
        }
        Assert.Equal(price, (int)answer.BuyMallGoods.Consumes.Single(paid => paid.Id == Candy).Count);
        Assert.Equal(used, answer.BuyMallGoods.Consumes.Where(paid => paid.Id != Candy).Select(paid => (int)paid.Id).Order());
    }

    /// <summary>Common shards stand in for what is missing.</summary>
    [Theory]
    [InlineData(50, 0, 50, 0)]
    [InlineData(30, 3, 30, 3)]
    [InlineData(0, 7, 0, 7)]
    [InlineData(30, 2, -1, -1)]
    public void SkinsAreSoldForShards(uint rare, uint common, int paidRare, int paidCommon)
    {
        using var server = new ServerFixture(withConfig: true);
        server.Change("anna", save => save.Give(new[] { (1136u, rare), (1142u, common) }.Where(shards => shards.Item2 > 0)
            .Select(shards => new Award { Id = shards.Item1, Count = shards.Item2 })));
        using var client = server.Connect("anna", out _);
        var answer = Buy(client, 900_000_000 + 38451);
        if (paidRare < 0)
            Assert.Equal(RESULT.PlayerLackMoney, answer.ErrCode);
        else
            Assert.Equal((paidRare, paidCommon), (Paid(1136), Paid(1142)));

        int Paid(uint currency) => (int)answer.BuyMallGoods.Consumes.Where(paid => paid.Id == currency).Sum(paid => paid.Count);
    }

    /// <summary>Everybody in the match is told.</summary>
    static IEnumerable<uint> WornInAMatch(ServerFixture server)
    {
        using var client = server.Connect("anna", out var login);
        var (match, battle) = PlayedMatches.Enter(server, client, login.Id);
        battle.Dispose();
        using var seat = server.Connect();
        var entry = seat.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = match.PvpId, Id = login.Id } }).PvpLogin;
        return entry.Players.Single(player => player.Id == login.Id).ChessSkins;
    }

    static RESULT Wear(BareClient client) =>
        client.Ask(CSMsgID.ReqSetChessSkin, new() { SetChessSkin = new() { SeriesId = Series } }).ErrCode;

    static CSRspUseExperienceCard Lend(BareClient client, uint count) =>
        client.Ask(CSMsgID.ReqUseExperienceCard, new() { UseExperienceCard = new() { Id = Trial, Count = count } }).UseExperienceCard;

    static CSRspBody Combine(BareClient client, uint skin, params uint[] copies) => client.Ask(CSMsgID.ReqCompose, new()
    {
        Compose = new()
        {
            ComposeId = skin, ComposeCount = 1, Consumes = { copies.Select(static some => new Consume { Id = First, Count = some }) },
        },
    });

    static CSRspBody Buy(BareClient client, uint goods) =>
        client.Ask(CSMsgID.ReqBuyMallGoods, new() { BuyMallGoods = new() { GoodsId = goods, Count = 1 } });
}
