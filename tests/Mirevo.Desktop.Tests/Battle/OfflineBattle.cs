using System.Text;
using Mirevo.BattleCore;
using Mirevo.Client.NativeBinding;

namespace Mirevo.Desktop.Tests.Battle;

/// <summary>A match against seven computer players within this process, driven as the client drives it.</summary>
sealed class OfflineBattle : IDisposable
{
    public static readonly TimeSpan Frame = TimeSpan.FromMilliseconds(40);

    readonly ManualClock clock = new();
    readonly ILocalServerCallbackSlots slots;
    readonly List<server_data_buf> files = [];
    ILocalServerCallback callbacks = new(0);

    public OfflineBattle(int seed = 1, EMVGameMode mode = EMVGameMode.EGM_Normal, bool cheats = true)
    {
        MatchEnvironment.Clock = clock;
        MatchEnvironment.Seed = () => seed;
        slots = new()
        {
            OnLocalGameReady = _ =>
            {
                foreach (var file in files) file.Dispose();
                files.Clear();
            },
            OnMessage = (_, message) => Client!.Receive(new(message, false)),
            OnGameEnd = _ => IsOver = true,
            OnErrorMessage = (_, _, text) => Errors.Add(text),
            loadEngineFile = (_, name) => Load(name),
        };
        slots.Connect(callbacks.swigCPtr);
        using var money = new int_vec_local(8);
        Server = LocalServerExporterModule.createLocalServer(callbacks, 8, 0, mode, "test", BattleContent.Handle, cheats, money, 1);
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
            clock.Advance(Frame);
            Server.update();
            Client.Update();
        }
    }

    public void Dispose()
    {
        LocalServerExporterModule.removeLocalServer(Server);
        callbacks.Dispose();
        Client.Dispose();
    }

    nint Load(string name)
    {
        var text = Encoding.UTF8.GetBytes(BattleContent.Mode(Path.GetFileNameWithoutExtension(name)));
        var file = new server_data_buf(text.Length);
        foreach (var value in text) file.Add(value);
        files.Add(file);
        return file.swigCPtr;
    }
}
