namespace Mirevo.Client.Config;

/// <summary>Ranges of dates, with time windows that apply to each of their days.</summary>
public class PeriodDateTimeDesc : IDisposable
{
    public List<DatePeriod> dateList = [];
    public List<TimePeriod> timeList = [];

    public void SortTimePeriod() => timeList.InsertionSort((a, b) => a.startTimeToOrder - b.startTimeToOrder);

    public string GetDates() =>
        string.Concat(dateList.Select(date => $"{date.startDateTime}{PeriodTimeUtil.SymbolGapDate}{date.endDateTime}："));

    public string GetPeriodsDesc() => Describe(timeList, PeriodTimeUtil.SymbolGapDate);

    /// <summary>Returns the windows starting with the one that begins at this time.</summary>
    public string GetStartPeriods(string startTime) =>
        Describe(timeList.SkipWhile(period => period.startTime != startTime), PeriodTimeUtil.SymbolGapTime);

    /// <summary>Returns the windows up to the one that ends at this time, or all if there is none.</summary>
    public string GetEndPeriods(string endTime)
    {
        var last = timeList.FindIndex(period => period.endTime == endTime);
        return Describe(last < 0 ? timeList : timeList.Take(last + 1), PeriodTimeUtil.SymbolGapTime);
    }

    /// <summary>First day, days between and last day of every second range.</summary>
    public List<string> GetDataPeriods()
    {
        var texts = new List<string>();
        for (var i = 0; i < dateList.Count; i += 2)
        {
            var date = dateList[i];
            var (startDate, startTime) = Split(date.startDateTime);
            var (endDate, endTime) = Split(date.endDateTime);
            texts.Add(startDate + GetStartPeriods(startTime));
            if (date.middleDate.Length > 0)
                texts.Add(string.Join(PeriodTimeUtil.SymbolGapDate, date.middleDate) + GetPeriodsDesc());
            texts.Add(endDate + GetEndPeriods(endTime));
        }
        return texts;
    }

    public string GetDataPeriodsDetailsDesc() => string.Concat(GetDataPeriods().Select(text => text + "\n"));

    public void Dispose()
    {
        dateList = [];
        timeList = [];
    }

    static string Describe(IEnumerable<TimePeriod> periods, string gap) =>
        string.Concat(periods.Select(period => $"{period.startTime}{gap}{period.endTime}; "));

    static (string Date, string Time) Split(string dateTime)
    {
        var blank = dateTime.IndexOf(' ');
        return blank < 0 ? (dateTime, "") : (dateTime[..blank], dateTime[(blank + 1)..]);
    }
}
