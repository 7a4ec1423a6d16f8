namespace Mirevo.Desktop;

/// <summary>
/// What goes wrong on any thread is written where players find it and can send it: nobody sees the console of a game on Windows.
/// </summary>
static class Faults
{
    static HostFolders? _folders;

    static TextLog File => (_folders ?? new HostFolders(HostFolders.Usual)).Errors;

    /// <summary>From now on.</summary>
    public static void Keep(HostFolders folders)
    {
        _folders = folders;
        Log.Written += Note;
        AppDomain.CurrentDomain.UnhandledException += static (_, end) => TellEnd(end.ExceptionObject);
        TaskScheduler.UnobservedTaskException += static (_, lost) => Log.Exception(lost.Exception.GetBaseException(), "Work beside the game");
        AppDomain.CurrentDomain.ProcessExit += static (_, _) => File.Close();
    }

    /// <summary>The game can't go on, and the message says what the player can do.</summary>
    public static void Tell(Exception fault)
    {
        _folders?.Errors.Write($"{fault}");
        Plea.Show(fault.Message);
    }

    /// <summary>The game can't go on, and nobody has expected that.</summary>
    public static void TellEnd(object fault)
    {
        var file = File;
        file.Write($"The game has ended: {fault}");
        Plea.Show($"The game can't go on. If you want to report it, please send {file.Path}\n\n{fault}");
    }

    static void Note(LogKind kind, string text, string? trace)
    {
        if (kind is LogKind.Error or LogKind.Exception)
            File.Write(trace == null ? text : $"{text}\n{trace}");
        else if (DebugConfig.IsDebugMode)
            Console.WriteLine(text);
    }
}
