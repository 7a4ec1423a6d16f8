/*
 * Checks that WinStreaks.Read splits steps at semicolons and entries at commas, dropping empty
 * ones but keeping x.
 */
namespace Mirevo.Client.Tests;

public class WinStreaksTests
{
    [Theory]
    [InlineData("3,4;5,6,7;8", "3 4|5 6 7|8")]
    [InlineData("3,,x;", "3 x")]
    [InlineData("", "")]
    public void StepsAreReadFromTheServersText(string text, string steps) =>
        Assert.Equal(steps, string.Join('|', WinStreaks.Read(text).Select(step => string.Join(' ', step))));
}
