namespace Mirevo.PlayTests;

public class ResultTests
{
    /// <summary>The button to go on is always where the lobby starts the next match.</summary>
    [Fact]
    public void OneSpotLeadsFromTheMatchToTheNextStart()
    {
        using var player = new Player("--show", "lobby-results");
        player.WaitFor("UIHallSettlement");
        var spot = player.Find("BtnNext");
        player.Picture("result-rank");
        player.ClickAt(spot);
        player.ClickAt(spot);
        player.ClickAt(spot);
        player.WaitFor("UIHallLevelUp");
        player.Picture("result-level");
        player.Until(() =>
        {
            player.ClickAt(spot);
            return player.Sees("UICombatSettlementOne");
        }, "the podium");
        player.Until(() => player.Read("UICombatSettlementOne/TxtNameMain") == "Marlow", "the rows");
        player.CheckTexts();
        player.Picture("result-podium");
        player.ClickAt(spot);
        Assert.DoesNotContain("Candy", player.Read("UIPopupAward/AwardFinalShowPanel/textName")); // already counted up
        player.Until(() =>
        {
            player.ClickAt(spot); // the first one comes too soon, as it may be meant for the podium
            return player.Sees("CityMode");
        }, "the lobby");
        player.Picture("result-lobby");
        player.Close();
    }
}
