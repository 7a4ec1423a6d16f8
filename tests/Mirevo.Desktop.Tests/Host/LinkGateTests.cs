namespace Mirevo.Desktop.Tests.Host;

public class LinkGateTests
{
    [Theory]
    [InlineData("https://play.example/news?id=3", "https://play.example/news?id=3")]
    [InlineData("HTTP://play.example", "http://play.example/")]
    [InlineData("mailto:help@play.example?subject=a", "mailto:help@play.example?subject=a")]
    [InlineData("https://play.example/a?access_token=1&id=3&sPfkey=2&sig=4", "https://play.example/a?id=3")]
    [InlineData("https://play.example/a?design=2&keyword=x", "https://play.example/a?design=2&keyword=x")]
    [InlineData("https://play.example/ü ?q=ä", "https://play.example/%C3%BC%20?q=%C3%A4")]
    [InlineData("/usr/bin/id", null)]
    [InlineData("file:///etc/passwd", null)]
    [InlineData("javascript:alert(1)", null)]
    [InlineData("steam://run/1", null)]
    [InlineData("https://bank.example@play.example/", null)]
    [InlineData("www.play.example", null)]
    [InlineData("https://", null)]
    [InlineData("", null)]
    public void OnlyPlainWebAddressesLeaveTheGame(string address, string? opened) =>
        Assert.Equal(opened, LinkGate.Check(address)?.AbsoluteUri);

    [Fact]
    public void EndlessAddressesAreRefused() => Assert.Null(LinkGate.Check("https://play.example/" + new string('a', 2000)));

    [Theory]
    [InlineData("https://play.example/", true)]
    [InlineData("https://news.play.example/", true)]
    [InlineData("https://notplay.example/", false)]
    public void SitesHaveTheirPartsButNoNeighbours(string address, bool isOn) =>
        Assert.Equal(isOn, LinkGate.IsOn(new Uri(address), "play.example"));
}
