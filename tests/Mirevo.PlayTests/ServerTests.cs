/*
 * Stops and restarts the server while a player is in the lobby, then renames the player to prove
 * that the renewed connection carries requests.
 */
namespace Mirevo.PlayTests;

public class ServerTests
{
    /// <summary>The lobby stays open meanwhile, and the player goes on as if nothing had been.</summary>
    [Fact]
    public void ItEndsAndComesBackWhileTheLobbyIsOpen()
    {
        using var server = new ServerApart();
        using var player = new Player(server.Options);
        player.Expected.Add(ServerApart.ForeignMaps);
        player.EnterLobby();
        server.Stop();
        player.WaitFor("The connection was lost. Try again?");
        player.Picture("server-lost");
        server.StartAgain();
        player.Click("Try again");
        server.WaitForLogin(player);
        player.Click("btnPlayer");
        player.Click("btnChangeName");
        player.Type("Odd Fellow", into: "inputFieldName");
        player.Click("BtnOk");
        // Blanks are dropped from names, so "Odd Fellow" has to come back as "OddFellow".
        player.Until(() => player.Read("textPlayerName").Contains("OddFellow"), "the new name");
        player.Close();
    }
}
