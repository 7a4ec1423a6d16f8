using Msg;

namespace Mirevo.LocalServer.Tests;

public class PassTests
{
    const uint Candy = 1000, Donuts = 1001, BattleStar = 1003;
    const uint SeasonChallenge = 2000, TenMatches = 2001, MuchGold = 2021, ManyHeroes = 2023;

    [Fact]
    public void AMatchAdvancesTheTasksAndTheirStarsGiveLevels()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Change("anna", save => save.Passport.SeasonTasks.Add(new CSDTPassportTask { Id = TenMatches, Progress = 9 }));
        using var lobby = server.Connect("anna", out var login);
        Assert.Equal((PASSPORTTYPE.PassportUnactivated, 1u), (login.Passport.Type, login.Passport.Level));
        Assert.True(lobby.Ask(CSMsgID.ReqActivatePassport, new() { ActivatePassport = new() }).ErrCode == RESULT.Success);
        Assert.Equal(RESULT.DissatisfyCondition, TakeTask(lobby, 1).ErrCode);

        var (_, battle) = PlayedMatches.Enter(server, lobby, login.Id);
        using var _ = battle;
        var status = PlayedMatches.Watch(server, lobby, battle).Single(news => news.Id == CSMsgID.NtfPvpStatus).Body.PvpStatus;
        Assert.True(status is { PassportLevel: 1, ChangeStar: > 0 });
        Assert.Equal(status.ChangeStar, status.CurrencyStar);
        var progress = lobby.TakeEarly().Where(news => news.Id == CSMsgID.NtfPassportTaskProgress)
            .ToDictionary(news => news.Body.PassportTaskProgress.Id, news => news.Body.PassportTaskProgress.CurrTaskProgress);
        Assert.Equal((1u, 10u, 1u), (progress[1], progress[TenMatches], progress[SeasonChallenge]));
        Assert.True(progress[MuchGold] > 0 && !progress.ContainsKey(ManyHeroes)); // who only looks on is paid, and buys nothing

        var stars = status.CurrencyStar;
        var award = Assert.Single(TakeTask(lobby, 1).GetPassportTaskAward.Awards);
        Assert.Equal(BattleStar, award.Id);
        Assert.Equal(RESULT.DissatisfyCondition, TakeTask(lobby, 1).ErrCode);

        using var again = server.Connect("anna", out var later);
        Assert.Equal((stars + award.Count, PASSPORTTYPE.PassportFree), (later.Passport.Star, later.Passport.Type));
        Assert.DoesNotContain(later.Items, item => item.Id == BattleStar);
    }

    /// <summary>Otherwise, the bar after a match would reach the last level again each time.</summary>
    [Theory]
    [InlineData(30, 0, 0)]
    [InlineData(29, 995, 5)]
    public void OnlyStarsThatRaiseAnythingAreTold(uint level, uint owned, uint told)
    {
        using var server = new ServerFixture(withConfig: true);
        server.Change("anna", save => (save.Passport.Level, save.Passport.Star, save.Passport.Coefficient) = (level, owned, 1000));
        using var lobby = server.Connect("anna", out var login);
        var (_, battle) = PlayedMatches.Enter(server, lobby, login.Id);
        using var _ = battle;
        var status = PlayedMatches.Watch(server, lobby, battle).Single(news => news.Id == CSMsgID.NtfPvpStatus).Body.PvpStatus;
        Assert.Equal((30u, 0u, told), (status.PassportLevel, status.CurrencyStar, status.ChangeStar));
        Assert.InRange(status.ExtraStar, 0u, told);
    }

    [Fact]
    public void LevelsAndThePaidPassUnlockAwardsOnce()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", Candy, 10_000);
        using var lobby = server.Connect("anna", out _);
        var levels = lobby.Ask(CSMsgID.ReqBuyPassportLevel, new() { BuyPassportLevel = new() { Level = 3 } }).BuyPassportLevel;
        Assert.Equal((3u, Donuts, 100u), (levels.NewLevel, levels.Consumes[0].Id, levels.Consumes[0].Count));
        Assert.Equal(RESULT.PlayerLackMoney,
            lobby.Ask(CSMsgID.ReqBuyPassportLevel, new() { BuyPassportLevel = new() { Level = 4 } }).ErrCode);
        Assert.Equal(RESULT.Fail, lobby.Ask(CSMsgID.ReqBuyPassportLevel, new() { BuyPassportLevel = new() { Level = 31 } }).ErrCode);

        Assert.Equal(RESULT.DissatisfyCondition, TakeLevels(lobby, 4).ErrCode);
        Assert.Equal(70u, TakeLevels(lobby, 2).GetPassportLevelAward.Awards.Sum(award => award.Count));
        Assert.Equal(RESULT.Success, lobby.Ask(CSMsgID.ReqUpgradePassport, new() { UpgradePassport = new() { Id = 2 } }).ErrCode);
        Assert.Equal(8u, PlayedMatches.WaitFor(lobby, CSMsgID.NtfUpgradeBattleStage).UpgradeBattleStage.Level);
        var all = TakeLevels(lobby, 0).GetPassportLevelAward;
        Assert.Equal((8u, 8u), (all.MaxLevel, Assert.Single(all.ChargeLevels).MaxLevel));
        Assert.Equal(6 * 70 + 7 * 60, all.Awards.Where(award => award.Id == Candy).Sum(award => award.Count));
        Assert.Equal(RESULT.AwardsBeGotten, TakeLevels(lobby, 0).ErrCode);
    }

    /// <summary>Each part unlocks its own levels. A coupon is used up with the price that it lowers.</summary>
    [Fact]
    public void PartsOfThePassAreSoldInTheirOrder()
    {
        const uint Coupon = 3999;
        using var server = new ServerFixture(withConfig: true);
        server.ChangeTable<PassportTypeInfo>("passporttypeinfo",
            types => (types.Datas[0].UnlockLevel, types.Datas[1].UnlockLevel) = ("1-2", "3-30"));
        server.ChangeTable<PassportInfo>("passportinfo", offers =>
        {
            foreach (var offer in offers.Datas)
                offer.Type = PASSPORTTYPE.PassportAdvanceSegment;
            foreach (var second in offers.Datas.Where(offer => offer.TypeId == 2))
                (second.PreCondTypeId, second.ShowUpLevel) = ("1", 0);
        });
        server.ChangeTable<PropInfo>("propinfo", props => props.Datas.Add(new PropData
        {
            Id = Coupon, DeductionType = DEDUCTIONTYPE.Passport, DeductionId = Candy, DeductionNum = 1000, PurchaseId = "2|3",
        }));
        server.Give("anna", Candy, 9000);
        server.Give("anna", Coupon, 1);
        server.Change("anna", save => save.Passport.Level = 5);
        using var lobby = server.Connect("anna", out _);
        Assert.Equal((RESULT.Fail, RESULT.Fail, RESULT.Success, RESULT.Fail),
            (Buy(2).ErrCode, Buy(1, Coupon).ErrCode, Buy(1).ErrCode, Buy(1).ErrCode));
        var segment = Assert.Single(TakeLevels(lobby, 0).GetPassportLevelAward.ChargeLevels);
        Assert.Equal((1u, 2u), (segment.MinLevel, segment.MaxLevel));

        var consumes = Buy(2, Coupon).UpgradePassport.Consumes;
        Assert.Equal([(Coupon, 1u), (Candy, 5000u)], consumes.Select(part => (part.Id, part.Count)));
        Assert.Equal(5u, Assert.Single(TakeLevels(lobby, 0).GetPassportLevelAward.ChargeLevels).MaxLevel);

        CSRspBody Buy(uint id, uint coupon = 0) =>
            lobby.Ask(CSMsgID.ReqUpgradePassport, new() { UpgradePassport = new() { Id = id, DeductionId = coupon } });
    }

    /// <summary>A refused request undoes what it has changed, and nothing of the login before it.</summary>
    [Fact]
    public void ANewPlayersPassOutlivesARefusal()
    {
        using var server = new ServerFixture(withConfig: true);
        using var lobby = server.Connect("anna", out _);
        Assert.Equal(RESULT.DissatisfyCondition, TakeTask(lobby, 1).ErrCode);
        Assert.Equal(RESULT.Success, lobby.Ask(CSMsgID.ReqActivatePassport, new() { ActivatePassport = new() }).ErrCode);
    }

    static CSRspBody TakeTask(BareClient lobby, uint id) =>
        lobby.Ask(CSMsgID.ReqGetPassportTaskAward, new() { GetPassportTaskAward = new() { Id = id } });

    static CSRspBody TakeLevels(BareClient lobby, uint level) =>
        lobby.Ask(CSMsgID.ReqGetPassportLevelAward, new() { GetPassportLevelAward = new() { Level = level } });
}
