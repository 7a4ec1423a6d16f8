using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.ExceptionServices;

namespace Mirevo.Engine.Tests;

/// <summary>
/// A window for all tests that draw, on a thread of its own because the card listens to one thread only. Starts a virtual
/// screen where there is no other.
/// </summary>
static class Display
{
    public const int Width = 400, Height = 300;

    static readonly BlockingCollection<Action> _work = [];

    static Display()
    {
        GlyphStore.TimePerFrame = double.MaxValue; // a busy machine would leave letters for later frames
        new Thread(Serve) { IsBackground = true, Name = "drawing" }.Start();
    }

    /// <summary>Builds something, runs some frames and gives back what a player would see.</summary>
    public static Picture Shoot(Action build, int frames = 1)
    {
        Picture? picture = null;
        Run(() =>
        {
            using var game = new Game();
            void Capture() => picture = Screen.Capture();
            Frame.On(FrameStep.Captures, Capture);
            try
            {
                build();
                game.Run(frames);
            }
            finally
            {
                Frame.Off(FrameStep.Captures, Capture);
            }
        });
        return picture!;
    }

    /// <summary>For everything that needs the card but shows nothing.</summary>
    public static void Run(Action test)
    {
        using var done = new ManualResetEventSlim();
        ExceptionDispatchInfo? fault = null;
        _work.Add(() =>
        {
            try { test(); }
            catch (Exception exception) { fault = ExceptionDispatchInfo.Capture(exception); }
            done.Set();
        });
        done.Wait();
        fault?.Throw();
    }

    static void Serve()
    {
        Exception? failure = null;
        try
        {
            if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null or "")
                StartVirtualScreen();
            _ = new Window("tests", Width, Height, visible: false);
        }
        catch (Exception exception)
        {
            failure = exception;
        }
        foreach (var test in _work.GetConsumingEnumerable())
        {
            if (failure != null)
                Console.Error.WriteLine($"Drawing tests can't run: {failure.Message}");
            test();
        }
    }

    static void StartVirtualScreen()
    {
        var start = new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", "800x600x24", "-nolisten", "tcp"])
            { RedirectStandardOutput = true, RedirectStandardError = true };
        var server = Process.Start(start)!;
        server.ErrorDataReceived += static (_, _) => { };
        server.BeginErrorReadLine();
        AppDomain.CurrentDomain.ProcessExit += (_, _) => server.Kill();
        SDL.SDL3.SDL_setenv_unsafe("DISPLAY", ":" + server.StandardOutput.ReadLine(), 1); // .NET keeps its own copy of the environment
    }
}
