namespace Mirevo.Client.Framework;

public static partial class Util
{
    /// <summary>Formats a timestamp as a time for today, with the weekday for the last week, or with the full date.</summary>
    public static string GetTimeString(long svrUtcTime)
    {
        var time = GetSvrDateTime(svrUtcTime);
        var past = GetSvrDateTime() - time;
        if (past.TotalDays < 1)
            return time.ToString("HH:mm");
        return time.ToString(past.TotalDays < 7 ? "dddd" : "D", Utility.CurrentCulture) + time.ToString(" HH:mm");
    }

    /// <summary>Formats a timestamp as a time for today, with the weekday for this week, or as a date without a time.</summary>
    public static string GetShortTimeString(long svrUtcTime)
    {
        var time = GetSvrDateTime(svrUtcTime);
        var now = GetSvrDateTime();
        var past = now - time;
        if (past.TotalDays < 1 && time.Day == now.Day)
            return time.ToString("HH:mm");
        if (past.TotalDays >= 7 || past.TotalDays >= 1 && time.DayOfWeek > now.DayOfWeek)
            return time.ToString("yyyy.MM.dd");
        return time.ToString("dddd", Utility.CurrentCulture) + time.ToString(" HH:mm");
    }
}
