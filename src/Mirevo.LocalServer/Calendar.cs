using System.Globalization;

namespace Mirevo.LocalServer;

/// <summary>The player's days begin at local midnight, weeks on Monday.</summary>
static class Calendar
{
    /// <summary>Of dates in tables.</summary>
    public const string Format = "yyyy-MM-dd HH:mm:ss";

    public static long Today(TimeProvider clock) => clock.GetLocalNow().Date.Ticks / TimeSpan.TicksPerDay;

    /// <summary>The day of a moment in Unix seconds, counted like <see cref="Today"/>.</summary>
    public static long DayOf(long seconds, TimeProvider clock) => DateOf(seconds, clock).Ticks / TimeSpan.TicksPerDay;

    public static DateTime DateOf(long seconds, TimeProvider clock) =>
        TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(seconds), clock.LocalTimeZone).Date;

    /// <summary>The last second of such a day, in Unix seconds.</summary>
    public static long EndOf(long day, TimeProvider clock) => Seconds(new DateTime((day + 1) * TimeSpan.TicksPerDay), clock) - 1;

    /// <summary>In Unix seconds.</summary>
    public static long Now(TimeProvider clock) => clock.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>First and last moment of the week, in Unix seconds.</summary>
    public static (long Begin, long End) ThisWeek(TimeProvider clock)
    {
        var monday = MondayOf(clock.GetLocalNow().Date);
        return (Seconds(monday, clock), Seconds(monday.AddDays(7), clock) - 1);
    }

    public static DateTime MondayOf(DateTime day) => day.Date.AddDays(-(((int)day.DayOfWeek + 6) % 7));

    /// <summary>A date of a table.</summary>
    public static DateTime Date(string date) => DateTime.ParseExact(date, Format, CultureInfo.InvariantCulture);

    /// <summary>A date of a table, which is local time, in Unix seconds.</summary>
    public static long Seconds(string date, TimeProvider clock) =>
        Seconds(Date(date), clock);

    /// <summary>The same for clients, which read all tables in UTC.</summary>
    public static string Text(long seconds) => DateTimeOffset.FromUnixTimeSeconds(seconds).ToString(Format, CultureInfo.InvariantCulture);

    /// <summary>The time of day in UTC at which the next day begins.</summary>
    public static TimeSpan MidnightInUtc(TimeProvider clock) =>
        OffsetAtMidnight(clock) is var offset && offset > TimeSpan.Zero ? TimeSpan.FromDays(1) - offset : -offset;

    /// <summary>The weekday in UTC of a Monday that begins at that time, from 1 for Monday to 7.</summary>
    public static uint MondayInUtc(TimeProvider clock) => OffsetAtMidnight(clock) > TimeSpan.Zero ? 7u : 1;

    /// <summary>Summer time may have begun or ended since.</summary>
    public static long Seconds(DateTime local, TimeProvider clock) =>
        new DateTimeOffset(local, clock.LocalTimeZone.GetUtcOffset(local)).ToUnixTimeSeconds();

    static TimeSpan OffsetAtMidnight(TimeProvider clock) => clock.LocalTimeZone.GetUtcOffset(clock.GetLocalNow().Date.AddDays(1));
}
