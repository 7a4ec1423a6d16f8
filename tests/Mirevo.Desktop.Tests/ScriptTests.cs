using System.Diagnostics;

namespace Mirevo.Desktop.Tests;

/// <summary>The scripts in a project of their own, with a compiler that only writes down what it is asked.</summary>
public sealed class ScriptTests : IDisposable
{
    const string Compiler = """
        #!/usr/bin/env bash
        if [ "$1" != build ]; then
            echo "play $3 in ${PWD##*/}" >>"$LOG"
            exit
        fi
        mkdir "$LOG.busy" || echo "two builds at a time" >>"$LOG"
        sleep .5
        mkdir -p "$2"/{obj,bin/Release/net10.0} && touch "$2/bin/Release/net10.0/mirevo.dll"
        echo "build $2" >>"$LOG"
        rmdir "$LOG.busy"
        """;

    readonly TestFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    /// <summary>Files that its options name are the player's, not the project's.</summary>
    [Fact]
    public void WhoPlaysTwiceAtOnceFromAnotherFolderBuildsOnce()
    {
        if (OperatingSystem.IsWindows())
            return; // its own "bash" is another system
        foreach (var folder in (string[])["programs", "project/tools", "project/src", "project/content", "my games"])
            Directory.CreateDirectory(_folder[folder]);
        foreach (var file in (string[])["play", "tools/setup.sh"])
            File.Copy(Path.Combine(Repository.Root, file), _folder["project/" + file]);
        File.WriteAllText(_folder["project/src/a.cs"], "");
        File.WriteAllText(_folder["programs/dotnet"], Compiler);
        File.SetUnixFileMode(_folder["programs/dotnet"], UnixFileMode.UserRead | UnixFileMode.UserExecute);
        File.CreateSymbolicLink(_folder["my games/mirevo"], _folder["project/play"]);

        Process[] players = [Play("../project/play", "one"), Play("./mirevo", "two")];
        Assert.All(players, player => Assert.True(player.WaitForExit(TimeSpan.FromMinutes(1))));
        Assert.Equal(["build src/Mirevo.Desktop", "play one in my games", "play two in my games"],
            File.ReadLines(_folder["log"]).Order(StringComparer.Ordinal));
    }

    Process Play(string script, string saves)
    {
        var start = new ProcessStartInfo("bash", [script, "--data", saves])
            { WorkingDirectory = _folder["my games"], RedirectStandardError = true };
        start.Environment["PATH"] = $"{_folder["programs"]}:{start.Environment["PATH"]}";
        start.Environment["LOG"] = _folder["log"];
        return Process.Start(start)!;
    }
}
