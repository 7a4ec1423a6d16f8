namespace Mirevo.Client.Tests.Login;

public class PlayerNameTests
{
    [Theory]
    [InlineData(" Pim\tthe\u00A0Patient ", "PimthePatient", null)]
    [InlineData("Twenty characters, no less", "Twentycharacters", null)]
    [InlineData("a\u2605b\U0001F600c", "abc", null)]
    [InlineData("123456789012345\U0001F600", "123456789012345", "SetName_3")] // half a sign at the end goes too
    [InlineData("1234", "1234", "SetName_3")]
    [InlineData(" \n", "", "SetName_2")]
    public void NamesAreCleanedAndChecked(string typed, string name, string? error)
    {
        Assert.Equal(name, CSetName.MakeUserNameLegal(typed));
        Assert.Equal(error, CSetName.CheckUserNameError(name));
    }

    [Fact]
    public void LaterNamesCostWhatTheTableSays()
    {
        var names = new CSetName();
        Assert.Null(names.GetSetNameConsumByCount());
        names.listSetNameData.AddRange(new uint[] { 2, 1, 5, 9 }.Select(count => new SetNameData { Count = count }));
        Assert.Equal([1u, 2, 2, 9, 9], Enumerable.Range(0, 5).Select(had =>
        {
            names.SetNameCount = (uint)had;
            return names.GetSetNameConsumByCount()!.Count;
        }));
    }
}
