using System.Globalization;

namespace Mirevo.Client.Tests.Lobby;

public class CalendarTests
{
    /// <summary>Around leap months and new years, where months are easily counted wrong.</summary>
    [Theory]
    [InlineData("2019-02-05", "己亥年 乙丑月 癸酉日 正月初一 猪")]
    [InlineData("2019-05-27", "己亥年 戊辰月 甲子日 四月廿三 猪")]
    [InlineData("2020-01-25", "庚子年 丁丑月 丁卯日 正月初一 鼠", true)]
    [InlineData("2020-05-23", "庚子年 庚辰月 丙寅日 闰四月初一 鼠")]
    [InlineData("2020-12-15", "庚子年 丁亥月 壬辰日 十一初一 鼠")]
    [InlineData("2020-06-21", "庚子年 辛巳月 乙未日 五月初一 鼠")]
    [InlineData("2024-02-09", "癸卯年 甲子月 癸卯日 腊月三十 兔")]
    [InlineData("2024-02-10", "甲辰年 乙丑月 甲辰日 正月初一 龙")]
    public void DayHasItsSigns(string day, string signs, bool isLucky = false)
    {
        var found = new ChinaCalendar(DateTime.Parse(day, CultureInfo.InvariantCulture));
        Assert.Equal(signs, $"{found.GetChinaYear} {found.GetAlmanacMonth} {found.GetAlmanacDay} "
            + $"{found.GetChinaMonth}{found.GetChinaDay} {found.GetAnimal}");
        if (isLucky)
            Assert.True(found.GetIsLuckyDay);
    }

    [Fact]
    public void SolarTermBeginsOnItsDayOnly()
    {
        var may = new ChinaCalendar(new DateTime(2019, 5, 6));
        Assert.Equal("立夏 2019-05-06 02:58, 小满 2019-05-21 15:55",
            string.Join(", ", may.GetSolarTerm.Select(term => $"{term.Name} {term.DateTime:yyyy-MM-dd HH:mm}")));
        Assert.Equal("立夏", may.GetTermName);
        Assert.Equal("", new ChinaCalendar(new DateTime(2019, 5, 7)).GetTermName);
    }
}
