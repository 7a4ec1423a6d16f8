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

    const int PhasesOfRound = 4, MostPhases = 400;

    readonly string _folder = Directory.CreateTempSubdirectory("mirevo-server-").FullName;
    readonly HaltingClock _clock = new();
    readonly NewResources? _resources;
    readonly int _port;
    LocalServerHost _host;

    /// <param name="resources">Offered to all players.</param>
    public ServerApart(NewResources? resources = null)
    {
        _resources = resources;
        MatchEnvironment.Seed = static () => 7; // else some match deals three equal cards, which have buttons where others are taken
        _host = Open();
        _port = _host.Port;
    }

    /// <summary>What a player needs to start with.</summary>
    public string[] Options => ["--language", "en", "--server", _host.Address];

    /// <summary>Into the next phase of this kind.</summary>
    public void PlayTo(RoundPhase phase)
    {
        for (var ended = 0; ended < PhasesOfRound && _host.NextPhase() != phase; ended++)
        {
        }
    }

    /// <summary>Into the beginning of a round, as the player sees it.</summary>
    public void PlayToRound(Player player, int round)
    {
        while (RoundOn(player) is var shown && shown < round)
        {
            PlayTo(RoundPhase.BuildFormation);
            player.Until(() => RoundOn(player) > shown, "the next round");
        }
    }

    /// <summary>Ends phase after phase until this is on the screen. A slow machine may take its time for a whole match.</summary>
    public void PlayUntil(Player player, string what)
    {
        for (var phase = 0; phase < MostPhases && !player.Sees(what); phase++)
            _host.NextPhase();
        player.WaitFor(what);
    }

    /// <summary>A whole match by somebody who does nothing: out early, the player watches the others until they are done.</summary>
    public void PlayToTheEnd(Player player)
    {
        player.BeginMatch();
        WatchToTheEnd(player);
    }

    /// <summary>The same in a match that has begun.</summary>
    public void WatchToTheEnd(Player player)
    {
        PlayUntil(player, "ObjSelfFinish");
        player.Click("Watch");
        PlayUntil(player, "To the lobby");
    }

    /// <summary>Waits for the first cards. The round then lasts until the test ends it: a slow machine changes nothing.</summary>
    public void HoldRound(Player player)
    {
        player.WaitFor("UIHeroSelectPanel/ViewPanel/Content/0");
        Halt();
    }

    public void Halt() => _clock.Halt();

    public void GoOn() => _clock.GoOn();

    public void Stop() => _host.Dispose();

    public void StartAgain() => _host = Open();

    /// <summary>A login closes windows with prices, because these may have changed.</summary>
    public void WaitForLogin(Player player) => player.Until(() => _host.HasPlayer, "the login");

    /// <summary>Gives everybody a level that opens more of the game. Nobody may be online.</summary>
    public void SetLevel(uint level) => Change(save => save.Base.Level = level);

    /// <summary>Changes what it keeps of everybody, and perhaps what time it is. Nobody may be online.</summary>
    public void Change(Action<LocalSave> change, DateTime? localTime = null)
    {
        Stop();
        if (localTime is { } time)
            _clock.Ahead = time - DateTime.Now;
        foreach (var file in Directory.GetFiles(_folder, "*.save"))
        {
            var save = LocalSave.Parser.ParseFrom(File.ReadAllBytes(file)); // the check sum is a field that nobody knows
            change(save);
            File.WriteAllBytes(file, save.ToByteArray());
        }
        StartAgain();
    }

    public void Dispose()
    {
        _host.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    static int RoundOn(Player player)
    {
        var round = 0;
        player.Until(() => int.TryParse(player.Read("Text_RoundCount").Split(' ')[^1], out round), "a round");
        return round;
    }

    LocalServerHost Open()
    {
        var options = new ServerOptions
        {
            DataFolder = _folder, ConfigFolder = Path.Combine(Path.GetDirectoryName(Player.GameFile)!, "StreamingAssets", "Config"),
            Port = _port, RunToken = "", Clock = _clock, Log = TestOutput.OfThisTest,
        };
        return new(_resources == null
            ? options : options with { Resources = NewResources.Version, ResourceAddress = _resources.Network.Address });
    }

    /// <summary>Matches stand still while it does; its timers go on.</summary>
    sealed class HaltingClock : TimeProvider
    {
        long? _halted;
        long _lost;

        public TimeSpan Ahead { get; set; }

        public void Halt() => _halted ??= GetTimestamp();

        public void GoOn() => (_lost, _halted) = (System.GetTimestamp() - GetTimestamp(), null);

        public override DateTimeOffset GetUtcNow() => System.GetUtcNow() + Ahead;

        public override long GetTimestamp() => _halted ?? System.GetTimestamp() - _lost;
    }
}
