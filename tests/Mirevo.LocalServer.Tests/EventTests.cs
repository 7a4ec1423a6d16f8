using System.Text.Json.Nodes;
using Msg;

namespace Mirevo.LocalServer.Tests;

public class EventTests
{
    const int Day = 24 * 3600;
    const uint Candy = 1000, Gingerbread = 1100, FirstWeek = 1, Return = 2, Recruit = 33;

    /// <summary>Each day opens its tasks. Done ones give something once, and count for the awards of the whole week.</summary>
    [Fact]
    public void ANewPlayerHasAWeekOfTasks()
    {
        using var server = new ServerFixture(withConfig: true);
        using var lobby = server.Connect("anna", out var login);
        var rows = lobby.TakeEarly().Single(news => news.Id == CSMsgID.NtfActivityConfig).Body.ActivityConfig;
        Assert.Contains(rows.Groups, group => group is { Group: { Id: FirstWeek, Open: true }, Activities.Count: 24 });
        Assert.All(rows.Groups, group => Assert.EndsWith(" 23:59:59", group.Group.EndTime));
        Assert.Equal((true, false),
            (login.Activity.Groups[FirstWeek].Activities[1].Unlock, login.Activity.Groups[FirstWeek].Activities[4].Unlock));

        Assert.Equal(RESULT.DissatisfyCondition, Collect(lobby, FirstWeek, 3).ErrCode);
        lobby.Ask(CSMsgID.ReqSkipInterface, new() { SkipInterface = new() { InterfaceId = 11 } });
        Assert.Equal(Candy, Assert.Single(Collect(lobby, FirstWeek, 3).GetActivityAward.Awards).Id);
        Assert.Equal(RESULT.AwardsBeGotten, Collect(lobby, FirstWeek, 3).ErrCode);
        Assert.Contains(lobby.TakeEarly(),
            news => news is { Id: CSMsgID.NtfActivityProgress, Body.ActivityProgress: { GroupId: FirstWeek, Id: 31, Progress: 1 } });

        var (_, battle) = PlayedMatches.Enter(server, lobby, login.Id);
        using var _ = battle;
        PlayedMatches.Watch(server, lobby, battle);
        Assert.Equal(RESULT.Success, Collect(lobby, FirstWeek, 1).ErrCode);

        server.Change("anna", static save => save.Spent[Candy] = 100);
        server.Clock.Advance(Day);
        using var tomorrow = server.Connect("anna", out login);
        Assert.Equal(0u, login.Activity.Groups[FirstWeek].Activities[6].Progress); // yesterday's matches don't count either
        Assert.Equal((true, 1u),
            (login.Activity.Groups[FirstWeek].Activities[4].Unlock, login.Activity.Groups[FirstWeek].Activities[1].Progress));
        server.Clock.Advance(7 * Day);
        using var later = server.Connect("anna", out login);
        Assert.DoesNotContain(FirstWeek, login.Activity.Groups.Keys);
    }

    /// <summary>Also after all tasks are done.</summary>
    [Fact]
    public void TheCommunityCountsEveryMatch()
    {
        const uint Community = 31, Done = 12;
        using var server = new ServerFixture(withConfig: true, allEvents: true);
        server.Change("anna", save => save.Events[Community].Record.Process[0] = Done);
        using var lobby = server.Connect("anna", out var login);
        var (_, battle) = PlayedMatches.Enter(server, lobby, login.Id);
        using var _ = battle;
        PlayedMatches.Watch(server, lobby, battle);
        Assert.Equal((int)Done + 1, lobby.Ask(CSMsgID.ReqAllfightInfo, new() { AllFightInfo = new() }).AllFightInfo.FightNum);
    }

    /// <summary>Every eight weeks the same. Weekends end on Sunday. Beginners aren't asked to bring others.</summary>
    [Theory]
    [InlineData(1, 1, 31)]
    [InlineData(2, 4, 0)]
    [InlineData(2, 5, 32)]
    [InlineData(4, 7, 33)]
    [InlineData(4, 7, 0, 4)]
    [InlineData(5, 7, 35)]
    [InlineData(6, 6, 36)]
    [InlineData(7, 5, 37)]
    [InlineData(8, 1, 38)]
    public void EachWeekHasItsEvent(int week, int day, uint expected, uint level = 5)
    {
        using var server = new ServerFixture(withConfig: true);
        server.Clock.Sleep((new DateTimeOffset(2031, 5, 12, 12, 0, 0, default) - server.Clock.GetUtcNow()).TotalSeconds); // a Monday
        server.Change("anna", save => save.Base.Level = level);
        using var first = server.Connect("anna", out var login);
        while (!login.Activity.Groups.ContainsKey(31))
        {
            server.Clock.Sleep(7 * Day);
            server.Connect("anna", out login).Dispose();
        }
        server.Clock.Sleep((7 * (week - 1) + day - 1) * Day);
        using var then = server.Connect("anna", out login);
        Assert.Equal(expected == 0 ? [] : [expected], login.Activity.Groups.Keys.Where(id => id is > 30 and < 40));
    }

    [Fact]
    public void TheMarketTakesGingerbreadAsOftenAsItSays()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", Gingerbread, 299);
        using var lobby = server.Connect("anna", out var login);
        var market = Assert.Single(login.Activity.Groups.Keys, id => id is > 20 and < 30);
        var frame = (market - 20) * 10 + 2;
        Assert.Equal(RESULT.Fail, Exchange(lobby, frame % 30 + 10).ErrCode); // of another season
        var trade = Exchange(lobby, frame).GetActivityAward;
        Assert.Equal((120u, 1), (trade.Consumes[0].Count, trade.Awards.Count));
        Assert.Equal(RESULT.GoodsBuyCountRunOut, Exchange(lobby, frame).ErrCode);
        Assert.Equal(RESULT.MaterialIsNotEnough, Exchange(lobby, frame + 1).ErrCode);
        using var again = server.Connect("anna", out login);
        Assert.Equal((179u, 1u),
            (login.Items.Single(item => item.Id == Gingerbread).Count, login.Activity.Groups[market].Record.Process[frame]));
    }

    /// <summary>Two weeks are a long time. Then there are gifts for a week, and what other seasons gave can be bought.</summary>
    [Fact]
    public void WhoWasAwayIsWelcomedBack()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Connect("anna", out _).Dispose();
        server.Clock.Sleep(13 * Day);
        server.Connect("anna", out var login).Dispose();
        Assert.DoesNotContain(Return, login.Activity.Groups.Keys);
        server.Clock.Sleep(14 * Day);
        server.Give("anna", Candy, 50_000);
        using var lobby = server.Connect("anna", out login);
        Assert.Contains("\"rtninv\":14", login.Activity.Groups[Return].Record.Params.ToStringUtf8());
        Assert.Equal(50u, Assert.Single(Collect(lobby, Return, 1).GetActivityAward.Awards).Count);
        Assert.Equal(RESULT.AwardsBeGotten, Collect(lobby, Return, 1).ErrCode);
        Assert.Equal(RESULT.DissatisfyCondition, Collect(lobby, Return, 3).ErrCode);

        var offer = lobby.Ask(CSMsgID.ReqReturnMall,
            new() { ReturnMall = new() { GroupId = 3 } }).ReturnMall.Goods.Single().Value.MallGoods[0].MallGoods;
        var purchase = new CSReqBody { BuyMallGoods = new() { GoodsId = offer.Id, Count = 1 } };
        Assert.Equal(offer.Contents[0].Id, lobby.Ask(CSMsgID.ReqBuyMallGoods, purchase).BuyMallGoods.Awards[0].Id);
        server.Clock.Sleep(8 * Day);
        using var later = server.Connect("anna", out login);
        Assert.DoesNotContain(Return, login.Activity.Groups.Keys);
        purchase.BuyMallGoods.GoodsId = offer.Id;
        Assert.Equal(RESULT.Fail, later.Ask(CSMsgID.ReqBuyMallGoods, purchase).ErrCode);
    }

    /// <summary>They answer after a while, and then play every day.</summary>
    [Fact]
    public void NewcomersBecomeApprentices()
    {
        using var server = new ServerFixture(withConfig: true, allEvents: true);
        using var lobby = server.Connect("anna", out var login);
        var newcomers = JsonNode.Parse(login.Activity.Groups[Recruit].Record.Params.ToStringUtf8())!["Players"]!.AsObject()
            .Select(player => player.Key).ToArray();
        Assert.Equal(8, newcomers.Length);
        foreach (var id in newcomers)
            Assert.Equal(RESULT.Success, Invite(id).ErrCode);
        Assert.Equal((RESULT.RecruitPlayerRecruit, RESULT.Fail), (Invite(newcomers[0]).ErrCode, Invite("10999").ErrCode));
        Assert.Equal(RESULT.DissatisfyCondition, Collect(lobby, Recruit, 1).ErrCode);
        for (var i = 0; i < 10; i++)
        {
            server.Clock.Advance(20);
            lobby.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        }
        Assert.Contains(lobby.TakeEarly(), news => news.Id == CSMsgID.NtfRecruitPlayerBattle);
        Assert.Equal(RESULT.Success, Collect(lobby, Recruit, 1).ErrCode);
        server.Clock.Sleep(3 * Day);
        using var later = server.Connect("anna", out login);
        Assert.Equal(RESULT.Success, Collect(later, Recruit, 3).ErrCode);

        CSRspBody Invite(string id) =>
            lobby.Ask(CSMsgID.ReqRecruitInvitePlayer, new() { RecruitInvitePlayer = new() { GroupId = Recruit, PlayerId = id } });
    }

    /// <summary>Whoever sends the messenger's card brings somebody with it, and nothing else that is reported does.</summary>
    [Theory]
    [InlineData(16, RESULT.Success)]
    [InlineData(15, RESULT.DissatisfyCondition)]
    public void FriendsFollowTheCard(long share, RESULT expected)
    {
        const uint WithFriends = 60;
        using var server = new ServerFixture(withConfig: true, allEvents: true);
        using var lobby = server.Connect("anna", out _);
        lobby.Ask(CSMsgID.ReqQuorrEvent, new() { QuorrEvent = new() { QuorrType = QUORRTYPE.Share, QuorrParamList = { share, 1 } } });
        Assert.Equal(RESULT.DissatisfyCondition, Collect(lobby, WithFriends, 1).ErrCode);
        server.Clock.Sleep(2 * Day); // some come on the next day only
        using var later = server.Connect("anna", out _);
        Assert.Equal(expected, Collect(later, WithFriends, 1).ErrCode);
    }

    /// <summary>Newcomers get something as soon as they have told who brought them.</summary>
    [Fact]
    public void ANewcomerNamesTheRecruiter()
    {
        const uint Newcomers = 70, ReachLevel = 2;
        using var server = new ServerFixture(withConfig: true, allEvents: true);
        server.Change("anna", save => save.Base.Level = 3);
        using var lobby = server.Connect("anna", out var login);
        Assert.Equal(RESULT.DissatisfyCondition, Collect(lobby, Newcomers, ReachLevel).ErrCode);
        Assert.Equal([RESULT.PlayerNotBeFound, RESULT.PlayerNotBeFound, RESULT.Success, RESULT.Fail],
            ((string[])[login.Id, "nobody", "10001", "10001"]).Select(Name));
        Assert.Equal(RESULT.Success, Collect(lobby, Newcomers, ReachLevel).ErrCode);

        RESULT Name(string recruiter) => lobby.Ask(CSMsgID.ReqRecruitBindInviter,
            new() { RecruitBindInviter = new() { GroupId = Newcomers, PlayerId = recruiter } }).ErrCode;
    }

    [Fact]
    public void WhoeverIsNamedHasAnApprentice()
    {
        const uint Newcomers = 70;
        using var server = new ServerFixture(withConfig: true, allEvents: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        Assert.Equal(RESULT.DissatisfyCondition, Collect(anna, Recruit, 1).ErrCode);
        Assert.Equal(RESULT.Success, Name(ben, annaLogin.Id));
        Assert.Equal(benLogin.Id, PlayedMatches.WaitFor(anna, CSMsgID.NtfRecruitPlayerBattle).RecruitPlayerBattle.PlayerId);
        Assert.Equal(RESULT.RecruitPlayerRecruit, Name(anna, benLogin.Id));
        Assert.Equal(RESULT.Success, Collect(anna, Recruit, 1).ErrCode);

        var (_, battle) = PlayedMatches.Enter(server, ben, benLogin.Id);
        using var _ = battle;
        PlayedMatches.Watch(server, ben, battle);
        server.Connect("anna", out annaLogin).Dispose();
        Assert.Equal(1, (int?)JsonNode.Parse(annaLogin.Activity.Groups[Recruit].Record.Params.ToStringUtf8())!["Players"]![benLogin.Id]!
            ["BattleCount"]);

        static RESULT Name(BareClient apprentice, string recruiter) => apprentice.Ask(CSMsgID.ReqRecruitBindInviter,
            new() { RecruitBindInviter = new() { GroupId = Newcomers, PlayerId = recruiter } }).ErrCode;
    }

    /// <summary>What is off for most players works when somebody wants to see it.</summary>
    [Fact]
    public void AllKindsOfEventsCanRun()
    {
        const uint Postcard = 41, FirstPay = 54, GroupBuy = 56, Messenger = 58, Package = 31, Pack = 501;
        using var server = new ServerFixture(withConfig: true, allEvents: true);
        using var lobby = server.Connect("anna", out var login);
        Assert.Equal(1u, Assert.Single(login.Activity.Questionnaires));
        Assert.Contains($"from={login.Id}",
            lobby.Ask(CSMsgID.ReqCrBlessBag, new() { CRBlessBag = new() { ActId = 1, NoticeId = 201 } }).CRBlessBag.URL);
        Assert.Contains(lobby.TakeEarly(), news => news is { Id: CSMsgID.NtfFortunebagTime, Body.FortuneBagTime: { BeginTime: > 0 } });
        lobby.Ask(CSMsgID.ReqActivityPicShare, new() { ActivityPicShare = new() { GroupId = Postcard, ActivityId = 1 } });
        Assert.Equal(RESULT.Success, Collect(lobby, Postcard, 1).ErrCode);

        Assert.Equal(RESULT.Fail, lobby.Ask(CSMsgID.ReqSubmitQuestionnaire, new() { SubmitQuestionnaire = new() { ID = 1 } }).ErrCode);
        var answers =
            new CSReqBody { SubmitQuestionnaire = new() { ID = 1, Answers = { new AnswerData { Index = 1, Contents = { "2" } } } } };
        Assert.Equal(10u, lobby.Ask(CSMsgID.ReqSubmitQuestionnaire, answers).SubmitQuestionnaire.Awards[0].Count);
        Assert.Equal(RESULT.QuestionnaireAnswered, lobby.Ask(CSMsgID.ReqSubmitQuestionnaire, answers).ErrCode);
        Assert.Contains("\"2\"", File.ReadAllText(Path.Combine(server.Options.DataFolder, "surveys.jsonl")));

        var friends = JsonNode.Parse(lobby.Ask(CSMsgID.ReqGetRelationstarCr,
            new() { RelationStarCR = new() }).RelationStarCR.Data.ToStringUtf8())!["friends"]!.AsArray();
        Assert.Equal(RESULT.DissatisfyCondition, Collect(lobby, Messenger, 1).ErrCode);
        foreach (var friend in friends.Take(3))
            Assert.Equal(RESULT.Success,
                lobby.Ask(CSMsgID.ReqRealationStar, new() { RealationStar = new() { Openid = $"{friend!["openid"]}" } }).ErrCode);
        Assert.Equal(3, lobby.Ask(CSMsgID.ReqGetRealationStar, new() { GetRealationStar = new() }).GetRealationStar.Openids.Count);
        Assert.Equal(RESULT.Success, Collect(lobby, Messenger, 1).ErrCode);

        Assert.Equal(RESULT.DissatisfyCondition, Collect(lobby, FirstPay, 1).ErrCode);
        Assert.Equal(RESULT.DissatisfyCondition, Take(0, Package).ErrCode);
        var order = lobby.Ask(CSMsgID.ReqApplyOrderId, new() { ApplyOrderId = new() { GoodsId = Package } }).ApplyOrderId.OrderId;
        Assert.True(server.Host.ConfirmPayment(order));
        Assert.Equal((2, RESULT.DissatisfyCondition), (Take(0, Package).GetActivityAward.Awards.Count, Take(0, Package).ErrCode));
        Assert.Equal(RESULT.Success, Take(Pack, 0).ErrCode);
        Assert.Equal(RESULT.AwardsBeGotten, Take(Pack, 0).ErrCode);
        Assert.Equal(RESULT.Fail, Take(Pack, 3).ErrCode);
        Assert.Equal(RESULT.Success, Collect(lobby, FirstPay, 1).ErrCode);
        Assert.Equal(1u,
            lobby.Ask(CSMsgID.ReqGetActRecord, new() { ReqActRecord = new() { GroupId = GroupBuy } }).RspActRecord.Record.Reward[Package]);

        CSRspBody Take(uint kind, uint id) =>
            lobby.Ask(CSMsgID.ReqGetActivityAward,
                new() { GetActivityAward = new() { GroupId = GroupBuy, GrpBuy = new() { AwardType = kind, AwardId = id } } });
    }

    /// <summary>
    /// A package isn't given twice, however often its event comes back, and one that was paid isn't lost with the event. So many are sold
    /// each time.
    /// </summary>
    [Fact]
    public void PaidPackagesWaitUntilTheyAreCollected()
    {
        const uint GroupBuy = 56, Package = 31;
        using var server = new ServerFixture(withConfig: true, allEvents: true);
        using var lobby = server.Connect("anna", out _);
        Pay(lobby);
        Pay(lobby);
        Assert.Equal(RESULT.Fail, Order(lobby).ErrCode);
        Assert.Equal(RESULT.Success, Take(lobby));
        server.Clock.Sleep(8 * 7 * Day);
        using var later = server.Connect("anna", out var login);
        Assert.Equal((1u, 0u),
            (login.Activity.Groups[GroupBuy].Record.Process[Package], login.Activity.Groups[GroupBuy].Record.Reward[Package]));
        Assert.Equal((RESULT.Success, RESULT.DissatisfyCondition), (Take(later), Take(later)));
        Pay(later);
        Assert.Equal(RESULT.Fail, Order(later).ErrCode);

        void Pay(BareClient client) => Assert.True(server.Host.ConfirmPayment(Order(client).ApplyOrderId.OrderId));

        static CSRspBody Order(BareClient client) =>
            client.Ask(CSMsgID.ReqApplyOrderId, new() { ApplyOrderId = new() { GoodsId = Package } });

        static RESULT Take(BareClient client) => client.Ask(CSMsgID.ReqGetActivityAward,
            new() { GetActivityAward = new() { GroupId = GroupBuy, GrpBuy = new() { AwardId = Package } } }).ErrCode;
    }

    /// <summary>They counted collected packages, and matches for the community, elsewhere.</summary>
    [Fact]
    public void EventsGoOnInOlderSaves()
    {
        const uint Community = 31, GroupBuy = 56, Package = 31;
        using var server = new ServerFixture(withConfig: true, allEvents: true);
        server.Change("anna", save =>
        {
            save.Paid[Package] = 2;
            save.Events[GroupBuy].Record.Reward[Package] = 1;
            foreach (var task in save.Events[Community].Activities.Values)
                task.Progress = 3;
        });
        using var lobby = server.Connect("anna", out _);
        RESULT Take() => lobby.Ask(CSMsgID.ReqGetActivityAward,
            new() { GetActivityAward = new() { GroupId = GroupBuy, GrpBuy = new() { AwardId = Package } } }).ErrCode;
        Assert.Equal((RESULT.Success, RESULT.DissatisfyCondition), (Take(), Take()));
        Assert.Equal(3, lobby.Ask(CSMsgID.ReqAllfightInfo, new() { AllFightInfo = new() }).AllFightInfo.FightNum);
    }

    /// <summary>Players, their friends, offers and what waits for them are the same wherever the next login comes from.</summary>
    [Fact]
    public void AJourneyChangesNoEvent()
    {
        const int SaleTab = 50;
        string[] zones = // in Auckland it is the next day
            ["Asia/Shanghai", "America/New_York", "Pacific/Auckland", "Pacific/Honolulu", "Europe/Berlin", "Asia/Kolkata"];
        var random = new Random(7);
        using var server = new ServerFixture(withConfig: true, allEvents: true);
        server.Clock.Zone = zones[0];
        server.Change("anna", save =>
        {
            foreach (var task in save.Events.Values.SelectMany(static own => own.Activities.Values))
                (task.Progress, task.GetAward) = ((uint)random.Next(1, 90), random.Next(2) == 0);
        });
        string? before = null;
        random.Shuffle(zones);
        foreach (var zone in zones)
        {
            server.Stop();
            server.Clock.Zone = zone;
            server.Start();
            using var lobby = server.Connect("anna", out var login);
            var sold = lobby.Ask(CSMsgID.ReqGetMallGoods, new() { GetMallGoods = new() { MallTabId = SaleTab } }).GetMallGoods.MallTabs;
            var now = string.Join('\n',
            [
                .. login.Activity.Groups.OrderBy(static own => own.Key).Select(static own => $"{own.Key} {own.Value.Record} " + string.Join(' ',
                    own.Value.Activities.Values.OrderBy(static task => task.Id).Select(static task => $"{task.Progress}{task.GetAward}"))),
                .. sold[SaleTab].MallGoods.Select(static offer => $"{offer.MallGoods.Id}"),
                .. lobby.TakeEarly().SelectMany(static news => news.Body.Mails).Select(static mail => mail.Title),
            ]);
            Assert.Equal(before ?? now, now);
            before = now;
        }
    }

    /// <summary>It begins on Monday in Shanghai, and where the player lands some hours later it is Sunday.</summary>
    [Fact]
    public void AFlightToBeforeTheBeginCostsNothing()
    {
        const uint Shopping = 35, Spent = 5;
        using var server = new ServerFixture(withConfig: true);
        server.Clock.Zone = "Asia/Shanghai";
        server.Clock.Sleep((new DateTimeOffset(2031, 6, 8, 19, 0, 0, default) - server.Clock.GetUtcNow()).TotalSeconds);
        server.Change("anna", static save => save.Events[Shopping].Activities.Values.First().Progress = Spent);
        server.Stop();
        server.Clock.Zone = "America/New_York";
        server.Start();
        for (var day = 0; day < 2; day++)
        {
            server.Connect("anna", out var login).Dispose();
            Assert.Equal(Spent, login.Activity.Groups[Shopping].Activities.Values.Max(static task => task.Progress));
            server.Clock.Sleep(14 * 3600);
        }
    }

    /// <summary>Packages and gifts for money are there in every season, and the gift for the first payment once in a life.</summary>
    [Fact]
    public void MoneyBringsGiftsInEverySeason()
    {
        const uint FirstPay = 54, TopUp = 55, GroupBuy = 56, Donuts = 5;
        using var server = new ServerFixture(withConfig: true);
        using var lobby = server.Connect("anna", out var login);
        Assert.Superset(new HashSet<uint> { FirstPay, TopUp, GroupBuy }, login.Activity.Groups.Keys.ToHashSet());
        Pay(lobby);
        Assert.Equal((RESULT.Success, RESULT.Success), (Collect(lobby, FirstPay, 1).ErrCode, Collect(lobby, TopUp, 1).ErrCode));
        server.Clock.Sleep(8 * 7 * Day);
        using var later = server.Connect("anna", out login);
        Assert.Equal(RESULT.DissatisfyCondition, Collect(later, TopUp, 1).ErrCode);
        Pay(later);
        Assert.Equal((RESULT.AwardsBeGotten, RESULT.Success), (Collect(later, FirstPay, 1).ErrCode, Collect(later, TopUp, 1).ErrCode));

        void Pay(BareClient client) => Assert.True(server.Host.ConfirmPayment(
            client.Ask(CSMsgID.ReqApplyOrderId, new() { ApplyOrderId = new() { GoodsId = Donuts } }).ApplyOrderId.OrderId));
    }

    /// <summary>Only a payment buys it, and the mall itself doesn't show it.</summary>
    [Fact]
    public void TheSaleAlsoTakesRealMoney()
    {
        const uint Tab = 50, Package = 41;
        using var server = new ServerFixture(withConfig: true, allEvents: true);
        using var lobby = server.Connect("anna", out _);
        var offer = ForMoney();
        Assert.Equal(RESULT.Fail,
            lobby.Ask(CSMsgID.ReqBuyMallGoods, new() { BuyMallGoods = new() { GoodsId = offer.MallGoods.Id, Count = 1 } }).ErrCode);
        for (var bought = 0u; bought < offer.MallGoods.SellCountLimit; bought++)
        {
            Assert.Equal(bought, ForMoney().BuyCount);
            Assert.True(server.Host.ConfirmPayment(Order().ApplyOrderId.OrderId));
        }
        Assert.Equal(RESULT.Fail, Order().ErrCode);
        Assert.DoesNotContain(Tab, Offers(0).Keys);
        Assert.Distinct(Offers(0).Values.Append(Offers(Tab)[Tab]).SelectMany(static tab => tab.MallGoods)
            .Select(static each => each.MallGoods.Id)); // who buys one of them would get another

        CSRspBody Order() => lobby.Ask(CSMsgID.ReqApplyOrderId, new() { ApplyOrderId = new() { GoodsId = Package } });

        CSDTMallGoodsData ForMoney() => Assert.Single(Offers(Tab)[Tab].MallGoods, each => each.MallGoods.ChargePrivatePara != 0);

        IDictionary<uint, CSDTMallGoods> Offers(uint tab) =>
            lobby.Ask(CSMsgID.ReqGetMallGoods, new() { GetMallGoods = new() { MallTabId = (int)tab } }).GetMallGoods.MallTabs;
    }

    static CSRspBody Collect(BareClient lobby, uint group, uint task) =>
        lobby.Ask(CSMsgID.ReqGetActivityAward, new() { GetActivityAward = new() { GroupId = group, Id = task } });

    static CSRspBody Exchange(BareClient lobby, uint id) =>
        lobby.Ask(CSMsgID.ReqActItemExch, new() { ActItemExch = new() { ExchId = id } });
}
