using System.Diagnostics;
using System.Text;

namespace Mirevo.Desktop.Tests;

public class PublishTests
{
    /// <summary>Most players have another system than whoever builds the game.</summary>
    [Fact]
    public void APublishedGameHasItsContentAndTheLibrariesOfItsSystemAndNoToolsForDevelopers()
    {
        using var folder = new TestFolder();
        using var build = Process.Start(new ProcessStartInfo("dotnet",
            ["publish", Path.Combine(Repository.Root, "src/Mirevo.Desktop"), "-c", "Release", "-r", "win-x64", "--self-contained", "false",
                "-o", folder.Path, "-nologo", "-clp:ErrorsOnly"])
            {
                RedirectStandardOutput = true,
            })!;
        var told = build.StandardOutput.ReadToEnd();
        build.WaitForExit();
        Assert.True(build.ExitCode == 0, told);
        foreach (var file in (string[])["mirevo.exe", "SDL3.dll", "libSkiaSharp.dll", "StreamingAssets/files.txt", "editions"])
            Assert.True(Path.Exists(folder[file]), $"{file} is missing.");
        Assert.Empty(Directory.GetFiles(folder.Path, "*.so"));
        Assert.Empty(Directory.GetFiles(folder.Path, "lib*.pdb"));
        Assert.Single(Directory.GetFiles(folder.Path, "*.exe"));

        // Whoever leaves such a file on a player's machine would send the login elsewhere, or change what a purchase has cost.
        byte[] client = [.. ClientCode.Floors.SelectMany(floor => File.ReadAllBytes(folder[floor.GetName().Name + ".dll"]))];
        Assert.True(client.AsSpan().IndexOf("PlatformBridge"u8) > 0, "The check finds nothing any more.");
        Assert.Equal(-1, client.AsSpan().IndexOf("BattleDebugPanel"u8));
        Assert.Equal(-1, client.AsSpan().IndexOf(Encoding.Unicode.GetBytes("mirevo_debugconfig.txt")));
        Assert.Equal(-1, File.ReadAllBytes(folder["mirevo.dll"]).AsSpan().IndexOf(Encoding.Unicode.GetBytes("--host-script")));
    }
}
