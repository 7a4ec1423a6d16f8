namespace Mirevo.Client.Framework;

public static partial class Utility
{
    /// <param name="str">Year, month, day, hour, minute and second, separated by "-", ":" or spaces.</param>
    /// <param name="toLocalTime">The text is in UTC.</param>
    /// <returns>The current time if the text isn't a date.</returns>
    public static DateTime ToDate(string? str, bool toLocalTime = false)
    {
        if (Numbers(str) is not [var year, var month, var day, var hour, var minute, var second]
            || !DateTime.TryParseExact($"{year:0000}-{month:00}-{day:00} {hour:00}:{minute:00}:{second:00}",
                "yyyy-MM-dd HH:mm:ss", null, 0, out var date))
            return Util.GetSvrDateTime();
        return toLocalTime ? Util.FromUtc(date) : date;
    }

    /// <summary>Returns midnight of the date at the start of the text, or the current time if there is none.</summary>
    public static DateTime ToDateByDay(string? str) =>
        Numbers(str) is [var year, var month, var day, ..]
        && DateTime.TryParseExact($"{year:0000}-{month:00}-{day:00}", "yyyy-MM-dd", null, 0, out var date)
            ? date
            : Util.GetSvrDateTime();

    /// <summary>Returns 0 for anything except positive integers.</summary>
    public static int ToDays(string? str) => int.TryParse(str, out var days) ? Math.Max(0, days) : 0;

    /// <summary>At least two digits. Empty for negative numbers.</summary>
    public static string GetStandardTimeString(double time)
    {
        var whole = (long)Math.Floor(time);
        if (whole < 0)
            return "";
        return whole < 10 ? $"0{whole}" : $"{whole}";
    }

    /// <summary>Hours, minutes and seconds, without the days.</summary>
    public static string GetCountDownHourStr(double seconds)
    {
        var span = TimeSpan.FromSeconds(seconds);
        return $"{GetStandardTimeString(span.Hours)}:{GetStandardTimeString(span.Minutes)}:{GetStandardTimeString(span.Seconds)}";
    }

    /// <summary>Minutes and seconds, even above one hour.</summary>
    public static string GetTimeString(int seconds) => $"{seconds / 60:00}:{seconds % 60:00}";

    /// <summary>Returns the numbers at the start of the text, or null if there are fewer than three.</summary>
    static int[]? Numbers(string? str)
    {
        var parts = (str ?? "").Split('-', ' ', ':');
        var numbers = parts.TakeWhile(part => int.TryParse(part, out _)).Select(int.Parse).ToArray();
        if (numbers.Length < 3)
            return null;
        return numbers.Length == parts.Length ? numbers : numbers[..3];
    }
}
