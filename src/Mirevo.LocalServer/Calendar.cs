namespace Mirevo.LocalServer;

/// <summary>The player's days begin at local midnight, weeks on Monday.</summary>
static class Calendar
{
    public static long Today(TimeProvider clock) => clock.GetLocalNow().Date.Ticks / TimeSpan.TicksPerDay;

    /// <summary>The time of day in UTC at which a local day begins.</summary>
    public static TimeSpan MidnightInUtc(TimeProvider clock)
    {
        var offset = clock.GetLocalNow().Offset;
        return offset > TimeSpan.Zero ? TimeSpan.FromDays(1) - offset : -offset;
    }
}
