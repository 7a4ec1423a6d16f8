using System.Globalization;

namespace Mirevo.LocalServer;

/// <summary>The player's days begin at local midnight, weeks on Monday.</summary>
static class Calendar
{
    public static long Today(TimeProvider clock) => clock.GetLocalNow().Date.Ticks / TimeSpan.TicksPerDay;

    /// <summary>First and last moment of the week, in Unix seconds.</summary>
    public static (long Begin, long End) ThisWeek(TimeProvider clock)
    {
        var now = clock.GetLocalNow();
        var monday = new DateTimeOffset(now.Date.AddDays(-(((int)now.DayOfWeek + 6) % 7)), now.Offset);
        return (monday.ToUnixTimeSeconds(), monday.AddDays(7).ToUnixTimeSeconds() - 1);
    }

    /// <summary>A date of a table, which is local time, in Unix seconds.</summary>
    public static long Seconds(string date, TimeProvider clock)
    {
        var local = DateTime.ParseExact(date, "yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
        return new DateTimeOffset(local, clock.LocalTimeZone.GetUtcOffset(local)).ToUnixTimeSeconds();
    }

    /// <summary>The time of day in UTC at which a local day begins.</summary>
    public static TimeSpan MidnightInUtc(TimeProvider clock)
    {
        var offset = clock.GetLocalNow().Offset;
        return offset > TimeSpan.Zero ? TimeSpan.FromDays(1) - offset : -offset;
    }
}
