using System.Diagnostics;

namespace Mirevo.Desktop.Tests;

public class PublishTests
{
    /// <summary>Most players have another system than whoever builds the game.</summary>
    [Fact]
    public void APublishedGameHasItsContentAndTheLibrariesOfItsSystem()
    {
        using var folder = new TestFolder();
        using var build = Process.Start(new ProcessStartInfo("dotnet",
            ["publish", Path.Combine(Repository.Root, "src/Mirevo.Desktop"), "-c", "Release", "-r", "win-x64", "--self-contained", "false", "-o", folder.Path, "-nologo", "-clp:ErrorsOnly"])
        {
            RedirectStandardOutput = true,
        })!;
        var told = build.StandardOutput.ReadToEnd();
        build.WaitForExit();
        Assert.True(build.ExitCode == 0, told);
        foreach (var file in (string[])["mirevo.exe", "SDL3.dll", "libSkiaSharp.dll", "StreamingAssets/files.txt", "editions"])
            Assert.True(Path.Exists(folder[file]), $"{file} is missing.");
        Assert.Empty(Directory.GetFiles(folder.Path, "*.so"));
    }
}
