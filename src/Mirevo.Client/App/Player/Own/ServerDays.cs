namespace Mirevo.Client.App;

/// <summary>
/// When the server's days and weeks begin. A login tells the next time, in UTC. Later ones have the same time on the device's clock, also
/// after summer time has begun or ended.
/// </summary>
static class ServerDays
{
    const long Day = Util.DAY_MILLION_SECONDS, Week = Util.DAY_MILLION_WEEK;

    /// <summary>1970 began on a Thursday.</summary>
    const int FirstWeekday = 4;

    /// <summary>How many seconds the device's clock was ahead of UTC at the time that the server told.</summary>
    static long _ahead;

    static PlayerInfo Player => SelfPlayerInfo.PlayerInfo;

    static long FirstDay => Player.ServerRefreshTime + _ahead;

    /// <summary>
    /// Takes over what the login has told. On a day of 25 hours that time comes twice, and only the second time it is midnight.
    /// </summary>
    /// <returns>The next beginning of a day.</returns>
    public static long Take(long loginTime)
    {
        var next = Player.ServerRefreshTime + Steps(loginTime - Player.ServerRefreshTime, Day) * Day;
        if (Local(next) / Day == Local(loginTime) / Day && Local(next + Day) % Day == 0)
            next += Day;
        _ahead = Local(next) - next;
        return next;
    }

    /// <summary>The first day that begins at a moment or after it, or one that many days later.</summary>
    public static long Next(long moment, long later = 0) => Next(moment, FirstDay, Day, later);

    /// <inheritdoc cref="Next(long, long)"/>
    public static long NextWeek(long moment, long later) =>
        Next(moment, FirstDay + (Player.RefreshTimeWeekly - FirstWeekday) * Day, Week, later);

    /// <param name="first">One that began long ago, on the device's clock.</param>
    static long Next(long moment, long first, long length, long later) =>
        Util.ToTimestamp(Util.GetSvrUtcDateTime(first + (Steps(Local(moment) - first, length) + later) * length));

    static long Local(long moment) => Util.ToUnixTime(Util.GetSvrDateTime(moment));

    static long Steps(long time, long length) => (time + length - 1) / length;
}
