namespace Mirevo.Client.Tests.Net;

public class AddressTests
{
    [Theory]
    [InlineData("game.host:3063", "game.host", 3063, true)]
    [InlineData("::1:3063", "::1", 3063, true)]
    [InlineData("game.host:door", "game.host", 0, false)]
    [InlineData("game.host", "", 0, false)]
    [InlineData(":3063", "", 0, false)]
    [InlineData("", "", 0, false)]
    public void AnAddressEndsWithItsPort(string text, string host, int port, bool isValid)
    {
        UrlPort address = text;
        Assert.Equal((host, port, isValid), (address.Url, address.Port, address.IsValid));
        Assert.Equal(new UrlPort(host, port), address);
        Assert.Equal($"{host}:{port}", address.ToString());
    }

    [Theory]
    [InlineData(new[] { 1000, 1000, 1000, 1000 }, "1", "4", "0", "0", "0")]
    [InlineData(new[] { 20, 1000, 30, 40 }, "0.25", "1", "30", "40", "20")]
    public void AQualityReportCountsWhatWasLost(int[] times, string rate, string lost, string average, string most, string least)
    {
        var report = NetworkProbeMgr.Summarize(times, "a:1");
        Assert.Equal([rate, lost, "4", average, most, least, "a:1"],
            new[] { "LossRate", "LossTimes", "Times", "Average", "Max", "Min", "IpPort" }.Select(name => report[name]));
    }

    [Fact]
    public void DelaysOfTheLastFiveCountForTheMean()
    {
        var delay = new DelayRecord();
        foreach (var sample in new[] { 10, 20, 30, 40, 50, 60 })
            delay.Add(sample);
        Assert.Equal((40f, 10f, 60f, 60f), (delay.Average, delay.Min, delay.Max, delay.Last));
        delay.Add(5000);
        Assert.Equal(1000, delay.Max);
    }
}
