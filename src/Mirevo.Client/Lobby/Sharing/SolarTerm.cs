namespace Mirevo.Client.Lobby;

/// <summary>One of the 24 parts of a year by the sun.</summary>
/// <param name="DateTime">When it begins, in China.</param>
public sealed record SolarTerm(string Name, DateTime DateTime)
{
    static readonly string[] _names =
    [
        "小寒", "大寒", "立春", "雨水", "惊蛰", "春分", "清明", "谷雨", "立夏", "小满", "芒种", "夏至",
        "小暑", "大暑", "立秋", "处暑", "白露", "秋分", "寒露", "霜降", "立冬", "小雪", "大雪", "冬至",
    ];

    /// <param name="number">From 1 in early January to 24 in late December.</param>
    public static SolarTerm Of(int year, int number)
    {
        var begin = new DateTime(year, 1, 1);
        var (days, sinceJanuary) = ((begin - DateTime.MinValue).Days, year - 100);
        var mean = year * (365.2423112 - 6.4e-14 * sinceJanuary * sinceJanuary - 3.047e-8 * sinceJanuary) + 15.218427 * number - 374.28699;
        var angle = 3e-4 * year - .372781384 - .2617913325 * number;
        var ellipse = (1.945 * Math.Sin(angle) - .01206 * Math.Sin(2 * angle)) * (1.048994 - 2.583e-5 * year);
        var moon = -18e-4 * Math.Sin(2.313908653 * year - .439822951 - 3.0443 * number);
        var time = begin.AddDays(mean + ellipse + moon - days - 1);
        return new(_names[number - 1], time.AddTicks(-(time.Ticks % TimeSpan.TicksPerMinute)));
    }
}
