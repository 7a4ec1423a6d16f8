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

    public ScriptTests()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Its own bash is another system.");
        foreach (var folder in (string[])["programs", "project/tools", "project/src", "project/content", "my games"])
            Directory.CreateDirectory(_folder[folder]);
        foreach (var file in (string[])["play", "tools/setup.sh"])
            File.Copy(Path.Combine(Repository.Root, file), _folder["project/" + file]);
        File.WriteAllText(_folder["project/src/a.cs"], "");
        File.WriteAllText(_folder["programs/dotnet"], Compiler);
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(_folder["programs/dotnet"], UnixFileMode.UserRead | UnixFileMode.UserExecute);
        File.CreateSymbolicLink(_folder["my games/mirevo"], _folder["project/play"]);
    }

    public void Dispose() => _folder.Dispose();

    /// <summary>Files that its options name are the player's, not the project's.</summary>
    [Fact]
    public void WhoPlaysTwiceAtOnceFromAnotherFolderBuildsOnce()
    {
        Wait(Play("../project/play", "one"), Play("./mirevo", "two"));
        Assert.Equal(["build src/Mirevo.Desktop", "play one in my games", "play two in my games"], Log().Order(StringComparer.Ordinal));
    }

    /// <summary>The tests build the game as well, and between them the sources may have been others for a while.</summary>
    [Fact]
    public void WhatAnotherBuildHasLeftIsNotPlayed()
    {
        Wait(Play("./mirevo", "one"));
        Wait(Play("./mirevo", "two"));
        File.SetLastWriteTimeUtc(_folder["project/src/Mirevo.Desktop/bin/Release/net10.0/mirevo.dll"], DateTime.UtcNow);
        Wait(Play("./mirevo", "three"));
        Assert.Equal(["build src/Mirevo.Desktop", "play one in my games", "play two in my games", "build src/Mirevo.Desktop",
            "play three in my games"], Log());
    }

    static void Wait(params Process[] players) =>
        Assert.All(players, player => Assert.True(player.WaitForExit(TimeSpan.FromMinutes(1))));

    IEnumerable<string> Log() => File.ReadLines(_folder["log"]);

    Process Play(string script, string saves)
    {
        var start = new ProcessStartInfo("bash", [script, "--data", saves])
            { WorkingDirectory = _folder["my games"], RedirectStandardError = true };
        start.Environment["PATH"] = $"{_folder["programs"]}:{start.Environment["PATH"]}";
        start.Environment["LOG"] = _folder["log"];
        return Process.Start(start)!;
    }
}
