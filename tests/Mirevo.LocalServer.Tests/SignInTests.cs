using Msg;

namespace Mirevo.LocalServer.Tests;

public class SignInTests
{
    const int Day = 24 * 3600;

    /// <summary>Days that are left out cost nothing, and the round of gifts runs on in the next month.</summary>
    [Fact]
    public void EveryDayHasAGiftThatIsTakenOnce()
    {
        using var server = new ServerFixture(withConfig: true);
        var seen = new List<(uint Gift, int SignedThisMonth)>();
        foreach (var days in new[] { 0, 1, 1, 24, 1, 365 }) // from the 6th of May
        {
            server.Clock.Sleep(days * Day);
            using var client = server.Connect("anna", out var login);
            seen.Add((login.SignData.TodayAwardDay, login.SignData.SignList.Count));
            if (seen.Count == 2)
                continue;
            Assert.NotEmpty(client.Ask(CSMsgID.ReqDaySign, new() { DaySign = new() }).DaySign.Awards);
            Assert.Equal(RESULT.AwardsBeGotten, client.Ask(CSMsgID.ReqDaySign, new() { DaySign = new() }).ErrCode);
        }
        Assert.Equal([(1, 0), (2, 1), (2, 1), (3, 0), (4, 1), (5, 0)], seen);
    }

    /// <summary>Clients hear of a new day two seconds after midnight. Until then it is the old one's gift.</summary>
    [Theory]
    [InlineData(true, RESULT.AwardsBeGotten)]
    [InlineData(false, RESULT.Success)]
    public void ADayHasOneGiftAlsoAtMidnight(bool isTaken, RESULT atMidnight)
    {
        using var server = new ServerFixture(withConfig: true);
        server.Clock.Advance(12 * 3600 - 10);
        using var client = server.Connect("anna", out _);
        if (isTaken)
            Assert.Equal(RESULT.Success, Take());
        server.Clock.Advance(11);
        Assert.Equal(atMidnight, Take());
        server.Clock.Advance(2);
        Assert.Equal([RESULT.Success, RESULT.AwardsBeGotten], [Take(), Take()]);

        RESULT Take() => client.Ask(CSMsgID.ReqDaySign, new() { DaySign = new() }).ErrCode;
    }

    /// <summary>Clients tick the gift of a day on which one was taken, so it has to be that one.</summary>
    [Theory]
    [InlineData(6)]
    [InlineData(31)]
    public void WhoTravelsWestOverMidnightSeesTheGiftThatWasTaken(int dayOfMay)
    {
        using var server = new ServerFixture(withConfig: true);
        Assert.Equal((1, RESULT.Success), Visit(hoursAhead: 8, hoursLater: (dayOfMay - 6) * 24));
        Assert.Equal((2, RESULT.Success), Visit(hoursAhead: 8, hoursLater: 5));
        Assert.Equal((2, RESULT.AwardsBeGotten), Visit(hoursAhead: 0));
        Assert.Equal((3, RESULT.Success), Visit(hoursAhead: 0, hoursLater: 24));

        (int Gift, RESULT) Visit(int hoursAhead, int hoursLater = 0)
        {
            server.Clock.Sleep(hoursLater * 3600);
            server.Clock.Offset = TimeSpan.FromHours(hoursAhead);
            using var client = server.Connect("anna", out var login);
            return ((int)login.SignData.TodayAwardDay, client.Ask(CSMsgID.ReqDaySign, new() { DaySign = new() }).ErrCode);
        }
    }

    [Fact]
    public void TheAlmanacStaysForTheDayAndSharedPicturesAreCounted()
    {
        using var server = new ServerFixture(withConfig: true);
        for (var day = 1; day <= 3; day++)
        {
            using var client = server.Connect("anna", out var login);
            Assert.Empty(login.SignData.Fit);
            client.Ask(CSMsgID.ReqDayFitAvoid, new() { DayFitAvoid = new() { Fit = { 101, 201 }, Avoid = { 102 }, LuckyChess = 7 } });
            Assert.Equal(RESULT.DissatisfyCondition,
                client.Ask(CSMsgID.ReqShareCountAward, new() { ShareCountAward = new() { Count = 3 } }).ErrCode);
            var share = new CSReqShareReward { Typ = DailyShareType.Calendar };
            Assert.Equal(RESULT.Success, client.Ask(CSMsgID.ReqShareReward, new() { ShareReward = share }).ErrCode);
            Assert.Equal(RESULT.AwardsBeGotten, client.Ask(CSMsgID.ReqShareReward, new() { ShareReward = share }).ErrCode);
            using var again = server.Connect("anna", out login);
            Assert.Equal([101, 201], login.SignData.Fit);
            Assert.Equal((7u, (uint)day), (login.SignData.LuckyChess, login.SignData.ShareCount));
            if (day == 3)
                Assert.Equal(200u,
                    again.Ask(CSMsgID.ReqShareCountAward, new() { ShareCountAward = new() { Count = 3 } }).ShareCountAward.AwardInfo.Count);
            server.Clock.Advance(Day);
        }
    }

    /// <summary>Pictures of what nobody has done bring nothing.</summary>
    [Theory]
    [InlineData(7, RESULT.Success)]
    [InlineData(6, RESULT.AwardsBeGotten)]
    public void ARankIsSharedByWhoHasReachedIt(ulong raised, RESULT expected)
    {
        using var server = new ServerFixture(withConfig: true);
        server.Change("anna", save => (save.RewardedPvpId, save.RaisedPvpId) = (7, raised));
        using var client = server.Connect("anna", out _);
        Assert.Equal([expected, RESULT.AwardsBeGotten], ((DailyShareType[])[DailyShareType.RankUpgrade, DailyShareType.PtaskMoney])
            .Select(kind => client.Ask(CSMsgID.ReqShareReward, new() { ShareReward = new() { Typ = kind } }).ErrCode));
    }

    [Fact]
    public void EveryMatchCanBeSharedForAnAwardOnce()
    {
        using var server = new ServerFixture(withConfig: true);
        Assert.Equal([RESULT.AwardsBeGotten], ShareAfter(match: 0, times: 1));
        Assert.Equal([RESULT.Success, RESULT.AwardsBeGotten], ShareAfter(match: 7, times: 2));
        Assert.Equal([RESULT.Success, RESULT.AwardsBeGotten], ShareAfter(match: 8, times: 2)); // on the same day

        RESULT[] ShareAfter(ulong match, int times)
        {
            server.Change("anna", save => save.RewardedPvpId = match);
            using var client = server.Connect("anna", out _);
            return [.. Enumerable.Range(0, times)
                .Select(_ => client.Ask(CSMsgID.ReqShareReward, new() { ShareReward = new() { Typ = DailyShareType.Pvptop3 } }).ErrCode)];
        }
    }
}
