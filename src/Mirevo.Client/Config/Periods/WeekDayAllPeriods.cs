namespace Mirevo.Client.Config;

/// <summary>All windows of one day of the week.</summary>
public class WeekDayAllPeriods
{
    /// <summary>1 to 7.</summary>
    public int week;
    public List<TimePeriod> times = [];

    public void SortTimePeriod() => times.InsertionSort((a, b) => a.startTimeToOrder - b.startTimeToOrder);
}
