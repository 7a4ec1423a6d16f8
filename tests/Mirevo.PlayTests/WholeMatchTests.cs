namespace Mirevo.PlayTests;

public class WholeMatchTests
{
    /// <summary>The player is out first and watches on; afterwards clicking on leads through the results into the next match.</summary>
    [Fact]
    public void AMatchLeadsToItsResultsAndTheNextOne()
    {
        using var server = new ServerApart();
        using var player = new Player(server.Options);
        server.PlayToTheEnd(player);
        player.Picture("match-end");
        player.Click("To the lobby");
        player.GoOnToTheNextMatch();
        player.WaitFor("UIHeroSelectPanel");
        player.Until(() => player.Sees("Round 1"), "the first round of the next match");
        player.Picture("match-second");
        player.Close();
    }
}
