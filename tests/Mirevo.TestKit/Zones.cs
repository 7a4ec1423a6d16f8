using static System.TimeZoneInfo;

namespace Mirevo.TestKit;

/// <summary>Where the players of tests live. Not every system knows these places by name, so they are told with their rules.</summary>
static class Zones
{
    const int March = 3, April = 4, September = 9, October = 10, November = 11, Last = 5;

    public static TimeZoneInfo Find(string name) => name switch
    {
        "Asia/Shanghai" => Make(name, 8),
        "America/New_York" => Make(name, -5, Sunday(March, 2, at: 2), Sunday(November, 1, at: 2)),
        "Europe/London" => Make(name, 0, Sunday(March, Last, at: 1), Sunday(October, Last, at: 2)),
        "Europe/Berlin" => Make(name, 1, Sunday(March, Last, at: 2), Sunday(October, Last, at: 3)),
        "Asia/Kolkata" => Make(name, 5.5),
        "Pacific/Honolulu" => Make(name, -10),
        "Pacific/Auckland" => Make(name, 12, Sunday(September, Last, at: 2), Sunday(April, 1, at: 3)),
        _ => throw new ArgumentException($"Nobody has lived in {name} yet: give it a line here."),
    };

    static TimeZoneInfo Make(string name, double hours) => CreateCustomTimeZone(name, TimeSpan.FromHours(hours), name, name);

    static TimeZoneInfo Make(string name, int hours, TransitionTime summer, TransitionTime winter) =>
        CreateCustomTimeZone(name, TimeSpan.FromHours(hours), name, name, name,
            [AdjustmentRule.CreateAdjustmentRule(DateTime.MinValue, DateTime.MaxValue.Date, TimeSpan.FromHours(1), summer, winter)]);

    /// <param name="at">By the clock that is about to be changed.</param>
    static TransitionTime Sunday(int month, int week, int at) =>
        TransitionTime.CreateFloatingDateRule(new DateTime(1, 1, 1, at, 0, 0), month, week, DayOfWeek.Sunday);
}
