/*
 * Compares the minutes played today with a limit in hours: HolidayTime on listed days,
 * NormalDayTime on others. The first check expands the entries of Days into a set of "month.day"
 * keys, which later checks reuse.
 */
namespace Mirevo.Client.Config;

/// <summary>Daily play time limit for some players.</summary>
public class HolidaysConfigInfo
{
    const int DaysOfAnyMonth = 31;

    /// <summary>"5.1" for the first of May, "12.30-1.2" for several days.</summary>
    public List<string> Days = [];
    /// <summary>Hours.</summary>
    public float NormalDayTime = 1.5f;
    public float HolidayTime = 3;

    HashSet<string>? _holidays;

    /// <param name="minutes">Played today.</param>
    public bool CheckCanPlay(int minutes) => CheckCanPlay(minutes, Util.GetSvrDateTime());

    internal bool CheckCanPlay(int minutes, DateTime today)
    {
        _holidays ??= [.. Days.SelectMany(Expand)];
        // With 1.5 hours the limit is 90 minutes: 89 still passes, 90 doesn't.
        return (_holidays.Contains($"{today.Month}.{today.Day}") ? HolidayTime : NormalDayTime) * 60 > minutes;
    }

    /// <summary>The days of an entry; none if it isn't a date.</summary>
    static IEnumerable<string> Expand(string entry)
    {
        var parts = entry.Split('-', StringSplitOptions.TrimEntries);
        // For a single day both ends are the same part, so the loop yields it once.
        if (!TryRead(parts[0], out var first) || !TryRead(parts[^1], out var last) || parts.Length > 2)
            yield break;
        for (var (month, day) = first; ;)
        {
            yield return $"{month}.{day}";
            if ((month, day) == last)
                yield break;
            day++;
            // "12.30-1.2" gives 12.30, 12.31, 1.1 and 1.2. In shorter months the surplus keys,
            // such as 2.30, match no date.
            if (day > DaysOfAnyMonth)
                (month, day) = (month % 12 + 1, 1);
        }
    }

    static bool TryRead(string text, out (int Month, int Day) date)
    {
        date = default;
        // These bounds guarantee that the loop in Expand reaches its last day.
        return text.Split('.') is [var month, var day] && int.TryParse(month, out date.Month) && int.TryParse(day, out date.Day)
            && date is { Month: >= 1 and <= 12, Day: >= 1 and <= DaysOfAnyMonth };
    }
}
