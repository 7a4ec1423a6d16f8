namespace Mirevo.Client.Framework;

/// <summary>From one date to another as it is configured: "yyyy-MM-dd".</summary>
public class DatePeriodSrc
{
    public string startDate = "";
    public string endDate = "";
}
