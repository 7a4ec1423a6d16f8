using System.Diagnostics;
using System.Runtime.CompilerServices;
using Mirevo.LocalServer;

namespace Mirevo.Desktop.Tests.Net;

/// <summary>The client's links and the server in one process, as the game has them, without a window.</summary>
sealed class OnlineGame : IDisposable
{
    /// <summary>Milliseconds in real time: a busy machine lets the server wait for seconds.</summary>
    const int Patience = 60_000;

    /// <summary>Seconds. Some frames let the next message go.</summary>
    const float SendStep = .02f;

    /// <summary>How .NET tells where something was thrown.</summary>
    const string TraceStart = "\n   at ";

    readonly GameContent _content = new();
    readonly string _folder = Directory.CreateTempSubdirectory("mirevo-online-").FullName;
    readonly Fsm _top = new();
    readonly Fsm _inside = new();
    ServerOptions _options;
    LocalServerHost? _server;

    /// <summary>What one of its parts has thrown: the client would wait in vain.</summary>
    volatile string? _fault;

    /// <param name="change">What else is special about the server.</param>
    public OnlineGame(bool withConfig = false, bool allEvents = false, Func<ServerOptions, ServerOptions>? change = null)
    {
        Device.DataFolder = Path.Combine(_folder, "client");
        // Outlive a game, and would send the next one to maps of a server that is gone, or perhaps back on its usual port.
        (CommonPlatformManager.PlatUrl, UIHallWorkshop.DataIds) = ("", []);
        _options = new()
        {
            DataFolder = Path.Combine(_folder, "server"),
            ConfigFolder = withConfig ? ConfigPackage.Copy(_folder) : null,
            Clock = ServerClock,
            AllEvents = allEvents,
            Log = TestOutput.OfThisTest + NoteFault,
        };
        _options = change?.Invoke(_options) ?? _options;
        StartServer();
        _top.RegisterState(OnlineState.CreateInstance());
        _inside.RegisterState(HallState.CreateInstance());
        _inside.RegisterState(BattleState2.CreateInstance());
        PlatformBridge.Instance.AuthInfoDict["openid"] = "anna";
        PlatformBridge.Instance.AuthInfoDict["local_token"] = _options.RunToken;
        Hall.InitSvrAddrInfo(_server!.Address, bOriginal: true);
        After(2); // the connectors look at the network for the first time
    }

    public FakeClock ServerClock { get; } = new();

    public HallConnector Hall => HallConnector.Instance;

    /// <summary>The server comes back on its old port.</summary>
    public void StartServer()
    {
        _server = new LocalServerHost(_options);
        _options = _options with { Port = _server.Port };
    }

    public void StopServer()
    {
        _server?.Dispose();
        _server = null;
    }

    /// <summary>The purchase that is going on is paid.</summary>
    public void ConfirmPayment() => Assert.True(_server!.ConfirmPayment(PayManager.Instance.PayInfo!.OrderName));

    /// <summary>Once the server has answered what was asked, and before the client hears it.</summary>
    public void BreakLink()
    {
        Thread.Sleep(300);
        Hall.Disconnect(0);
    }

    /// <summary>Logs in and stands in the lobby.</summary>
    public void EnterLobby()
    {
        Hall.Login();
        Until(() => Hall.State == HallConnector.ConnectionState.Online);
        _top.EnterState(OnlineState.Name);
        _inside.EnterState(HallState.Name);
        Settle();
    }

    /// <summary>Where players' maps are kept.</summary>
    public void LearnAddresses()
    {
        ResManager.Instance.ProcessApkUpdate((_, _, _, _) => { });
        Until(() => CommonPlatformManager.PlatUrl != "");
    }

    /// <summary>After a login the game has questions of its own, such as about friends, and they leave one by one.</summary>
    public void Settle()
    {
        for (var frame = 0; frame < 60; frame++)
        {
            After(.1f);
            UntilAnswered();
            Thread.Sleep(2); // news come without a question
        }
    }

    /// <summary>One frame after so much time.</summary>
    public void After(float seconds) => _content.Game.Run(1, seconds);

    /// <summary>Frames until something has happened. Time passes only while a message waits for its turn to be sent.</summary>
    public void Until(Func<bool> happened, [CallerArgumentExpression(nameof(happened))] string what = "")
    {
        var limit = Environment.TickCount64 + Patience;
        while (!happened())
        {
            Assert.True(_fault == null, $"The server has failed: {_fault}");
            Assert.True(Environment.TickCount64 < limit,
                $"This didn't happen: {what}. The link is {Hall.Network.State}, the login {Hall.State}.");
            _content.Game.Run(1, Hall.Network.IsSending ? SendStep : 0);
            Thread.Yield();
        }
    }

    /// <summary>
    /// Connects to the lobby and gets its answers, however long a busy machine takes. What is asked without a link is answered after the
    /// next login, for which time has to pass.
    /// </summary>
    public void UntilAnswered() =>
        Until(() => Hall.Network is { State: NetworkState.Disconnected } or { State: NetworkState.Active, IsWaiting: false });

    /// <summary>
    /// The server's clock moves on once all is answered: what passes meanwhile would count as work, after which the player has to rest.
    /// </summary>
    public void AdvanceServer(double seconds)
    {
        UntilAnswered();
        ServerClock.Advance(seconds);
    }

    /// <summary>Frames that take as long as they really do: else the game would lose its patience before the server has answered.</summary>
    public void RunUntil(Func<bool> happened, [CallerArgumentExpression(nameof(happened))] string what = "")
    {
        const double Longest = .02; // the server may have stood still as well
        var last = Stopwatch.GetTimestamp();
        Until(() =>
        {
            var now = Stopwatch.GetTimestamp();
            After((float)Math.Min(Longest, Stopwatch.GetElapsedTime(last, now).TotalSeconds));
            last = now;
            return happened();
        }, what);
    }

    void NoteFault(string line)
    {
        var lacksTables = _options.ConfigFolder == null && line.Contains(nameof(DirectoryNotFoundException)); // as the test wants it
        if (line.Contains(TraceStart) && !lacksTables)
            _fault ??= line;
    }

    public void Dispose()
    {
        StopServer();
        _content.Dispose();
        Directory.Delete(_folder, recursive: true);
    }
}
