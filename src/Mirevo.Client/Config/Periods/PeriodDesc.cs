/*
 * Splits semicolon-separated configuration texts into date pairs, time pairs and week numbers.
 * Parse sends dates and times through Pairs, which uses Items for the outer split, while weeks go
 * through Items directly and keep just the integers. Dates and times stay plain text here;
 * PeriodTimeUtil converts them.
 */
namespace Mirevo.Client.Config;

/// <summary>The times of an activity from the configuration. Invalid parts are logged and skipped.</summary>
public class PeriodDesc
{
    public List<DatePeriodSrc> dateList = [];
    public List<TimePeriodSrc> timeList = [];

    /// <summary>1 to 7.</summary>
    public List<int> weeks = [];

    /// <param name="dates">"start,end;start,end"</param>
    /// <param name="times">"start,seconds;start,seconds"</param>
    /// <param name="weeks">"1;2;7"</param>
    public static PeriodDesc Parse(string? dates, string? times, string? weeks) => new()
    {
        dateList = [.. Pairs(dates).Select(pair => new DatePeriodSrc { startDate = pair.First, endDate = pair.Second })],
        timeList = [.. Pairs(times).Select(pair => new TimePeriodSrc { startTime = pair.First, duration = pair.Second })],
        weeks = [.. Items(weeks).Where(item => int.TryParse(item, out _)).Select(int.Parse)],
    };

    /// <summary>
    /// Null becomes an empty array, so a missing column gives an empty list, and a trailing
    /// semicolon adds no item.
    /// </summary>
    static string[] Items(string? list) => (list ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries);

    static IEnumerable<(string First, string Second)> Pairs(string? list)
    {
        foreach (var item in Items(list))
        {
            var parts = item.Split(',', StringSplitOptions.RemoveEmptyEntries);
            // Parts after the second are ignored: "a,b,c" gives (a, b). For "a," the empty part is
            // removed first, so one is left and the item is logged.
            if (parts.Length >= 2)
                yield return (parts[0], parts[1]);
            else
                Log.Error($"The period '{item}' needs two parts with a comma between them and is left out.");
        }
    }
}
