using Mirevo.LocalServer;

namespace Mirevo.PlayTests;

public class ServerTests
{
    /// <summary>The lobby stays open meanwhile, and the player goes on as if nothing had been.</summary>
    [Fact]
    public void ItEndsAndComesBackWhileTheLobbyIsOpen()
    {
        var folder = Directory.CreateTempSubdirectory("mirevo-server-").FullName;
        var server = Start(port: 0);
        var port = server.Port;
        try
        {
            using var player = new Player("--language", "en", "--server", server.Address);
            player.Type("Marlow", into: "inputName");
            player.Click("BtnConfirm");
            player.WaitFor("UIHallMain");
            server.Dispose();
            player.WaitFor("The connection was lost. Try again?");
            player.Picture("server-lost");
            server = Start(port);
            player.Click("Try again");
            player.Click("btnPlayer");
            player.Click("btnChangeName");
            player.Type("Odd Fellow", into: "inputFieldName");
            player.Click("BtnOk");
            player.Until(() => player.Read("textPlayerName").Contains("OddFellow"), "the new name");
            player.Close();
        }
        finally
        {
            server.Dispose();
            Directory.Delete(folder, recursive: true);
        }

        LocalServerHost Start(int port) => new(new ServerOptions
        {
            DataFolder = folder, ConfigFolder = Path.Combine(Path.GetDirectoryName(Player.GameFile)!, "StreamingAssets", "Config"), Port = port, RunToken = "",
        });
    }
}
