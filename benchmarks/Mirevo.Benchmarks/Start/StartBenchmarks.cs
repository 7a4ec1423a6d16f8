using System.Diagnostics;
using System.Globalization;

namespace Mirevo.Benchmarks.Start;

/// <summary>How long a player waits for the first picture, for the lobby, and for a match to watch. Needs a display.</summary>
sealed class StartBenchmarks : IBenchmarkGroup
{
    const int Runs = 12, LobbyRuns = 5;

    /// <summary>Milliseconds that the logo and the last loading bar stand in any case, five times as fast as for a player.</summary>
    const double Shown = (1300 + 5120) / 5.0;

    /// <summary>As the build has left it.</summary>
    static readonly string _game = Path.GetFullPath(
        Path.Combine(AppContext.BaseDirectory, "../../../../../src/Mirevo.Desktop/bin",
            new DirectoryInfo(AppContext.BaseDirectory).Parent!.Name, "net10.0/mirevo.dll"));

    public string Name => "start";

    public void Run(Report report)
    {
        var folder = Directory.CreateTempSubdirectory("mirevo-start-").FullName;
        var (empty, first, lobby, watch) = (double.MaxValue, double.MaxValue, double.MaxValue, double.MaxValue);
        for (var run = 0; run < Runs; run++)
        {
            empty = Math.Min(empty, Milliseconds(typeof(EmptyProgram).Assembly.Location, EmptyProgram.Argument));
            first = Math.Min(first, Milliseconds(_game, "--frames", "1", "--data", folder));
        }
        using (var newcomer = new StartedGame(_game, folder))
        {
            newcomer.Press("Start"); // with the proposed name
            newcomer.WaitFor("Custom room"); // the server has stored the new player
            for (var run = 0; run < LobbyRuns; run++)
                watch = Math.Min(watch, newcomer.Watch());
        }
        for (var run = 0; run < LobbyRuns; run++)
            using (var player = new StartedGame(_game, folder))
                lobby = Math.Min(lobby, player.WaitFor("Custom room"));
        Directory.Delete(folder, recursive: true);
        report.Note("an empty program with a window and OpenGL", empty, "ms");
        report.Note("the game, from the start of the process to its first picture", first, "ms");
        report.Limit("times the empty program", first / empty, "", 3);
        // Not in empty programs: much of this is waiting from picture to picture. One build took 870 to 1290 ms on different machines.
        report.Limit("until the lobby can be used, without the time of logo and loading bar", lobby - Shown, "ms", 1500);
        report.Limit("a match of others, from the click until it can be watched", watch, "ms", 2000);
    }

    /// <summary>From the start of a program to its last picture, as the program itself says. Its end doesn't count.</summary>
    static double Milliseconds(params string[] program)
    {
        using var process =
            Process.Start(new ProcessStartInfo("dotnet", program) { RedirectStandardError = true, RedirectStandardOutput = true })!;
        var complaints = process.StandardError.ReadToEndAsync();
        var told = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new InvalidOperationException($"{program[0]} ended with code {process.ExitCode}: {complaints.Result}");
        return double.Parse(told.TrimEnd().Split('\n')[^1].Split(' ')[0], CultureInfo.InvariantCulture);
    }
}
