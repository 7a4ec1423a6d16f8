/*
 * Goes from the lobby's start button through the loading screen to the heroes on offer and the
 * first round, with pictures on the way.
 */
namespace Mirevo.PlayTests;

public class MatchRoadTests
{
    [Fact]
    public void StartLeadsIntoAMatch()
    {
        using var player = new Player();
        player.EnterLobby();
        player.Click("rootNormal/buttonClick");
        player.WaitFor("UIBattleLoading");
        player.Picture("match-loading");
        player.WaitFor("UIHeroSelectPanel");
        player.Until(() => player.Sees("Round 1"), "the first round");
        player.Picture("match-shop");
        player.Close();
    }
}
