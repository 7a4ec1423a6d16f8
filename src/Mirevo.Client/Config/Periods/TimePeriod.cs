namespace Mirevo.Client.Config;

/// <summary>A daily time window, in the device's time zone.</summary>
public class TimePeriod
{
    /// <summary>"HH:mm"</summary>
    public string startTime = "";
    public string endTime = "";

    /// <summary>The hour in which it starts.</summary>
    public int startTimeToOrder;

    /// <summary>Days between the configured one and the device's: -1, 0 or 1.</summary>
    public int dayOffset;
}
