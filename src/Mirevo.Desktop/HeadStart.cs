using System.Runtime;
using System.Runtime.CompilerServices;

namespace Mirevo.Desktop;

/// <summary>What the start needs but can do without a window, on other threads while that opens.</summary>
static class HeadStart
{
    /// <summary>Classes that first look through the whole program.</summary>
    static readonly Type[] _searchers = [typeof(TypeFactory), typeof(PlayerData)];

    static Task _content = Task.CompletedTask;

    public static void Begin(HostFolders folders)
    {
        // .NET notes which methods it had to compile, and the next start compiles them beforehand.
        ProfileOptimization.SetProfileRoot(folders.Host);
        ProfileOptimization.StartProfile("start.profile");

        _content = Task.Run(static () => BuiltInContent.Open(Utility.StreamingAssetsPath));
        foreach (var type in _searchers)
            Task.Run(() => RuntimeHelpers.RunClassConstructor(type.TypeHandle));
    }

    public static void WaitForContent() => _content.GetAwaiter().GetResult();
}
