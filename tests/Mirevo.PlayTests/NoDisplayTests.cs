using System.Diagnostics;

namespace Mirevo.PlayTests;

public class NoDisplayTests
{
    [Fact]
    public void WithoutADisplayOneSentenceSaysSo()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Other systems always have a display.");
        var folder = Directory.CreateTempSubdirectory("mirevo-play-").FullName;
        var start = new ProcessStartInfo("dotnet", [Player.GameFile, "--data", folder]) { RedirectStandardError = true };
        start.Environment["XDG_RUNTIME_DIR"] = folder; // else the system has something to say, too
        start.Environment.Remove("DISPLAY");
        start.Environment.Remove("WAYLAND_DISPLAY");
        using var game = Process.Start(start)!;
        var told = game.StandardError.ReadToEnd();
        game.WaitForExit();
        Directory.Delete(folder, recursive: true);
        Assert.Equal(1, game.ExitCode);
        Assert.StartsWith("No display was found", told.TrimEnd().Split('\n')[^1]); // libraries of the system may complain before
        Assert.DoesNotContain("   at ", told);
    }
}
