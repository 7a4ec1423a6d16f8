using Msg;

namespace Mirevo.LocalServer.Tests;

public class DayTests
{
    [Fact]
    public void MidnightBeginsADayAndOnMondayAWeek()
    {
        using var server = new ServerFixture(withConfig: true);
        var week = 0u;
        foreach (var (hours, isMonday) in new[] { (11.9, false), (117.4, true) }) // from a Tuesday noon
        {
            server.Clock.Advance(hours * 3600);
            using var client = server.Connect("anna", out var login);
            Assert.Equal(week == 0 ? login.Extra.WeekIndex : week, login.Extra.WeekIndex);
            week = login.Extra.WeekIndex;
            var told = new List<CSMsgID>();
            for (var minute = 0; minute < 60 * 3; minute++)
            {
                server.Clock.Advance(50);
                client.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
                told.AddRange(client.TakeEarly().Select(news => news.Id));
            }
            Assert.Single(told, CSMsgID.NtfPassDay);
            Assert.Equal(isMonday ? [CSMsgID.NtfPassWeek, CSMsgID.NtfWeekIndex] : [],
                told.Where(id => id is CSMsgID.NtfPassWeek or CSMsgID.NtfWeekIndex));
            week += isMonday ? 1u : 0;
        }
    }

    /// <summary>The battery of the machine's clock is empty.</summary>
    [Fact]
    public void AClockThatWasYearsBehindCostsNothing()
    {
        const double years = 20 * 365 * 86400d;
        using var server = new ServerFixture(withConfig: true);
        server.Clock.Advance(-years);
        server.Connect("anna", out _).Dispose();
        server.Clock.Advance(years);
        using (var anna = server.Connect("anna", out var login))
        {
            Assert.NotEqual(0u, login.Season.CurRankSeason);
            Assert.Equal(RESULT.Success, anna.Ask(CSMsgID.ReqBuyPassportLevel, new() { BuyPassportLevel = new() { Level = 3 } }).ErrCode);
        }

        server.Clock.Advance(-years);
        server.Connect("anna", out _).Dispose();
        server.Clock.Advance(years);
        server.Connect("anna", out var later).Dispose();
        Assert.Equal(3u, later.Passport.Level);
    }

    [Fact]
    public void AWeekInWhichSummerTimeBeginsIsAnHourShorter()
    {
        var clock = new FakeClock(new(2031, 3, 26, 12, 0, 0, TimeSpan.Zero)) { Zone = "Europe/London" };
        var (begin, end) = Calendar.ThisWeek(clock);
        Assert.Equal(7 * 24 - 1, (end + 1 - begin) / 3600);

        Assert.Equal((TimeSpan.Zero, 1u), (Calendar.MidnightInUtc(clock), Calendar.MondayInUtc(clock)));
        clock.Advance(4 * 86400 - 12 * 3600); // the day on which it begins
        Assert.Equal((TimeSpan.FromHours(23), 7u), (Calendar.MidnightInUtc(clock), Calendar.MondayInUtc(clock)));
    }
}
