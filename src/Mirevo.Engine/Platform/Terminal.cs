using System.Runtime.InteropServices;

namespace Mirevo.Engine;

/// <summary>The console in which somebody typed the program's name.</summary>
public static partial class Terminal
{
    const int Parent = -1;

    /// <summary>
    /// Windows keeps it from programs with windows until they ask, before they write. The program then also ends with it: only for what is
    /// told, not for a game.
    /// </summary>
    public static void Join()
    {
        if (OperatingSystem.IsWindows())
            AttachConsole(Parent); // refused where there is none, or it has been joined
    }

    [LibraryImport("kernel32.dll")]
    private static partial int AttachConsole(int process);
}
