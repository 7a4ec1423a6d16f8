using System.Diagnostics;
using System.Globalization;

namespace Mirevo.Benchmarks.Start;

/// <summary>How long a player waits for the first picture. Needs a display.</summary>
sealed class StartBenchmarks : IBenchmarkGroup
{
    const int Runs = 12;

    /// <summary>As the build has left it.</summary>
    static readonly string game = Path.GetFullPath(
        Path.Combine(AppContext.BaseDirectory, "../../../../../src/Mirevo.Desktop/bin", new DirectoryInfo(AppContext.BaseDirectory).Parent!.Name, "net10.0/mirevo.dll"));

    public string Name => "start";

    public void Run(Report report)
    {
        var folder = Directory.CreateTempSubdirectory("mirevo-start-").FullName;
        var (empty, first, second) = (double.MaxValue, double.MaxValue, double.MaxValue);
        for (var run = 0; run < Runs; run++)
        {
            empty = Math.Min(empty, Milliseconds(typeof(EmptyProgram).Assembly.Location, EmptyProgram.Argument));
            first = Math.Min(first, Milliseconds(game, "--frames", "1", "--data", folder));
            second = Math.Min(second, Milliseconds(game, "--frames", "2", "--data", folder));
        }
        Directory.Delete(folder, recursive: true);
        report.Note("an empty program with a window and OpenGL", empty, "ms");
        report.Note("the game, from the start of the process to its first picture", first, "ms");
        report.Limit("times the empty program", first / empty, "", 3);
        report.Note("until the splash begins", second, "ms");
    }

    /// <summary>From the start of a program to its last picture, as the program itself says. Its end doesn't count.</summary>
    static double Milliseconds(params string[] program)
    {
        using var process = Process.Start(new ProcessStartInfo("dotnet", program) { RedirectStandardError = true, RedirectStandardOutput = true })!;
        var complaints = process.StandardError.ReadToEndAsync();
        var told = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        if (process.ExitCode != 0) throw new InvalidOperationException($"{program[0]} ended with code {process.ExitCode}: {complaints.Result}");
        return double.Parse(told.TrimEnd().Split('\n')[^1].Split(' ')[0], CultureInfo.InvariantCulture);
    }
}
