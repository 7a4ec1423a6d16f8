using Mirevo.LocalServer;

namespace Mirevo.PlayTests;

public class WholeMatchTests
{
    /// <summary>The player is out first and watches on; afterwards clicking on leads through the results into the next match.</summary>
    [Fact]
    public void AMatchLeadsToItsResultsAndTheNextOne()
    {
        var folder = Directory.CreateTempSubdirectory("mirevo-server-").FullName;
        using var server = new LocalServerHost(new ServerOptions
        {
            DataFolder = folder, ConfigFolder = Path.Combine(Path.GetDirectoryName(Player.GameFile)!, "StreamingAssets", "Config"), RunToken = "",
        });
        try
        {
            using var player = new Player("--language", "en", "--server", server.Address);
            player.Type("Marlow", into: "inputName");
            player.Click("BtnConfirm");
            player.Click("rootNormal/buttonClick");
            player.WaitFor("UIHeroSelectPanel");
            PlayUntil("ObjSelfFinish");
            player.Click("Watch");
            PlayUntil("To the lobby");
            player.Picture("match-end");
            player.Click("To the lobby");
            player.WaitFor("UIHallLevelUp");
            player.Picture("match-results");
            var spot = player.Find("BtnNext");
            player.Until(() =>
            {
                if (player.Sees("UIPopupAward")) player.Click("UIPopupAward/btnOk");
                player.ClickAt(spot);
                return player.Sees("UIBattleLoading");
            }, "the next match");
            player.WaitFor("UIHeroSelectPanel");
            player.Until(() => player.Sees("Round 1"), "the first round of the next match");
            player.Picture("match-second");
            player.Close();

            void PlayUntil(string what) => player.Until(() =>
            {
                if (player.Sees(what)) return true;
                server.NextPhase();
                return false;
            }, what);
        }
        finally
        {
            server.Dispose();
            Directory.Delete(folder, recursive: true);
        }
    }
}
