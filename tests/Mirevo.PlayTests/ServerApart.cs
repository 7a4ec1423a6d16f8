using Google.Protobuf;
using Mirevo.BattleCore;
using Mirevo.LocalServer;
using Mirevo.LocalServer.Accounts;

namespace Mirevo.PlayTests;

/// <summary>A server outside the game, with accounts of its own. It can end and come back at the same address.</summary>
sealed class ServerApart : IDisposable
{
    /// <summary>While a server is away, that of another test can take the port of its maps.</summary>
    public const string ForeignMaps = "The signature is wrong.";

    readonly string folder = Directory.CreateTempSubdirectory("mirevo-server-").FullName;
    readonly HaltingClock clock = new();
    readonly int port;
    LocalServerHost host;

    public ServerApart()
    {
        MatchEnvironment.Seed = static () => 7; // else some match deals three equal cards, which have buttons where others are taken
        host = Open();
        port = host.Port;
    }

    /// <summary>What a player needs to start with.</summary>
    public string[] Options => ["--language", "en", "--server", host.Address];

    /// <summary>Ends the phase of all running matches.</summary>
    public void NextPhase() => host.NextPhase();

    /// <summary>Ends phase after phase until this is on the screen.</summary>
    public void PlayUntil(Player player, string what) => player.Until(() =>
    {
        if (player.Sees(what)) return true;
        NextPhase();
        return false;
    }, what);

    /// <summary>Matches stand still from now on, and only <see cref="NextPhase"/> moves them: a slow machine changes nothing.</summary>
    public void HaltTime() => clock.Halt();

    public void Stop() => host.Dispose();

    public void StartAgain() => host = Open();

    /// <summary>Gives everybody a level that opens more of the game. Nobody may be online.</summary>
    public void SetLevel(uint level)
    {
        Stop();
        foreach (var file in Directory.GetFiles(folder, "*.save"))
        {
            var save = LocalSave.Parser.ParseFrom(File.ReadAllBytes(file)); // the check sum is a field that nobody knows
            save.Base.Level = level;
            File.WriteAllBytes(file, save.ToByteArray());
        }
        StartAgain();
    }

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    LocalServerHost Open() => new(new ServerOptions
    {
        DataFolder = folder, ConfigFolder = Path.Combine(Path.GetDirectoryName(Player.GameFile)!, "StreamingAssets", "Config"),
        Port = port, RunToken = "", Clock = clock,
    });

    /// <summary>Its timers go on.</summary>
    sealed class HaltingClock : TimeProvider
    {
        long halted;

        public void Halt() => halted = System.GetTimestamp();

        public override long GetTimestamp() => halted == 0 ? System.GetTimestamp() : halted;
    }
}
