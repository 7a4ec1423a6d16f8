namespace Mirevo.Client.Framework;

public class WeekDayPeriod
{
    /// <summary>1 to 7.</summary>
    public int week;
    public TimePeriod period = new();
}
