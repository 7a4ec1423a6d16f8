/*
 * Groups time windows by weekday and writes them out as text. PeriodTimeUtil.ParseWeek calls Merge
 * for each window and then SortTimePeriod once, and GetPeriods follows the stored order.
 */
using System.Text;

namespace Mirevo.Client.Config;

/// <summary>Windows by the day of the week.</summary>
public class PeriodWeekTimeDesc
{
    public List<WeekDayAllPeriods> weekList = [];

    public void Merge(WeekDayPeriod newWeek)
    {
        // Days stay in the order in which they were first merged, because sorting touches just the
        // windows inside a day.
        var day = weekList.Find(known => known.week == newWeek.week);
        if (day == null)
            weekList.Add(day = new WeekDayAllPeriods { week = newWeek.week });
        day.times.Add(newWeek.period);
    }

    public void SortTimePeriod() => weekList.ForEach(day => day.SortTimePeriod());

    /// <summary>A line for each day.</summary>
    public string GetPeriods()
    {
        var text = new StringBuilder();
        foreach (var day in weekList)
        {
            if (text.Length > 0)
                text.Append('\n');
            text.Append(Localization.GetText("Activity_Week_" + day.week, true)).Append('：');
            // A window is written as "08:00-10:00; ", so the separator also follows the last one.
            foreach (var period in day.times)
                text.Append(period.startTime).Append(PeriodTimeUtil.SymbolGapTime).Append(period.endTime).Append("; ");
        }
        return text.ToString();
    }
}
