namespace Mirevo.Desktop;

/// <summary>Creates and owns all parts of the host.</summary>
sealed class HostSetup : IDisposable
{
    readonly GameServer _server;
    readonly GameLife _life;
    readonly PlayTime _playTime;
    readonly Screenshots _screenshots;
    readonly VoiceChat _voices;
    readonly NetworkWatch _network;
    readonly Action _lobbyEnds;

    /// <param name="server">One that has been started already. It ends with the host.</param>
    /// <exception cref="FormatException">The command line names an unknown edition.</exception>
    public HostSetup(Options options, HostFolders folders, GameServer? server = null)
    {
        var settings = new StoredFile<HostSettings>(Path.Combine(folders.Host, "settings.json"));
        var edition = Edition.Load(options.Edition ?? settings.Value.Edition, options.Channel);
        _network = new NetworkWatch(options.Server);
        _server = server ??= StartServer(options, folders);

        var log = new TextLog(Path.Combine(folders.Logs, "host.log"));
        var host = new DesktopHost(log.Write);
        var opener = new SystemOpener(options.OpensNothing, log.Write);
        EditionCalls.Register(host, edition, folders, server);
        DeviceFacts.Register(host, edition);
        var accounts = new Accounts(host, edition, folders, server);
        _life = new GameLife(host, folders.Errors, accounts);
        if (options.Account != null)
            accounts.Prefer(options.Account);
        _playTime = new PlayTime(host, accounts, TimeProvider.System);
        _ = new Links(host, edition, opener);
        _ = new Sharing(host, edition, opener);
        _ = new Push(host, settings, log.Write);
        _ = new Phone(server);
        _screenshots = new Screenshots(host);
        _voices = new VoiceChat(host);
        var usage = new UsageRecord(host, folders, settings, TimeProvider.System);

        var panel = new HostPanel();
        accounts.ChoiceNeeded += () => panel.Open(new PlayersPage(accounts, _playTime));
        panel.Dismissed += accounts.Cancel;
        _lobbyEnds = HallState.Left.Begin(panel.GiveWay);
        var help = new Help(host, edition, folders, opener, accounts,
            (self, conversation) => panel.Open(conversation ? new HelpPage(self) : new HelperPage(self)));
        _ = new Cashier(host, edition, folders, server, (cashier, order) => panel.Open(new CashierPage(cashier, order)));
        panel.Offer("MenuPlayers", () => new PlayersPage(accounts, _playTime));
        panel.Offer("MenuHelper", () => new HelperPage(help));
        panel.Offer("MenuHelp", () => new HelpPage(help));
        panel.Offer("MenuMachine", () => new MachinePage(folders, settings, usage, opener), isForDevelopers: true);
        if (options.Link != null)
            LaunchLink.Offer(options.Link, host);
        if (options.HostScript != null)
            _ = new HostScript(options.HostScript, host);
        HostApi.Host = host;
    }

    /// <summary>What is paid to this host reaches the player. Other servers don't take its word for it.</summary>
    public bool CanDeliver => _server.RunToken != "";

    /// <summary>The game wants to exit.</summary>
    public bool IsOver => _life.IsOver;

    /// <summary>A player only hears that something didn't work. Why stands in the log, and at once where the game was started.</summary>
    public static GameServer StartServer(Options options, HostFolders folders)
    {
        Action<string> log = new TextLog(Path.Combine(folders.Logs, "server.log")).Write;
        return new(options.Server, folders, log + Console.Error.WriteLine, options.HasTutorial, options.Rules);
    }

    public void Dispose()
    {
        _lobbyEnds();
        _playTime.End();
        _screenshots.Dispose();
        _voices.Dispose();
        _network.Dispose();
        _server.Dispose();
    }
}
