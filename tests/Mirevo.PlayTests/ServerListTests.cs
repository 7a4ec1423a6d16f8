using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Mirevo.PlayTests;

/// <summary>A content network tells the game where its servers are.</summary>
public class ServerListTests : IDisposable
{
    readonly HttpListener network = new();
    readonly string script = Path.GetTempFileName();
    readonly string address;
    string list = "";

    public ServerListTests()
    {
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            free.Start();
            address = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}";
        }
        network.Prefixes.Add(address + "/");
        network.Start();
        _ = Serve();
    }

    public void Dispose()
    {
        network.Close();
        File.Delete(script);
    }

    /// <summary>Waiting for a server that never comes would look like a game that hangs.</summary>
    [Theory]
    [InlineData("no list at all", "The connection was lost. Try again?")]
    [InlineData("[]", "The connection was lost. Try again?")]
    [InlineData("""[{ "region": "Nowhere", "serverurl": "nowhere.invalid:7001", "flag": "local" }]""", "The server can't be reached. Try again?")]
    public void TheGameAsksWhenNoServerCanBeReached(string regions, string question)
    {
        list = regions;
        File.WriteAllText(script, $$"""
            {"call":"GetCdnUrls","answer":"{{address}}"}
            {"call":"getRegionsFileName","answer":"regions"}
            """);
        using var player = new Player("--language", "en", "--host-script", script);
        player.WaitFor(question);
        player.Close();
    }

    async Task Serve()
    {
        while (network.IsListening)
        {
            var request = await network.GetContextAsync();
            var isList = request.Request.Url!.AbsolutePath == "/gatesvr/regions.txt";
            request.Response.Close(Encoding.UTF8.GetBytes(isList ? list : """{ "hallOpen": true }"""), willBlock: false);
        }
    }
}
