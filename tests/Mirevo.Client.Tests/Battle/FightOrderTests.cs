namespace Mirevo.Client.Tests;

public class FightOrderTests
{
    [Theory]
    [InlineData(false, "0>1H 1>0 2>3 3>2H", "0 1 3 2")] // the guest stands below
    [InlineData(false, "0>1H 1>0 2>0mH", "0 1 2 0*")] // of three players one is met twice
    [InlineData(false, "0>2m 2>0H", "2* 0 2 0*")]
    [InlineData(false, "4>7H", "4 7")] // the opponent has just gone
    [InlineData(true, "0>2H 1>3H 2>0 3>1", "0 1 2 3")]
    [InlineData(true, "0>2 1>3 2>0H 3>1H", "2 3 0 1")]
    public void OpponentsStandTogether(bool isTeam, string fighters, string expected)
    {
        var places = new List<FightOrder.Place>();
        FightOrder.Fill(places, [.. fighters.Split(' ').Select(text => Read(text, isTeam))], isTeam);
        Assert.Equal(expected, string.Join(' ', places.Select(place => $"{place.Player}{(place.IsCopy ? "*" : "")}")));
    }

    /// <summary>"0>1mH": player 0 meets a copy of player 1 at home.</summary>
    static FightOrder.Fighter Read(string text, bool isTeam)
    {
        var id = (uint)(text[0] - '0');
        return new(id, (uint)(text[2] - '0'), isTeam ? id ^ 1 : id, text.Contains('m'), text.Contains('H'));
    }
}
