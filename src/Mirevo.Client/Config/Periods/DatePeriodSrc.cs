namespace Mirevo.Client.Config;

/// <summary>A range of dates from the configuration, as "yyyy-MM-dd".</summary>
public class DatePeriodSrc
{
    public string startDate = "";
    public string endDate = "";
}
