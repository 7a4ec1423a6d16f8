namespace Mirevo.Client.Config;

/// <summary>A range of dates on the device's clock.</summary>
public class DatePeriod
{
    /// <summary>"yyyy.MM.dd HH:mm"</summary>
    public string startDateTime = "";
    public string endDateTime = "";

    /// <summary>The days between start and end: none, one, or the first and the last.</summary>
    public string[] middleDate = [];
}
