namespace Mirevo.Client.App;

/// <summary>The system the game runs on. Templates store the numbers.</summary>
public enum RuntimePlatform { MacOS = 1, Windows = 2, IPhone = 8, Android = 11, Linux = 13 }

static class RuntimePlatforms
{
    public static RuntimePlatform Current => OperatingSystem.IsWindows() ? RuntimePlatform.Windows
        : OperatingSystem.IsMacOS() ? RuntimePlatform.MacOS
        : RuntimePlatform.Linux;
}
