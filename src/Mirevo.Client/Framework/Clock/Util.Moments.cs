namespace Mirevo.Client.Framework;

public static partial class Util
{
    /// <summary>A day as windows write it, such as 2026.03.01.</summary>
    public static string DateText(DateTime day) => day.ToString("yyyy.MM.dd", _sFormatProvider);

    /// <summary>First and last day.</summary>
    public static string DateText(DateTime first, DateTime last) => $"{DateText(first)}-{DateText(last)}";

    /// <summary>A day with its time.</summary>
    public static string MomentText(DateTime time) => time.ToString("yyyy.MM.dd HH:mm", _sFormatProvider);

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
            return DateText(time);
        return time.ToString("dddd", Utility.CurrentCulture) + time.ToString(" HH:mm");
    }
}
