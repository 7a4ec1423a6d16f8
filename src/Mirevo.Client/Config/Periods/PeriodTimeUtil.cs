using System.Globalization;

namespace Mirevo.Client.Config;

/// <summary>Converts the times of an activity to the player's time zone.</summary>
public static class PeriodTimeUtil
{
    public const string SymbolGapDate = "～";
    public const string SymbolGapTime = "-";

    const string DateTimeFormat = "yyyy-MM-dd HH:mm:ss";

    /// <summary>Time windows have no date, so this day is used to convert them.</summary>
    const int ReferenceDay = 15;
    const string ReferenceDate = "2000-10-15 ";

    /// <param name="dates">"start,end;start,end", dates as "yyyy-MM-dd".</param>
    /// <param name="times">"start,seconds;start,seconds", times as "HH:mm:ss".</param>
    public static PeriodDateTimeDesc ParseDate(string? dates, string? times)
    {
        var source = PeriodDesc.Parse(dates, times, null);
        var result = new PeriodDateTimeDesc { timeList = ToLocal(source.timeList) };
        if (source.timeList is [var firstTime, ..] and [.., var lastTime])
            foreach (var date in source.dateList)
                result.dateList.Add(ToLocal(date, firstTime, lastTime));
        result.SortTimePeriod();
        return result;
    }

    /// <param name="weeks">"1;2;7"</param>
    /// <param name="times">"start,seconds;start,seconds", times as "HH:mm:ss".</param>
    public static PeriodWeekTimeDesc ParseWeek(string? weeks, string? times)
    {
        var source = PeriodDesc.Parse(null, times, weeks);
        var periods = ToLocal(source.timeList);
        var result = new PeriodWeekTimeDesc();
        foreach (var week in source.weeks)
            foreach (var period in periods)
                result.Merge(new WeekDayPeriod { week = (week + period.dayOffset + 6) % 7 + 1, period = period });
        result.SortTimePeriod();
        return result;
    }

    /// <param name="duration">Seconds to add. Can be empty.</param>
    /// <returns>"yyyy.MM.dd HH:mm". If the text isn't a date, logs that and returns an empty text and the current time.</returns>
    public static string ParseUtcDateTimeToLocal(string utcDateStr, out DateTime dt, string duration = "")
    {
        if (!TryParse(utcDateStr, out var time))
        {
            dt = Util.Clock.GetLocalNow().DateTime;
            return "";
        }
        if (uint.TryParse(duration, out var seconds))
            time = time.AddSeconds(seconds);
        dt = Util.FromUtc(time);
        return Util.MomentText(dt);
    }

    /// <summary>Adds the time window in the player's time zone. Logs and skips invalid ones.</summary>
    /// <param name="split">Splits windows that continue on the next day.</param>
    public static void ParseUtcPeriodTimeToLocal(string start, string duration, List<TimePeriod> periods, bool split)
    {
        var seconds = 0u;
        if (duration != "" && !uint.TryParse(duration, out seconds))
        {
            Log.Error("Time Format ParseDurtion Error：" + duration);
            return;
        }
        if (!TryParse(ReferenceDate + start, out var time))
            return;

        var (begin, end) = (Util.FromUtc(time), Util.FromUtc(time.AddSeconds(seconds)));
        if (split && begin.Day != end.Day)
        {
            periods.Add(Period(begin, begin.Date.AddDays(1).AddSeconds(-1)));
            periods.Add(Period(end.Date, end));
        }
        else
        {
            periods.Add(Period(begin, end));
        }
    }

    static List<TimePeriod> ToLocal(List<TimePeriodSrc> times)
    {
        var periods = new List<TimePeriod>();
        foreach (var time in times)
            ParseUtcPeriodTimeToLocal(time.startTime, time.duration, periods, split: true);
        return periods;
    }

    static DatePeriod ToLocal(DatePeriodSrc date, TimePeriodSrc firstTime, TimePeriodSrc lastTime)
    {
        var period = new DatePeriod
        {
            startDateTime = ParseUtcDateTimeToLocal($"{date.startDate} {firstTime.startTime}", out var start),
            endDateTime = ParseUtcDateTimeToLocal($"{date.endDate} {lastTime.startTime}", out var end, lastTime.duration),
        };
        var days = (end - start).Days;
        if (days >= 2)
            period.middleDate = days == 2
                ? [Util.DateText(start.AddDays(1))] : [Util.DateText(start.AddDays(1)), Util.DateText(end.AddDays(-1))];
        return period;
    }

    static TimePeriod Period(DateTime begin, DateTime end) => new()
    {
        startTime = begin.ToString("HH:mm", CultureInfo.InvariantCulture),
        endTime = end.ToString("HH:mm", CultureInfo.InvariantCulture),
        startTimeToOrder = begin.Hour,
        dayOffset = begin.Day - ReferenceDay,
    };

    static bool TryParse(string text, out DateTime time)
    {
        if (DateTime.TryParseExact(text, DateTimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out time))
            return true;
        Log.Error("Time Format Error：" + text);
        return false;
    }
}
