using System.Reflection;
using Mirevo.Client.Tests.Framework;
using Mirevo.Client.Tests.Platform;
using Mirevo.Desktop;

namespace Mirevo.Client.Tests.Lobby;

/// <summary>A player who has just come into the lobby. No server answers. All managers are new, and end with it.</summary>
sealed class LobbyGame : IDisposable
{
    static readonly Type[] kinds = [typeof(Singleton<>), typeof(ComponentSingleton<>), typeof(SingletonFsmState<>), typeof(TemplateSingleton<>), typeof(ResourceSingleton<>)];

    /// <summary>Bases with a static slot, such as Singleton&lt;TeamManager&gt;.</summary>
    static readonly Type[] slots = [.. typeof(HallState).Assembly.GetTypes().Where(type => type is { IsAbstract: false, ContainsGenericParameters: false }).Select(SlotOf).OfType<Type>().Distinct()];

    readonly FreshClientAttribute statics = new(); // a class may make the lobby before its test begins
    readonly TestFolder folder = new();

    /// <param name="change">What is special about the player.</param>
    public LobbyGame(Action<CSRspLogin>? change = null)
    {
        EndManagers(); // of earlier tests
        Content = new();
        statics.Before(null!, null!);
        Device.DataFolder = folder.Path;
        HostApi.Host = Host;
        Boot.CreateManagers();
        CfgDataMgr._InitAccountLevelData(); // the highest level is put back after each test, the table is not
        Content.Complaints.Clear();
        Login(change);
        StackFsm.CreateSingleton<OnlineStateAttribute>(HallState.Name).EnterState(HallState.Name);
        Run(1);
    }

    public GameContent Content { get; }

    public ScriptedHost Host { get; } = new() { [HostCalls.GetBuildChannelId] = "sv" };

    public void Run(float seconds) => Content.Game.Run((int)(seconds * 30), 1 / 30f);

    /// <summary>The first control of a name that is switched on.</summary>
    public Node Find(string name) => Scenes.Roots.SelectMany(root => root.GetAllBelow<Component>()).First(component => component.Node.Name == name).Node;

    public static void Login(Action<CSRspLogin>? change = null)
    {
        var login = SampleLogin.Create();
        change?.Invoke(login);
        SelfPlayerInfo.Login(login);
        ActivityManager.Instance.RspLogin(new CSRspBody { Login = login });
    }

    public void Dispose()
    {
        HallState.Instance.OnLeaveState();
        EndManagers();
        Content.Dispose();
        folder.Dispose();
        statics.After(null!, null!);
    }

    /// <summary>One that ends may call others back, so that a single pass isn't enough.</summary>
    static void EndManagers()
    {
        for (var pass = 0; pass < 5; pass++)
            foreach (var slot in slots)
                if (IsFilled(slot) && slot != typeof(Singleton<ABLoader>))
                    slot.GetMethod("DestroyInstance", [])!.Invoke(null, null);
    }

    static Type? SlotOf(Type? type)
    {
        while (type != null && !(type.IsGenericType && kinds.Contains(type.GetGenericTypeDefinition())))
            type = type.BaseType;
        return type;
    }

    static bool IsFilled(Type slot) => slot.GetField("_instance", BindingFlags.Static | BindingFlags.NonPublic)!.GetValue(null) != null;
}
