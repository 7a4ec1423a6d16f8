using System.Globalization;

namespace Mirevo.Client.Lobby;

/// <summary>A day in the Chinese calendar, in its own signs.</summary>
public sealed class ChinaCalendar
{
    const string Stems = "甲乙丙丁戊己庚辛壬癸", Branches = "子丑寅卯辰巳午未申酉戌亥", Animals = "鼠牛虎兔龙蛇马羊猴鸡狗猪", Digits = "日一二三四五六七八九十";
    const int Cycle = 60;

    static readonly string[] _months = ["正月", "二月", "三月", "四月", "五月", "六月", "七月", "八月", "九月", "十月", "十一", "腊月"];
    static readonly int[] _lucky = [0, 1, 4, 5, 7, 10];
    static readonly ChineseLunisolarCalendar _calendar = new();

    /// <summary>The first day of a cycle of days.</summary>
    static readonly DateTime _firstDay = new(2019, 5, 27);

    readonly DateTime _date;
    readonly int _year, _month, _day;
    readonly bool _isLeap;

    /// <exception cref="ArgumentOutOfRangeException">It is before 1901-02-19 or after 2101-01-28.</exception>
    public ChinaCalendar(DateTime date)
    {
        _date = date.Date;
        (_year, _month, _day) = (_calendar.GetYear(date), _calendar.GetMonth(date), _calendar.GetDayOfMonth(date));
        var leap = _calendar.GetLeapMonth(_year);
        _isLeap = _month == leap;
        if (leap > 0 && _month >= leap)
            _month--; // months are counted through, the doubled one included
    }

    public string GetAnimal => $"{Animals[OfYear % Animals.Length]}";

    /// <summary>By the cycle of sixty, like the next two.</summary>
    public string GetChinaYear => Sign(OfYear) + "年";

    public string GetAlmanacMonth => Sign(OfMonth) + "月";

    public string GetAlmanacDay => Sign(OfDay) + "日";

    public string GetChinaMonth => (_isLeap ? "闰" : "") + _months[_month - 1];

    public string GetChinaDay => _day switch
    {
        10 => "初十",
        20 => "二十",
        30 => "三十",
        _ => $"{"初十廿"[_day / 10]}{Digits[_day % 10]}",
    };

    /// <summary>By the signs of month and day.</summary>
    public bool GetIsLuckyDay => _lucky.Contains(Around(OfDay - 2 * (OfMonth - 2), Branches.Length));

    /// <summary>The two solar terms of the date's month.</summary>
    public SolarTerm[] GetSolarTerm => [SolarTerm.Of(_date.Year, 2 * _date.Month - 1), SolarTerm.Of(_date.Year, 2 * _date.Month)];

    /// <summary>The solar term that begins on this day, or an empty text.</summary>
    public string GetTermName => GetSolarTerm.FirstOrDefault(term => term.DateTime.Day == _date.Day)?.Name ?? "";

    int OfYear => Around(_year - 4, Cycle);
    int OfMonth => Around(_month + 12 * _year - 24228, Cycle);
    int OfDay => Around((_date - _firstDay).Days, Cycle);

    static int Around(int number, int length) => (number % length + length) % length;

    static string Sign(int place) => $"{Stems[place % Stems.Length]}{Branches[place % Branches.Length]}";
}
