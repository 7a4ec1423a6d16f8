using System.Reflection;
using Mirevo.Desktop;

namespace Mirevo.TestKit;

/// <summary>A player who has just come into the lobby. No server answers. All managers are new, and end with it.</summary>
public sealed class LobbyGame : IDisposable
{
    /// <summary>They wait there for a link that never comes.</summary>
    static readonly FieldInfo _questions = typeof(TcpNetwork).GetField("_sendQueue", BindingFlags.Instance | BindingFlags.NonPublic)!;

    readonly FreshClientAttribute _statics = new(); // a class may make the lobby before its test begins
    readonly TestFolder _folder = new();

    /// <param name="change">What is special about the player.</param>
    /// <param name="edition">As in the channels of the global configuration.</param>
    public LobbyGame(Action<CSRspLogin>? change = null, string edition = "sv")
    {
        Host[HostCalls.GetBuildChannelId] = edition;
        Singletons.EndAll(); // of earlier tests
        Content = new();
        _statics.Before(null!, null!);
        Device.DataFolder = _folder.Path;
        HostApi.Host = Host;
        Boot.CreateManagers();
        CfgDataMgr._InitAccountLevelData(); // the highest level is put back after each test, the table is not
        Content.Complaints.Clear();
        Login(change);
        StackFsm.CreateSingleton<OnlineStateAttribute>(HallState.Name).EnterState(HallState.Name);
        Run(1);
    }

    public GameContent Content { get; }

    public TestHost Host { get; } = new();

    public void Run(float seconds) => Content.Game.Run((int)(seconds * 30), 1 / 30f);

    /// <summary>What the lobby's server was asked, the latest last.</summary>
    public static List<CSReqBody> Asked => [.. ((IndexedQueue<MsgSendInfo>)_questions.GetValue(HallConnector.Instance.Network)!).ToArray()
        .Select(static question => question.Msg.Req)];

    /// <summary>How many of the next frames need new memory: in the best of three stretches, as something may arrive late.</summary>
    public int FramesThatAllocate(int frames) => Enumerable.Range(0, 3).Min(_ => CountThatAllocate(frames));

    int CountThatAllocate(int frames)
    {
        var found = 0;
        for (var frame = 0; frame < frames; frame++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            Content.Game.Run(1, 1 / 30f);
            if (GC.GetAllocatedBytesForCurrentThread() > before)
                found++;
        }
        return found;
    }

    /// <summary>The first control of a name that is switched on.</summary>
    public Node Find(string name) =>
        Scenes.Roots.SelectMany(root => root.GetAllBelow<Component>()).First(component => component.Node.Name == name).Node;

    public static void Login(Action<CSRspLogin>? change = null)
    {
        var login = SampleLogin.Create();
        change?.Invoke(login);
        SelfPlayerInfo.Login(login);
        ActivityManager.Instance.RspLogin(new CSRspBody { Login = login });
    }

    public void Dispose()
    {
        HallState.Instance.LeaveNow();
        Singletons.EndAll();
        Content.Dispose();
        Host.Dispose();
        _folder.Dispose();
        _statics.After(null!, null!);
    }
}
