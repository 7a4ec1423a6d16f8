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
            Assert.Equal(isMonday ? [CSMsgID.NtfPassWeek, CSMsgID.NtfWeekIndex] : [], told.Where(id => id is CSMsgID.NtfPassWeek or CSMsgID.NtfWeekIndex));
            week += isMonday ? 1u : 0;
        }
    }
}
