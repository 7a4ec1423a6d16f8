using Mirevo.LocalServer;

namespace Mirevo.PlayTests;

/// <summary>A server outside the game, with accounts of its own. It can end and come back at the same address.</summary>
sealed class ServerApart : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("mirevo-server-").FullName;
    readonly int port;
    LocalServerHost host;

    public ServerApart()
    {
        host = Open();
        port = host.Port;
    }

    /// <summary>What a player needs to start with.</summary>
    public string[] Options => ["--language", "en", "--server", host.Address];

    /// <summary>Ends the phase of all running matches.</summary>
    public void NextPhase() => host.NextPhase();

    public void Stop() => host.Dispose();

    public void StartAgain() => host = Open();

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    LocalServerHost Open() => new(new ServerOptions
    {
        DataFolder = folder, ConfigFolder = Path.Combine(Path.GetDirectoryName(Player.GameFile)!, "StreamingAssets", "Config"), Port = port, RunToken = "",
    });
}
