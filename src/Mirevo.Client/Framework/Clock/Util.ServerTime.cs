namespace Mirevo.Client.Framework;

/// <summary>
/// The server's clock, as far as the client can tell: what the server said last, and what has passed since. "Stamps" are seconds since
/// 1970 in universal time unless they are called local, which count on the device's wall clock.
/// </summary>
public static partial class Util
{
    public const int HOUR_MILLION_SECONDS = 3600;
    public const int DAY_MILLION_SECONDS = 86400;
    public const int DAY_MILLION_WEEK = 604800;
    public const int DAY_MILLION_MONTH = 2592000;

    const int BeijingOffset = 8 * HOUR_MILLION_SECONDS;

    /// <summary>The device's offset from universal time when the server was last heard.</summary>
    static TimeSpan _tzTs;
    static long _svrSyncUtcTime;

    /// <summary>In universal time: the wall clock jumps twice a year. Before the server is first heard, the device's own clock counts.</summary>
    static DateTime _clientSyncTime = DateTime.UnixEpoch;

    /// <summary>Where seconds are counted from.</summary>
    public static DateTime SvrStartDateTime { get; private set; } = DateTime.UnixEpoch.ToLocalTime();

    /// <summary>Of the device. Tests put one of their own here.</summary>
    internal static TimeProvider Clock { get; set; } = TimeProvider.System;

    /// <summary>Seconds since the server was last heard.</summary>
    public static double LastSyncPassTime => (Clock.GetUtcNow().UtcDateTime - _clientSyncTime).TotalSeconds;

    public static long LastSyncPassSec => (long)LastSyncPassTime;

    /// <summary>Milliseconds since the program began, whatever the clocks say.</summary>
    public static int mtime => (int)(Time.Real * 1000);

    public static void SetSvrUtcTime(long svrUtcTime)
    {
        _svrSyncUtcTime = svrUtcTime;
        _clientSyncTime = Clock.GetUtcNow().UtcDateTime;
        _tzTs = Clock.GetLocalNow().Offset;
        SvrStartDateTime = new DateTime(1970, 1, 1);
    }

    public static long GetSvrUtcTime() => _svrSyncUtcTime + LastSyncPassSec;

    public static DateTime GetSvrUtcDate() => new DateTime(1970, 1, 1).AddSeconds(GetSvrUtcTime());

    /// <summary>On the device's wall clock.</summary>
    public static DateTime GetSvrDateTime() => SvrStartDateTime.AddSeconds(LastSyncPassTime + _svrSyncUtcTime) + _tzTs;

    /// <summary>A local stamp.</summary>
    public static long GetSvrDateTimeStamp() => ToUnixTime(GetSvrDateTime());

    public static TimeSpan GetSvrTimeOfDay() => GetSvrDateTime().TimeOfDay;

    public static DateTime GetCurUtcDateTimeByBeiJing() => SvrStartDateTime.AddSeconds(GetSvrUtcTime() + BeijingOffset);

    /// <summary>Seconds since a stamp, less one.</summary>
    public static int GetSvrPassUtcTime(long oldUtcTime) => (int)(GetSvrUtcTime() - oldUtcTime - 1);

    /// <summary>The next midnight as a local stamp, never the present moment.</summary>
    /// <param name="offset">Moves midnight by so many seconds.</param>
    public static long GetNextZeroTime(int offset = 0) => GetLastZeroTime(offset) + DAY_MILLION_SECONDS;

    public static long GetLastZeroTime(int offset = 0)
    {
        var now = GetSvrDateTimeStamp();
        return now - (now - offset) % DAY_MILLION_SECONDS;
    }

    /// <summary>A stamp on the device's wall clock.</summary>
    public static DateTime GetSvrDateTime(long timeStamp) => SvrStartDateTime.AddSeconds(timeStamp) + _tzTs;

    public static DateTime GetSvrUtcDateTime(long timeStamp) => SvrStartDateTime.AddSeconds(timeStamp);
}
