using Google.Protobuf;
using Mirevo.LocalServer.Accounts;

namespace Mirevo.LocalServer.Tests;

/// <summary>A server of its own for one test, with its own folder and clock.</summary>
sealed class ServerFixture : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("mirevo-server-").FullName;
    LocalServerHost _host;

    /// <summary>
    /// The protobuf library reads schemas into an unguarded list, so tests side by side must not begin with different ones.
    /// </summary>
    static ServerFixture()
    {
        _ = Msg.CsprotocolReflection.Descriptor;
        _ = Msg.ResReflection.Descriptor;
    }

    public ServerFixture(int requestRate = 100_000, bool withConfig = false, bool confirmMatches = false, bool allEvents = false,
        bool hasVoice = false, Dictionary<string, string[]>? roles = null, bool canTakeOver = false,
        Func<ServerOptions, ServerOptions>? change = null)
    {
        Options = new()
        {
            DataFolder = Path.Combine(_folder, "server"),
            ConfigFolder = withConfig ? ConfigPackage.Copy(_folder) : null,
            Clock = Clock,
            Log = TestOutput.OfThisTest + Log.Enqueue,
            RequestRate = requestRate,
            QuickMatches = true,
            ConfirmMatches = confirmMatches,
            AllEvents = allEvents,
            HasVoice = hasVoice,
            Roles = roles ?? [],
            CanTakeOver = canTakeOver,
        };
        Options = change?.Invoke(Options) ?? Options;
        _host = new(Options);
        Clock.Advanced += LetItHappen;
    }

    public ServerOptions Options { get; }

    public FakeClock Clock { get; } = new();

    public System.Collections.Concurrent.ConcurrentQueue<string> Log { get; } = [];

    public LocalServerHost Host => _host;

    public int Port => _host.Port;

    public int OpenLinks => _host.OpenLinks;

    public BareClient Connect() => new(Port);

    public BareClient Connect(string account, out Msg.CSRspLogin login)
    {
        var client = Connect();
        login = client.Login(account, _host.RunToken);
        return client;
    }

    /// <summary>Puts goods into an account that is offline.</summary>
    public void Give(string account, uint id, uint count) => Change(account, save => save.Give([new Msg.Award { Id = id, Count = count }]));

    /// <summary>Changes an account that is offline.</summary>
    public void Change(string account, Action<LocalSave> change)
    {
        Connect(account, out _).Dispose();
        _host.Dispose();
        var file = Path.Combine(Options.DataFolder, account + ".save");
        var save = LocalSave.Parser.ParseFrom(File.ReadAllBytes(file));
        change(save);
        File.WriteAllBytes(file, save.ToByteArray());
        _host = new(Options);
    }

    /// <summary>Changes a table before somebody asks for it.</summary>
    public void ChangeTable<T>(string name, Action<T> change) where T : IMessage<T>, new()
    {
        var file = Path.Combine(Options.ConfigFolder!, "resbin", name + ".bin");
        var table = new T();
        table.MergeFrom(File.ReadAllBytes(file));
        change(table);
        File.WriteAllBytes(file, table.ToByteArray());
    }

    /// <summary>Stops the server and starts it again on the same saves.</summary>
    public void Restart()
    {
        Stop();
        Start();
    }

    public void Stop() => _host.Dispose();

    public void Start() => _host = new(Options);

    /// <summary>The stored accounts.</summary>
    public string[] Files() => Directory.Exists(Options.DataFolder) ? Directory.GetFiles(Options.DataFolder) : [];

    /// <summary>
    /// The server has seen the time pass before the test goes on. So a link that was silent for too long is always closed, and not only
    /// on a busy machine.
    /// </summary>
    void LetItHappen()
    {
        try
        {
            _ = _host.OpenLinks;
        }
        catch (ObjectDisposedException) { } // it was stopped
    }

    public void Dispose()
    {
        _host.Dispose();
        Directory.Delete(_folder, recursive: true);
    }
}
