using System.Diagnostics;

namespace Mirevo.PlayTests;

/// <summary>A screen that nobody sees, one for all tests. MIREVO_WATCH=1 uses the machine's own instead.</summary>
static class VirtualScreen
{
    static readonly Lazy<string?> _name = new(Start);

    /// <summary>For the variable DISPLAY; none where the system has another kind of screen.</summary>
    public static string? Name => _name.Value;

    static string? Start()
    {
        if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("MIREVO_WATCH") == "1")
            return Environment.GetEnvironmentVariable("DISPLAY");
        var server = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", "2560x1600x24", "-nolisten", "tcp"])
            { RedirectStandardOutput = true, RedirectStandardError = true })!;
        server.ErrorDataReceived += static (_, _) => { };
        server.BeginErrorReadLine();
        AppDomain.CurrentDomain.ProcessExit += (_, _) => server.Kill();
        return ":" + server.StandardOutput.ReadLine();
    }
}
