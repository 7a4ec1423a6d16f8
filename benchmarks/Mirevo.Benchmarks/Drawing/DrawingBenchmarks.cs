using Mirevo.Client.App;
using Mirevo.Client.Battle;
using Mirevo.Client.Framework;
using Mirevo.Client.Render;
using Mirevo.Desktop;
using Mirevo.Engine;

namespace Mirevo.Benchmarks;

/// <summary>What a frame costs the processors. Needs a display: run it under xvfb-run where there is none.</summary>
sealed class DrawingBenchmarks : IBenchmarkGroup
{
    const int Figures = 128, Layers = 20;

    /// <summary>
    /// While the world waits for its next picture and no window has changed, a frame of the lobby costs nothing. In a fight all that moves
    /// is drawn anew. Equal runs differ: 2 to 3.1, and 6.4 to 7.8.
    /// </summary>
    const double MostForLobby = 3.5, MostForFight = 9.5;

    /// <summary>Of all processors together: nobody sees the game stop.</summary>
    const double MostAfterChange = 100;

    static readonly string[] _effects = ["SampleOutline", "SampleBlink", "SampleMotion", "SampleShapes", "SampleShadows", "SampleGrass"];

    readonly Target _picture = new(1334, 750, depth: false), _layers = new(1334, 750, depth: false);
    readonly Material _material = new(Shader.Find("Sprites/Default")!);

    public string Name => "drawing";

    public void Run(Report report)
    {
        using var window = new Window("benchmark", _picture.Width, _picture.Height);
        Window.WaitForScreen(false);
        Console.WriteLine($"  {Gpu.Renderer}, {Screen.Width} x {Screen.Height}");

        using (new Studio(Options.Read([])))
        {
            BuiltInContent.Open(Utility.StreamingAssetsPath);
            AutoCreateECSWorld.Initialize();
            report.Limit("a frame of the lobby, in flat layers of its size", InLayers("lobby"), "", MostForLobby);
            report.Limit("a frame of a fight with its windows", InLayers("battle"), "", MostForFight);
            report.Limit("the longest frame after a change of quality", LongestAfterChange(), "ms", MostAfterChange);
            foreach (var sample in _effects)
            {
                Showcase.Open(sample);
                Milliseconds(Frame.Run);
                report.Limit($"allocated by a frame of {sample}", Allocated(), "bytes", 0);
                Scenes.Clear();
            }
        }

        Crowd.Build(Figures);
        report.Note($"a board with {Figures} figures", Milliseconds(Frame.Run), "ms");
        report.Limit("allocated by a frame", Allocated(), "bytes", 0);
        Scenes.Clear();
    }

    /// <summary>Machines differ, and other work slows them down: so each frame is compared with plain drawing at the same moment.</summary>
    double InLayers(string name)
    {
        Showcase.Open(name);
        Time.TargetRate = 1000; // no machine has time to spare then
        var found = new double[9];
        for (var i = 0; i < found.Length; i++)
        {
            DrawAsUsual();
            var frame = Milliseconds(Frame.Run);
            found[i] = frame * Layers / (Milliseconds(RunWithLayers) - frame);
        }
        Scenes.Clear();
        Array.Sort(found);
        return found[found.Length / 2];
    }

    /// <summary>
    /// Everything, but the world only in some frames. Otherwise it depends on how long the frames before have taken.
    /// </summary>
    static void DrawAsUsual()
    {
        while (Relief.Step < 0)
            Relief.Judge(busy: 1, passed: 2);
        while (Relief.Step > 0)
            Relief.Judge(busy: 0, passed: 20);
    }

    /// <summary>In the lobby, through all levels and back.</summary>
    static double LongestAfterChange()
    {
        Showcase.Open("lobby");
        Milliseconds(Frame.Run);
        var longest = 0.0;
        foreach (var level in (ReadOnlySpan<RenderLevel>)[RenderLevel.Middle, RenderLevel.High, RenderLevel.VeryHigh, RenderLevel.Low])
        {
            var before = Environment.CpuUsage.TotalTime;
            RenderLevelManager.Instance.SetRenderLevel(level);
            for (var frame = 0; frame < 20; frame++)
            {
                Frame.Run();
                var now = Environment.CpuUsage.TotalTime;
                (longest, before) = (Math.Max(longest, (now - before).TotalMilliseconds), now);
            }
        }
        Scenes.Clear();
        return longest;
    }

    void RunWithLayers()
    {
        for (var i = 0; i < Layers; i++)
            Blit.Draw(_picture, _layers, _material);
        Frame.Run();
    }

    /// <summary>Of all threads together.</summary>
    static double Milliseconds(Action run)
    {
        const int Frames = 60;
        for (var i = 0; i < 20; i++)
            run();
        var before = Environment.CpuUsage.TotalTime;
        for (var i = 0; i < Frames; i++)
            run();
        return (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / Frames;
    }

    static double Allocated()
    {
        var least = long.MaxValue;
        for (var round = 0; round < 5; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 10; i++)
                Frame.Run();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least / 10.0;
    }
}
