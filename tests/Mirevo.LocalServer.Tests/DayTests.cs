/*
 * Moves the server's clock across midnights, a week's end, a month's end and whole years, and
 * checks what the player anna is told, keeps or gets by mail. A test logs her in before and after
 * the move and compares the login answers and the messages that follow; where she needs a past, it
 * is first written into her save. The start times and distances are chosen together, so changing
 * one moves the boundary out of the tested stretch. The last test needs no server and asks the
 * calendar directly.
 */
using Msg;

namespace Mirevo.LocalServer.Tests;

public class DayTests
{
    [Fact]
    public void MidnightBeginsADayAndOnMondayAWeek()
    {
        using var server = new ServerFixture(withConfig: true);
        var week = 0u;
        // 11.9 hours lead to Tuesday 23:54. The inner loop then takes 2.5 hours, to Wednesday
        // 02:24, from where 117.4 hours lead to Sunday 23:48.
        foreach (var (hours, isMonday) in new[] { (11.9, false), (117.4, true) }) // from a Tuesday noon
        {
            server.Clock.Advance(hours * 3600);
            using var client = server.Connect("anna", out var login);
            // The second login, late on Sunday, must still report the index seen on Tuesday; the
            // first has nothing to compare with yet.
            Assert.Equal(week == 0 ? login.Extra.WeekIndex : week, login.Extra.WeekIndex);
            week = login.Extra.WeekIndex;
            var told = new List<CSMsgID>();
            for (var minute = 0; minute < 60 * 3; minute++)
            {
                // 180 steps of 50 seconds make 9000, so midnight falls early in the loop and a
                // repeated notice would have over two hours to show up.
                server.Clock.Advance(50);
                client.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
                told.AddRange(client.TakeEarly().Select(news => news.Id));
            }
            Assert.Single(told, CSMsgID.NtfPassDay);
            // The order counts too: the new week comes first, then its index, each once.
            Assert.Equal(isMonday ? [CSMsgID.NtfPassWeek, CSMsgID.NtfWeekIndex] : [],
                told.Where(id => id is CSMsgID.NtfPassWeek or CSMsgID.NtfWeekIndex));
            week += isMonday ? 1u : 0;
        }
    }

    /// <summary>Whatever a new day, week or month wipes comes by mail, once, if it was earned and not collected.</summary>
    [Fact]
    public void WhatWasLeftBehindComesByMail()
    {
        const uint FirstWeek = 1, DailyTask = 1, WeeklyTask = 11, Star = 1003;
        using var server = new ServerFixture(withConfig: true);
        // Noon on the last day of a month, so that the next 86400 seconds begin a day, a week and
        // a month at once.
        server.Clock.Sleep((new DateTimeOffset(2026, 5, 31, 12, 0, 0, default) - server.Clock.GetUtcNow()).TotalSeconds); // also a Sunday
        server.Change("anna", save =>
        {
            save.Melee.Progress = 3;
            save.WatchedSeconds = 600;
            // One box is marked as collected, so the mail may hold only what the other watched
            // time earned.
            save.WatchBoxes.Add(1);
            (save.SignIn.ShareCount, save.Events[FirstWeek].BeginTime) = (3, save.Events[FirstWeek].BeginTime - 7 * 86400);
            save.Stat.RegisterTime -= 7 * 86400;
            (save.Events[FirstWeek].Activities[1].Progress, save.Events[FirstWeek].Activities[3].Progress) = (1, 1);
            // Activities 1 and 3 have the same progress, but this one has been collected.
            save.Events[FirstWeek].Activities[3].GetAward = true;
            save.Passport.DailyRefreshTasks.Add(new CSDTPassportTask { Id = DailyTask, Progress = 99 });
            save.Passport.WeeklyRefreshTasks.Add(new CSDTPassportTask { Id = WeeklyTask, Progress = 99 });
        });
        server.Clock.Sleep(86400);
        server.Connect("anna", out _).Dispose();
        // A second day and login would bring the mails again if the first had not settled them.
        server.Clock.Sleep(86400);
        using var anna = server.Connect("anna", out var login);
        var left = PlayedMatches.WaitFor(anna, CSMsgID.NtfMails).Mails
            .Where(static mail => mail.Content == "Mail_Left_Text").ToList();
        Assert.Equal(["Mail_Event", "Mail_Melee", "Mail_PassTasks", "Mail_Share", "Mail_Watch"], left.Select(static mail => mail.Title).Order());
        Assert.Equal(15u, Of("Mail_Watch").Count);
        Assert.Equal(300u, Of("Mail_Melee").Count);

        Assert.Equal((Star, 1200u), (Of("Mail_PassTasks").Id, Of("Mail_PassTasks").Count));
        anna.Ask(CSMsgID.ReqGetMailAward, new() { GetMailAward = new() });
        using var later = server.Connect("anna", out login);
        // The 1200 from the mail end as level 2 with 200 left over, and not as an item in the bag.
        Assert.Equal((2u, 200u), (login.Passport.Level, login.Passport.Star));
        Assert.DoesNotContain(login.Items, static item => item.Id == Star);

        Award Of(string title) => Assert.Single(left.Single(mail => mail.Title == title).Awards);
    }

    /// <summary>The battery of the machine's clock is empty.</summary>
    [Fact]
    public void AClockThatWasYearsBehindCostsNothing()
    {
        const double years = 20 * 365 * 86400d;
        using var server = new ServerFixture(withConfig: true);
        // The first login creates the player 7300 days in the past; the next one finds the clock
        // right again.
        server.Clock.Advance(-years);
        server.Connect("anna", out _).Dispose();
        server.Clock.Advance(years);
        using (var anna = server.Connect("anna", out var login))
        {
            Assert.NotEqual(0u, login.Season.CurRankSeason);
            Assert.Equal(RESULT.Success, anna.Ask(CSMsgID.ReqBuyPassportLevel, new() { BuyPassportLevel = new() { Level = 3 } }).ErrCode);
        }

        // Now a player who already has a bought level goes back and forth, and the level must
        // survive both jumps.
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
        // The end is the last second of the week, hence the 1 added; 167 hours remain instead of
        // 168.
        Assert.Equal(7 * 24 - 1, (end + 1 - begin) / 3600);

        Assert.Equal((TimeSpan.Zero, 1u), (Calendar.MidnightInUtc(clock), Calendar.MondayInUtc(clock)));
        clock.Advance(4 * 86400 - 12 * 3600); // the day on which it begins
        // At 00:00 UTC the clocks in London have not changed yet, but the coming midnight is
        // already in summer time. It falls at 23:00 UTC on Sunday, which is day 7 here, so the
        // offset of the present moment would give the wrong answer.
        Assert.Equal((TimeSpan.FromHours(23), 7u), (Calendar.MidnightInUtc(clock), Calendar.MondayInUtc(clock)));
    }
}
