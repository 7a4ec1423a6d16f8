namespace Mirevo.Client.Framework;

public static partial class Util
{
    /// <summary>A stamp as the time of today, with the day of the week for the last week, or with the whole date.</summary>
    public static string GetTimeString(long svrUtcTime)
    {
        var time = GetSvrDateTime(svrUtcTime);
        var past = GetSvrDateTime() - time;
        if (past.TotalDays < 1)
            return time.ToString("HH:mm");
        return time.ToString(past.TotalDays < 7 ? "dddd" : "D", Utility.CurrentCulture) + time.ToString(" HH:mm");
    }

    /// <summary>A stamp as the time of today, with the day of this week, or as a mere date.</summary>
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
