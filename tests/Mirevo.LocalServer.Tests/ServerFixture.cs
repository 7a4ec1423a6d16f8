namespace Mirevo.LocalServer.Tests;

/// <summary>A server of its own for one test, with its own folder and clock.</summary>
sealed class ServerFixture : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("mirevo-server-").FullName;
    LocalServerHost host;

    public ServerFixture(int requestRate = 100_000, bool withBattles = false)
    {
        Options = new()
        {
            DataFolder = Path.Combine(folder, "server"),
            ConfigFolder = withBattles ? BattlePackage.Write(folder) : null,
            Clock = Clock,
            Log = Log.Enqueue,
            RequestRate = requestRate,
        };
        host = new(Options);
    }

    public ServerOptions Options { get; }

    public FakeClock Clock { get; } = new();

    public System.Collections.Concurrent.ConcurrentQueue<string> Log { get; } = [];

    public int Port => host.Port;

    public int OpenLinks => host.OpenLinks;

    public BareClient Connect() => new(Port);

    public BareClient Connect(string account, out Msg.CSRspLogin login)
    {
        var client = Connect();
        login = client.Login(account, host.RunToken);
        return client;
    }

    /// <summary>Stops the server and starts it again on the same saves.</summary>
    public void Restart()
    {
        host.Dispose();
        host = new(Options);
    }

    /// <summary>The stored accounts.</summary>
    public string[] Files() => Directory.Exists(Options.DataFolder) ? Directory.GetFiles(Options.DataFolder) : [];

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
