namespace Mirevo.Client.Framework;

/// <summary>
/// The server's clock: the last time received from the server plus the time passed since. "Timestamps" are seconds since
/// 1970 in UTC. "Local" ones use the device's time zone.
/// </summary>
public static partial class Util
{
    public const int HOUR_MILLION_SECONDS = 3600;
    public const int DAY_MILLION_SECONDS = 86400;
    public const int DAY_MILLION_WEEK = 604800;
    public const int DAY_MILLION_MONTH = 2592000;

    const int BeijingOffset = 8 * HOUR_MILLION_SECONDS;

    /// <summary>The last day of the calendar, in seconds since 1970.</summary>
    const long LastDay = 253_402_214_400;

    static long _svrSyncUtcTime;

    /// <summary>In UTC, because local time jumps twice a year. Until the server has sent its time, the device's clock is used.</summary>
    static DateTime _clientSyncTime = DateTime.UnixEpoch;

    /// <summary>Start of all timestamps.</summary>
    public static DateTime SvrStartDateTime { get; } = new(1970, 1, 1);

    /// <summary>The device's clock. Tests can replace it.</summary>
    internal static TimeProvider Clock { get; set; } = TimeProvider.System;

    /// <summary>Seconds since the server's time was last received.</summary>
    public static double LastSyncPassTime => (Clock.GetUtcNow().UtcDateTime - _clientSyncTime).TotalSeconds;

    public static long LastSyncPassSec => (long)LastSyncPassTime;

    /// <summary>Milliseconds since program start, independent of all clocks. Starts over after weeks: only differences count.</summary>
    public static int mtime => (int)(long)(Time.Real * 1000);

    public static void SetSvrUtcTime(long svrUtcTime)
    {
        _svrSyncUtcTime = svrUtcTime;
        _clientSyncTime = Clock.GetUtcNow().UtcDateTime;
    }

    public static long GetSvrUtcTime() => _svrSyncUtcTime + LastSyncPassSec;

    public static DateTime GetSvrUtcDate() => SvrStartDateTime.AddSeconds(GetSvrUtcTime());

    /// <summary>The current server time in the device's time zone.</summary>
    public static DateTime GetSvrDateTime() => FromUtc(SvrStartDateTime.AddSeconds(LastSyncPassTime + _svrSyncUtcTime));

    /// <summary>The current server time as a local timestamp.</summary>
    public static long GetSvrDateTimeStamp() => ToUnixTime(GetSvrDateTime());

    public static TimeSpan GetSvrTimeOfDay() => GetSvrDateTime().TimeOfDay;

    public static DateTime GetCurUtcDateTimeByBeiJing() => SvrStartDateTime.AddSeconds(GetSvrUtcTime() + BeijingOffset);

    /// <summary>Seconds since a timestamp, minus one.</summary>
    public static int GetSvrPassUtcTime(long oldUtcTime) => (int)(GetSvrUtcTime() - oldUtcTime - 1);

    /// <summary>The next midnight as a local timestamp; always in the future.</summary>
    /// <param name="offset">Shifts midnight by this many seconds.</param>
    public static long GetNextZeroTime(int offset = 0) => GetLastZeroTime(offset) + DAY_MILLION_SECONDS;

    public static long GetLastZeroTime(int offset = 0)
    {
        var now = GetSvrDateTimeStamp();
        return now - (now - offset) % DAY_MILLION_SECONDS;
    }

    /// <summary>Converts a timestamp to the device's time zone. Moments that no calendar has become its first or last day.</summary>
    public static DateTime GetSvrDateTime(long timeStamp) => FromUtc(SvrStartDateTime.AddSeconds(Math.Clamp(timeStamp, 0, LastDay)));

    public static DateTime GetSvrUtcDateTime(long timeStamp) => SvrStartDateTime.AddSeconds(timeStamp);
}
