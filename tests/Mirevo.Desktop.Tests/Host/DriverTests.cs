namespace Mirevo.Desktop.Tests.Host;

public class DriverTests
{
    [Fact]
    public void EveryCommandOfTheListIsUnderstood()
    {
        var listed = DriverRequest.Usage.Split('\n').Select(line => line.Trim()).Where(line => line.StartsWith('{'))
            .Select(line => DriverRequest.Read(line[..(line.LastIndexOf('}') + 1)]).Act);
        Assert.Equal(Enum.GetValues<DriverAct>().Except([DriverAct.Wrong]).Order(), listed.Order());
    }

    [Theory]
    [InlineData("help")]
    [InlineData("null")]
    [InlineData("""{"Act":"Jump"}""")]
    [InlineData("""{"Act":"Look","Txt":"Mall"}""")]
    [InlineData("""{"Act":"Key","Text":"Esc"}""")]
    public void AnotherLineIsNoCommandAndEndsNothing(string line) =>
        Assert.Equal(new DriverRequest(DriverAct.Wrong, line), DriverRequest.Read(line));
}
