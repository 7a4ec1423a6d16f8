using System.Globalization;

namespace Mirevo.Client.Framework;

public static partial class Util
{
    const string TimeFormat = "HH:mm:ss";
    const string DateTimeFormat = "yyyy-MM-dd HH:mm:ss";

    static readonly CultureInfo _sFormatProvider = CultureInfo.InvariantCulture;

    /// <summary>Formats a timestamp in the device's time zone.</summary>
    public static string GetTimeDateFormat(long timeStamp, string format) => GetSvrDateTime(timeStamp).ToString(format, _sFormatProvider);

    public static string GetTimeFormat(long timeStamp, string format) => GetSvrUtcDateTime(timeStamp).ToString(format, _sFormatProvider);

    public static long ToUnixTime(DateTime dt) => (dt - SvrStartDateTime).Ticks / TimeSpan.TicksPerSecond;

    /// <param name="timeStr">A time today, as "HH:mm:ss".</param>
    /// <returns>0 if the text isn't a time.</returns>
    public static long ToUnixTime(string? timeStr) => TryToday(timeStr, out var time) ? ToUnixTime(time) : 0;

    /// <inheritdoc cref="ToUnixTime(string)"/>
    /// <returns>1970 if the text isn't a time.</returns>
    public static DateTime ToDateTime(string? timeStr) => TryToday(timeStr, out var time) ? time : SvrStartDateTime;

    /// <param name="timeStr">"yyyy-MM-dd HH:mm:ss"</param>
    /// <returns>1970 if the text isn't a date.</returns>
    public static DateTime GetDataTimeByStringToTime(string? timeStr) =>
        DateTime.TryParseExact(timeStr, DateTimeFormat, _sFormatProvider, DateTimeStyles.None, out var time) ? time : SvrStartDateTime;

    /// <summary>Reads a UTC time, as written in tables, and converts it to the device's time zone.</summary>
    public static DateTime GetSvrDateTime(string? timeStr) => GetSvrDateTime(ReadUtc(timeStr));

    /// <summary>A moment of a table, as a timestamp; 0 if the text isn't one.</summary>
    internal static long ReadUtc(string? moment) => ToUnixTime(GetDataTimeByStringToTime(moment));

    /// <summary>Converts a time of day from UTC to the device's time zone.</summary>
    /// <returns>The unchanged text if it isn't a time, which is logged.</returns>
    public static string ToLocalTime(string utcTimeStr, string format)
    {
        if (TryLocalTime(utcTimeStr, format, out var time))
            return time.ToString("T", CultureInfo.CurrentCulture);
        Log.Error("ToLocalTime Error：" + utcTimeStr);
        return utcTimeStr;
    }

    /// <summary>Converts a time of day and keeps its format.</summary>
    public static string ParseUtcTimeToLocal(string moment, string format) =>
        TryLocalTime(moment, format, out var time) ? time.ToString(format, _sFormatProvider) : moment;

    /// <summary>Uses the time zone's offset on that date, which can differ from today's.</summary>
    internal static DateTime FromUtc(DateTime time) =>
        TimeZoneInfo.ConvertTimeFromUtc(DateTime.SpecifyKind(time, DateTimeKind.Utc), Clock.LocalTimeZone);

    /// <summary>The reverse: a moment of the device's clock, as a timestamp.</summary>
    internal static long ToTimestamp(DateTime local) => ToUnixTime(local - Clock.LocalTimeZone.GetUtcOffset(local));

    static bool TryToday(string? timeStr, out DateTime time)
    {
        var isTime = TimeOnly.TryParseExact(timeStr, TimeFormat, _sFormatProvider, DateTimeStyles.None, out var ofDay);
        time = Clock.GetLocalNow().Date + ofDay.ToTimeSpan();
        return isTime;
    }

    static bool TryLocalTime(string moment, string format, out DateTime time)
    {
        var isTime =
            DateTime.TryParseExact("2000-10-15 " + moment, "yyyy-MM-dd " + format, _sFormatProvider, DateTimeStyles.None, out time);
        if (isTime)
            time = FromUtc(time);
        return isTime;
    }
}
