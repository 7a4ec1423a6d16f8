using System.Globalization;

namespace Mirevo.Client.Framework;

/// <summary>Date formats. The program runs without the system's cultures, so that it behaves the same everywhere.</summary>
static class DateNames
{
    public static readonly CultureInfo English = With("dddd, MMMM d, yyyy", CultureInfo.InvariantCulture.DateTimeFormat.DayNames);
    public static readonly CultureInfo Chinese = With("yyyy年M月d日", ["星期日", "星期一", "星期二", "星期三", "星期四", "星期五", "星期六"]);

    static CultureInfo With(string longDate, string[] dayNames)
    {
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        culture.DateTimeFormat.LongDatePattern = longDate;
        culture.DateTimeFormat.DayNames = dayNames;
        return CultureInfo.ReadOnly(culture);
    }
}
