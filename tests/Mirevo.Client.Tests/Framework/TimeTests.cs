namespace Mirevo.Client.Tests.Framework;

[Collection(nameof(Game))]
public class TimeTests : IDisposable
{
    readonly TestTexts _texts = new(("Common_Day", "d "), ("Common_Hour", "h "), ("Common_Minute", "m "), ("Common_Second", "s "),
        ("Common_EXDay", "{0}D "), ("Common_EXHour", "{0}H "), ("Common_EXMinute", "{0}M "), ("Common_EXSecond", "{0}S "),
        ("Common_DHMS", "{0}{1}{2}{3}"), ("Workshop_Mapinfo_UIContent_10", "{0}ago"), ("Activity_Week_1", "Mon"),
        ("Activity_Week_7", "Sun"), ("HallStore_22", "{0}D{1}H"), ("HallStore_23", "soon"), ("HallStore_24", "{0}H{1}M"));
    readonly FakeClock _clock = new(new(2024, 5, 15, 12, 0, 0, TimeSpan.Zero)); // a Wednesday

    public TimeTests() => Util.Clock = _clock;

    public void Dispose()
    {
        Util.Clock = TimeProvider.System;
        _texts.Dispose();
    }

    [Fact]
    public void ServerTimeGoesOnFromTheLastWord()
    {
        _clock.Offset = TimeSpan.FromHours(2);
        Util.SetSvrUtcTime(1_000_000_000); // 2001-09-09 01:46:40
        _clock.Advance(10.5);
        Assert.Equal(1_000_000_010, Util.GetSvrUtcTime());
        Assert.Equal(new DateTime(2001, 9, 9, 3, 46, 50, 500), Util.GetSvrDateTime());
        Assert.Equal(new DateTime(2001, 9, 9, 9, 46, 50), Util.GetCurUtcDateTimeByBeiJing());
        Assert.Equal(9, Util.GetSvrPassUtcTime(1_000_000_000));
        Assert.Equal(1_000_000_010 + 7200, Util.GetSvrDateTimeStamp());
        Assert.Equal(new DateTime(2020, 1, 2, 5, 0, 0), Util.GetSvrDateTime("2020-01-02 03:00:00"));

        _clock.Offset = TimeSpan.FromHours(1); // summer is over
        Assert.Equal(1_000_000_010, Util.GetSvrUtcTime());
    }

    [Fact]
    public void MidnightIsAlwaysAhead()
    {
        Util.SetSvrUtcTime(86400 * 100);
        Assert.Equal((86400 * 101, 86400 * 100), (Util.GetNextZeroTime(), Util.GetLastZeroTime()));
        Assert.Equal(86400 * 101 - 28800, Util.GetNextZeroTime(-28800));
    }

    [Theory]
    [InlineData(0, "0s", "0S", "00:00:00")]
    [InlineData(59, "59s", "59S", "00:00:59")]
    [InlineData(300, "5m", "5M", "00:05:00")]
    [InlineData(3600, "1h 0m", "1H", "01:00:00")]
    [InlineData(86700, "1d 0h 5m", "1D", "1d")]
    public void DurationsSpeakInUnits(int seconds, string all, string largest, string clockLike)
    {
        Assert.Equal(all, Util.GetTimeSpanLocal(TimeSpan.FromSeconds(seconds)).Trim());
        Assert.Equal(all.Split(' ')[0], Util.GetTimeSpanLocal(TimeSpan.FromSeconds(seconds), getMax: true).Trim());
        Assert.Equal(largest, Util.GetTimeRemain(seconds).Trim());
        Assert.Equal(clockLike, Util.GetTimeRemain2(seconds).Trim());
    }

    /// <summary>Windows make their texts anew only when it has moved.</summary>
    [Fact]
    public void AClockMovesWheneverItsTextDoes()
    {
        var (shown, byTheSecond) = (default(ClockFace), default(ClockFace));
        var (largest, mall, clockLike) = ("", "", "");
        for (var left = 2 * Util.DAY_MILLION_SECONDS; left >= 0; left--)
        {
            if (shown.HasMoved(left))
                (largest, mall) = (Util.GetTimeRemain(left), Utility.GetCountDownDayStrMall(left));
            if (byTheSecond.HasMoved(left, hasSeconds: true))
                clockLike = Util.GetTimeRemain2(left);
            Assert.Equal((Util.GetTimeRemain(left), Utility.GetCountDownDayStrMall(left), Util.GetTimeRemain2(left)),
                (largest, mall, clockLike));
        }
    }

    [Theory]
    [InlineData(0, 4, true, "0S")]
    [InlineData(90061, 4, true, "1D 1H 1M 1S")]
    [InlineData(90061, 2, true, "1D 1H")]
    [InlineData(86400, 4, true, "1D")]
    [InlineData(86400, 3, false, "1D 0H 0M")]
    [InlineData(3660, 3, false, "1H 1M 0S")]
    [InlineData(3660, 0, false, "1H")]
    public void TimeToStringCutsTheTail(uint seconds, int parts, bool clear, string expected) =>
        Assert.Equal(expected, Util.TimeToString(seconds, parts, bClearTail: clear));

    [Theory]
    [InlineData(0, "1s ago")]
    [InlineData(-60, "1s ago")]
    [InlineData(90, "2m ago")]
    [InlineData(150, "2m ago")]
    [InlineData(86400 * 400, "1y ago")]
    public void PastIsRounded(int secondsAgo, string expected)
    {
        Localization.Texts["Common_Year"] = "y ";
        Util.SetSvrUtcTime(1_700_000_000);
        Assert.Equal(expected, Util.GetTimePastDesc(secondsAgo == 0 ? 0 : 1_700_000_000 - secondsAgo));
    }

    [Fact]
    public void MomentsOfThisWeekHaveADay()
    {
        Util.SetSvrUtcTime(_clock.GetUtcNow().ToUnixTimeSeconds() - 11 * 3600); // 01:00 on Wednesday
        var now = Util.GetSvrUtcTime();
        Assert.Equal("00:30", Util.GetShortTimeString(now - 1800));
        Assert.Equal("Tuesday 23:00", Util.GetShortTimeString(now - 7200));
        Assert.Equal("2024.05.10", Util.GetShortTimeString(now - 86400 * 5)); // last week's Friday
        Assert.Equal("23:00", Util.GetTimeString(now - 7200));
        Assert.Equal("Wednesday, May 1, 2024 01:00", Util.GetTimeString(now - 86400 * 14));
    }

    [Theory]
    [InlineData(8, "3", "15:00:00,7200", "3：23:00-23:59; \n4：00:00-01:00; ")]
    [InlineData(8, "7", "18:00:00,3600", "Mon：02:00-03:00; ")]
    [InlineData(-5, "1", "02:00:00,3600", "Sun：21:00-22:00; ")]
    [InlineData(0, "1;x", "09:00:00,60;08:00:00,60;y,60;10:00:00,z;11:00:00", "Mon：08:00-08:01; 09:00-09:01; ")]
    public void WeeklyPeriodsMoveWithTheClock(int offset, string weeks, string times, string expected)
    {
        Localization.Texts["Activity_Week_3"] = "3";
        Localization.Texts["Activity_Week_4"] = "4";
        _clock.Offset = TimeSpan.FromHours(offset);
        Assert.Equal(expected, PeriodTimeUtil.ParseWeek(weeks, times).GetPeriods());
    }

    [Fact]
    public void DatedPeriodsNameTheDaysBetween()
    {
        var desc = PeriodTimeUtil.ParseDate("2024-05-01,2024-05-05;;", "10:00:00,3600;20:00:00,3600");
        Assert.Equal("2024.05.01 10:00～2024.05.05 21:00：", desc.GetDates());
        Assert.Equal("10:00～11:00; 20:00～21:00; ", desc.GetPeriodsDesc());
        Assert.Equal(["2024.05.02", "2024.05.04"], desc.dateList[0].middleDate);
        Assert.Equal("20:00-21:00; ", desc.GetStartPeriods("20:00"));
        Assert.Equal("10:00-11:00; ", desc.GetEndPeriods("11:00"));
    }

    [Fact]
    public void DatesAreReadFromTexts()
    {
        Assert.Equal(new DateTime(2020, 5, 6, 7, 8, 9), Utility.ToDate("2020-05-06 07:08:09"));
        Assert.Equal(new DateTime(2021, 2, 3), Utility.ToDateByDay("2021-02-03 99:00"));
        Util.SetSvrUtcTime(_clock.GetUtcNow().ToUnixTimeSeconds());
        foreach (var text in new[] { "2020-05-06", "2020-13-01 00:00:00", "x", null })
            Assert.Equal(_clock.GetUtcNow().DateTime, Utility.ToDate(text));
        Assert.Equal("16:30", Util.ParseUtcTimeToLocal("16:30", "HH:mm"));
        Assert.Equal(0, Util.ToUnixTime("25:00:00"));
    }
}
