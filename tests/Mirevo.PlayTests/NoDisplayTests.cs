/*
 * Starts the game as a process of its own without a usable display and reads what it says. One
 * case has no screen at all, the other a screen without the needed OpenGL. In both, the game must
 * end with code 1 and a plain sentence.
 */
using System.Diagnostics;

namespace Mirevo.PlayTests;

public class NoDisplayTests
{
    [Theory]
    [InlineData(false, "No display was found")]
    [InlineData(true, "The game needs OpenGL 3.3")]
    public void OneSentenceSaysWhatIsMissing(bool hasScreen, string sentence)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Other systems always have a display.");
        var folder = Directory.CreateTempSubdirectory("mirevo-play-").FullName;
        var start = new ProcessStartInfo("dotnet", [Player.GameFile, "--data", folder]) { RedirectStandardError = true };
        start.Environment["XDG_RUNTIME_DIR"] = folder; // else the system has something to say, too
        start.Environment.Remove("WAYLAND_DISPLAY");
        // A null value leaves the variable out of the game's environment.
        start.Environment["DISPLAY"] = hasScreen ? VirtualScreen.Name : null;
        start.Environment["LIBGL_ALWAYS_INDIRECT"] = "1"; // as if no driver were installed
        using var game = Process.Start(start)!;
        // Reading to the end comes before waiting for the exit, since a full pipe would stop the
        // game and the test would wait forever.
        var told = game.StandardError.ReadToEnd();
        game.WaitForExit();
        Directory.Delete(folder, recursive: true);
        Assert.Equal(1, game.ExitCode);
        Assert.StartsWith(sentence, told.TrimEnd().Split('\n')[^1]); // libraries of the system may complain before
        // Lines of a .NET stack trace begin like this, so an unhandled exception would be noticed.
        Assert.DoesNotContain("   at ", told);
    }
}
