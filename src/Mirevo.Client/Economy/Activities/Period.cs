using System.Globalization;

namespace Mirevo.Client.Economy;

/// <summary>A stretch of time, both ends included, in seconds of the server's clock.</summary>
readonly record struct Period(long Begin, long End)
{
    public static readonly Period Never = new(long.MaxValue, long.MinValue);

    /// <summary>It begins and ends at known times.</summary>
    public bool IsLimited => 0 < Begin && Begin <= End && End < long.MaxValue;

    public bool IsNow => Util.GetSvrUtcTime() is var now && Begin <= now && now <= End;

    /// <summary>
    /// Reads two times of a table, in UTC. One that is empty sets no limit. Without any, or with one that can't be read, there is no such
    /// time.
    /// </summary>
    public static Period Read(string begin, string end) =>
        begin == "" && end == "" || !TryRead(begin, long.MinValue, out var from) || !TryRead(end, long.MaxValue, out var until)
            ? Never
            : new(from, until);

    static bool TryRead(string text, long unlimited, out long seconds)
    {
        seconds = unlimited;
        if (text == "")
            return true;
        if (!DateTime.TryParseExact(text, "yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture, DateTimeStyles.None, out var time))
        {
            Log.Error($"'{text}' is no time. What it belongs to stays hidden. Write it like 2026-05-01 10:00:00.");
            return false;
        }
        seconds = Util.ToUnixTime(time);
        return true;
    }
}
