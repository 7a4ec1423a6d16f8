using Msg;

namespace Mirevo.LocalServer.Tests;

public class AnnouncementTests
{
    const int Minute = 60, Day = 24 * 60 * Minute;

    /// <summary>The Lantern cup begins each day, others on a Monday, and a season ends on a Sunday.</summary>
    [Fact]
    public void TheDayIsAnnounced()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Clock.Sleep((new DateTimeOffset(2026, 2, 16, 9, 0, 0, default) - server.Clock.GetUtcNow()).TotalSeconds);
        var week = new List<string>();
        for (var day = 0; day < 7; day++)
        {
            server.Connect("anna", out var login).Dispose();
            Assert.All(login.Marquee.Items, news => Assert.True(
                news.StartTime < news.EndTime && news.EndTime - news.StartTime <= Day && news.Flag > 0));
            week.Add(string.Join(' ', login.Marquee.Items.Select(news => news.Content.Split('_')[^1]).Order()));
            server.Clock.Sleep(Day);
        }
        Assert.Equal(["Season Week", "Season", "Season", "Season", "Season", "Season", "Season SeasonEnds"], week);
    }

    /// <summary>Whoever opens the box sees it there.</summary>
    [Fact]
    public void OthersHearOfATreasure()
    {
        const uint Box = 3370, Skin = 38061, Many = 1000; // one in 50 boxes has it
        using var server = new ServerFixture(withConfig: true);
        server.Change("anna", save => save.UsrName = "Anna");
        server.Give("anna", Box, Many);
        using var anna = server.Connect("anna", out _);
        using var ben = server.Connect("ben", out _);
        var opened = anna.Ask(CSMsgID.ReqOpenRandChest,
            new() { OpenRandChest = new() { Consumes = { new Consume { Id = Box, Count = Many } } } });
        Assert.Contains(opened.OpenRandChest.Awards, award => award.Id == Skin);
        ben.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        var news = Assert.Single(ben.TakeEarly(), news => news.Id == CSMsgID.NtfGameMarquee).Body.GameMarquee;
        Assert.Equal((2u, "Anna", $"{Skin}"), (news.MarqueeId, news.Dict["$name"], news.Dict["$item"]));
        Assert.DoesNotContain(anna.TakeEarly(), news => news.Id == CSMsgID.NtfGameMarquee);
    }

    /// <summary>The final of the cast's own cup ends 37 minutes after the next cup has begun, at noon.</summary>
    [Fact]
    public void AWinnerIsNamedOnce()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Clock.Sleep(36.5 * Minute);
        using var lobby = server.Connect("anna", out _);
        Assert.Empty(WinnersAfter(20));
        var winners = WinnersAfter(20);
        for (var patience = 0; patience < 600 && winners.Count == 0; patience++)
        {
            Thread.Sleep(100);
            winners = WinnersAfter(.1);
        }
        Assert.StartsWith("Marquee_Won_Comet|", Assert.Single(winners));
        Assert.Empty(WinnersAfter(20));

        List<string> WinnersAfter(double seconds)
        {
            server.Clock.Advance(seconds);
            lobby.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            return [.. lobby.TakeEarly().Where(news => news.Id == CSMsgID.NtfMarquee).Select(news => news.Body.Marquee.Content)];
        }
    }
}
