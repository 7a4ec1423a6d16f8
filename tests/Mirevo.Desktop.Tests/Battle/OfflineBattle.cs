using System.Text;

namespace Mirevo.Desktop.Tests.Battle;

/// <summary>A match against seven computer players within this process, driven as the client drives it.</summary>
sealed class OfflineBattle : IDisposable
{
    public static readonly TimeSpan Frame = TimeSpan.FromMilliseconds(40);

    readonly MatchTime time = new();
    readonly ILocalServerCallbackSlots slots;
    readonly List<server_data_buf> files = [];
    ILocalServerCallback callbacks = new(0);

    /// <param name="gambleRules">Script of the gamble rules, for a match with them.</param>
    public OfflineBattle(EMVGameMode mode = EMVGameMode.EGM_Normal, string gambleRules = "test")
    {
        slots = new()
        {
            OnLocalGameReady = _ =>
            {
                foreach (var file in files)
                    file.Dispose();
                files.Clear();
            },
            OnMessage = (_, message) => Client!.Receive(new(message, false)),
            OnGameEnd = _ => IsOver = true,
            OnErrorMessage = (_, _, text) => Errors.Add(text),
            loadEngineFile = (_, name) => Load(name),
        };
        slots.Connect(callbacks.swigCPtr);
        using var money = new int_vec_local(Enumerable.Repeat(1000, 8));
        Server = LocalServerExporterModule.createLocalServer(callbacks, 8, 0, mode, gambleRules, BattleContent.Handle, true, money, 0);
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
            time.Advance(Frame.TotalSeconds);
            Server.update();
            Client.Update();
        }
    }

    public void Dispose()
    {
        LocalServerExporterModule.removeLocalServer(Server);
        callbacks.Dispose();
        Client.Dispose();
        time.Dispose();
    }

    nint Load(string name)
    {
        var file = new server_data_buf(Encoding.UTF8.GetBytes(BattleContent.Mode(Path.GetFileNameWithoutExtension(name))));
        files.Add(file);
        return file.swigCPtr;
    }
}
