/*
 * Runs the game against a content server whose region list is unreadable, empty or names a host
 * that can't be reached, and checks which question the player is asked.
 */
namespace Mirevo.PlayTests;

/// <summary>A content network tells the game where its servers are.</summary>
public sealed class ServerListTests : IDisposable
{
    readonly ContentServer _network = new();
    readonly TestFolder _folder = new();

    public void Dispose()
    {
        _network.Dispose();
        _folder.Dispose();
    }

    /// <summary>Waiting for a server that never comes would look like a game that hangs.</summary>
    [Theory]
    [InlineData("no list at all", "The connection was lost. Try again?")]
    [InlineData("[]", "The connection was lost. Try again?")]
    [InlineData("""[{ "region": "Nowhere", "serverurl": "nowhere.invalid:7001", "flag": "local" }]""",
        "The server can't be reached. Try again?")]
    public void TheGameAsksWhenNoServerCanBeReached(string regions, string question)
    {
        _network.Add("/gatesvr/regions.txt", regions);
        _network.Add("/gatesvr/accelerate_new_multiversion.txt", """{ "hallOpen": true }""");
        // The script answers what the game asks its host: where the content lies, and that the
        // list is called "regions", which is why it was added above as regions.txt. It has to be
        // written before the player starts with its path.
        File.WriteAllText(_folder["script"], $$"""
            {"call":"GetCdnUrls","answer":"{{_network.Address}}"}
            {"call":"getRegionsFileName","answer":"regions"}
            """);
        using var player = new Player("--language", "en", "--host-script", _folder["script"]);
        player.WaitFor(question);
        player.Close();
    }
}
