/*
 * Starts the game or a single showcase, runs it frame by frame and saves at the end. Run waits for
 * the content, sets up the world, applies the options and then loops over Frame.Run, the window
 * keys and the pacing. A host decides when a full game is over; without one, MatchShow does.
 */
namespace Mirevo.Desktop;

/// <summary>The main loop.</summary>
static class Game
{
    /// <param name="host">Null when only one thing is shown.</param>
    public static int Run(Window window, HostSetup? host, Options options)
    {
        using var driver = options.IsDriven ? new Driver(window, hurries: options.Show == null) : null;
        // Blocks until the content opened on another thread is ready. If that failed, its
        // exception is thrown here.
        HeadStart.WaitForContent();
        AutoCreateECSWorld.Initialize();
        if (host != null)
            Boot.Begin();
        if (host is { CanDeliver: false })
            GlobalConfig.Instance.GetChannelConfig().PayOpen = false;
        if (options.Language != null)
            Localization.SetLanguage(SystemLanguage.Of(options.Language));
        window.IsFullScreen = options.IsFullScreen;
        using var speaker = options.IsMute ? null : new Speaker(Mixer.Game);
        if (options.Show != null && !Showcase.Open(options.Show))
            return Showcase.Unknown(options.Show);
        var pace = new Pace();
        // With 10 frames, left starts at 9 and the loop ends in the ninth pass, when it is 1. With
        // 0 it starts at -1 and sets no limit.
        for (var left = options.Frames - 1; !window.CloseAsked && !(host?.IsOver ?? MatchShow.IsLeft); left--)
        {
            Frame.Run();
            // Without a host the monitor is open to F3 at any time; with one, only in debug mode.
            if (Input.WasPressed(KeyCode.F3) && (host == null || DebugConfig.IsDebugMode))
                UiMonitor.IsShown = !UiMonitor.IsShown;
            if (Input.WasPressed(KeyCode.F11) || Input.WasPressed(KeyCode.Enter, KeyMods.Alt))
                window.IsFullScreen = !window.IsFullScreen;
            if (left == 1)
            {
                TellTime();
                break;
            }
            pace.Wait(unseen: window.IsMinimised);
        }
        // Reached from each way out of the loop, but not after an unknown showcase name, which
        // returns earlier.
        Scenes.Clear();
        World.Default?.Dispose();
        KeptFile.FinishAll();
        Prefs.Save();
        return 0;
    }

    /// <summary>For measurements: how long after the start of the process the last frame was seen.</summary>
    public static int TellTime()
    {
        using var process = System.Diagnostics.Process.GetCurrentProcess();
        Console.WriteLine($"{(DateTime.Now - process.StartTime).TotalMilliseconds:0} ms");
        return 0;
    }
}
