namespace Mirevo.Desktop.Tests.Host;

public class LaunchLinkTests
{
    [Theory]
    [InlineData("mirevo://join?teamId=5&token=abc&scheme=arena", "teamId=5&token=abc&scheme=arena")]
    [InlineData("teamId=5", "teamId=5")]
    [InlineData("?teamId=5&teamId=6", null)]
    [InlineData("?teamId=5&run=rm", null)]
    [InlineData("?teamId=five", null)]
    [InlineData("?token=abc", null)]
    [InlineData("?teamId=5&token=a%26scheme%3Dx", null)]
    [InlineData("", null)]
    public void OnlyWholeLaunchDataAreTaken(string link, string? launch) => Assert.Equal(launch, LaunchLink.Read(link));
}
