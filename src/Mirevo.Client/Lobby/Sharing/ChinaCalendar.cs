using System.Globalization;

namespace Mirevo.Client.Lobby;

/// <summary>A day in the Chinese calendar, in its own signs.</summary>
/// <param name="Year">By the cycle of sixty, like the next two.</param>
/// <param name="Date">Month and day.</param>
/// <param name="IsLuckyDay">By the signs of month and day.</param>
public sealed record ChinaCalendar(string Year, string Month, string Day, string Date, string Animal, bool IsLuckyDay)
{
    const string Stems = "甲乙丙丁戊己庚辛壬癸", Branches = "子丑寅卯辰巳午未申酉戌亥", Animals = "鼠牛虎兔龙蛇马羊猴鸡狗猪", Digits = "日一二三四五六七八九十";
    const int Cycle = 60;

    static readonly string[] _months = ["正月", "二月", "三月", "四月", "五月", "六月", "七月", "八月", "九月", "十月", "十一月", "腊月"];
    static readonly int[] _lucky = [0, 1, 4, 5, 7, 10];
    static readonly ChineseLunisolarCalendar _calendar = new();

    /// <summary>The first day of a cycle of days.</summary>
    static readonly DateTime _firstDay = new(2019, 5, 27);

    static readonly DateTime _end = new(2051, 2, 11);

    /// <returns>Null before the first day, and after the lunar year 2050.</returns>
    public static ChinaCalendar? Of(DateTime date)
    {
        if (date < _firstDay || date >= _end)
            return null;
        var (year, month, leap) = (_calendar.GetYear(date), _calendar.GetMonth(date), _calendar.GetLeapMonth(_calendar.GetYear(date)));
        var isLeap = month == leap;
        if (leap > 0 && month >= leap)
            month--; // months are counted through, the doubled one included
        var (ofYear, ofMonth, ofDay) = ((year - 4) % Cycle, (month + 12 * year - 24228) % Cycle, (date.Date - _firstDay).Days % Cycle);
        var luck = (ofDay % 12 - 2 * (ofMonth % 12 - 2)) % 12;
        return new(Sign(ofYear) + "年", Sign(ofMonth) + "月", Sign(ofDay) + "日",
            (isLeap ? "闰" : "") + _months[month - 1] + DayName(_calendar.GetDayOfMonth(date)), $"{Animals[ofYear % 12]}",
            _lucky.Contains((luck + 12) % 12));
    }

    static string Sign(int place) => $"{Stems[place % 10]}{Branches[place % 12]}";

    static string DayName(int day) => day switch
    {
        10 => "初十",
        20 => "二十",
        30 => "三十",
        _ => $"{"初十廿"[day / 10]}{Digits[day % 10]}",
    };
}
