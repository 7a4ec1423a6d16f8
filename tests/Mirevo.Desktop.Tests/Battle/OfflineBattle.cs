using System.Text;

namespace Mirevo.Desktop.Tests.Battle;

/// <summary>A match against seven computer players within this process, driven as the client drives it.</summary>
sealed class OfflineBattle : IDisposable
{
    public static readonly TimeSpan Frame = TimeSpan.FromMilliseconds(40);

    readonly MatchTime _time = new();
    readonly ILocalServerCallbackSlots _slots;
    readonly List<server_data_buf> _files = [];
    ILocalServerCallback _callbacks = new(0);

    /// <param name="gambleRules">Script of the gamble rules, for a match with them.</param>
    public OfflineBattle(EMVGameMode mode = EMVGameMode.EGM_Normal, string gambleRules = "test")
    {
        _slots = new()
        {
            OnLocalGameReady = _ =>
            {
                foreach (var file in _files)
                    file.Dispose();
                _files.Clear();
            },
            OnMessage = (_, message) => Client!.Receive(new(message, false)),
            OnGameEnd = _ => IsOver = true,
            OnErrorMessage = (_, _, text) => Errors.Add(text),
            loadEngineFile = (_, name) => Load(name),
        };
        _slots.Connect(_callbacks.swigCPtr);
        using var money = new int_vec_local(Enumerable.Repeat(1000, 8));
        Server = LocalServerExporterModule.createLocalServer(_callbacks, 8, 0, mode, gambleRules, BattleContent.Handle, true, money, 0);
        Client = new(message => LocalServerExporterNative.ILocalServer_onMessage(Server.swigCPtr, message.swigCPtr), isOffline: true);
    }

    public ILocalServer Server { get; }

    public TestClient Client { get; }

    public bool IsOver { get; private set; }

    public List<string> Errors { get; } = [];

    public void Run(int frames = 1)
    {
        for (; frames > 0; frames--)
        {
            _time.Advance(Frame.TotalSeconds);
            Server.update();
            Client.Update();
        }
    }

    public void Dispose()
    {
        LocalServerExporterModule.removeLocalServer(Server);
        _callbacks.Dispose();
        Client.Dispose();
        _time.Dispose();
    }

    nint Load(string name)
    {
        var file = new server_data_buf(Encoding.UTF8.GetBytes(BattleContent.Mode(Path.GetFileNameWithoutExtension(name))));
        _files.Add(file);
        return file.swigCPtr;
    }
}
