/*
 * Starts the game as a process of its own with a data folder it can't use, then checks its exit
 * code, its message and its log.
 */
using System.Diagnostics;

namespace Mirevo.PlayTests;

public sealed class FaultTests : IDisposable
{
    /// <summary>
    /// The test has its own folder, so the blocking file and the log touch no other data; Dispose
    /// removes both.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("mirevo-play-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>Before there is a window: another file is where the program keeps its own.</summary>
    [Fact]
    public void WhatStopsTheStartCanBeSent()
    {
        // An empty file takes the name "host", so no directory of that name can be made.
        File.WriteAllText(Path.Combine(_folder, "host"), "");
        var start = new ProcessStartInfo("dotnet", [Player.GameFile, "--mute", "--data", _folder]) { RedirectStandardError = true };
        start.Environment["DISPLAY"] = VirtualScreen.Name;
        using var game = Process.Start(start)!;
        // Reading to the end comes before WaitForExit: a full pipe would otherwise block the game
        // while the test waits for it.
        var told = game.StandardError.ReadToEnd();
        game.WaitForExit();
        var log = Path.Combine(_folder, "logs", "error.log");
        Assert.NotEqual(0, game.ExitCode);
        Assert.Contains($"please send {log}", told);
        Assert.Contains("IOException", File.ReadAllText(log));
    }
}
