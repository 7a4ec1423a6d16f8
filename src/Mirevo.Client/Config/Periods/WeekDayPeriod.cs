namespace Mirevo.Client.Config;

public class WeekDayPeriod
{
    /// <summary>1 to 7.</summary>
    public int week;
    public TimePeriod period = new();
}
