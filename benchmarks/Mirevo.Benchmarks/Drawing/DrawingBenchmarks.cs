using System.Diagnostics;
using Mirevo.Engine;

namespace Mirevo.Benchmarks;

/// <summary>What a frame of the board costs. Needs a display: run it under xvfb-run where there is none.</summary>
sealed class DrawingBenchmarks : IBenchmarkGroup
{
    const int Figures = 128;

    public string Name => "drawing";

    public void Run(Report report)
    {
        using var window = new Window("benchmark", 1280, 720);
        Window.WaitForScreen(false);
        Time.TargetRate = 0;
        Console.WriteLine($"  {Gpu.Renderer}, {Screen.Width} x {Screen.Height}");
        report.Note("an empty frame, processor time of all threads", ProcessorMilliseconds(), "ms");
        Crowd.Build(0);
        report.Note("only the board and its surroundings", ProcessorMilliseconds(), "ms");
        Scenes.Clear();

        Crowd.Build(Figures);
        report.Note($"with {Figures} light figures", ProcessorMilliseconds(), "ms");
        report.Limit("draw calls for each figure, with its outline", Gpu.DrawCalls / (double)Figures, "", 2.1);
        report.Note("triangles", Gpu.Triangles, "");
        report.Limit("allocated by a frame", Allocated(), "bytes", 0);
        Scenes.Clear();
    }

    /// <summary>Other work on the machine stretches time, but hardly what the processors spend on us.</summary>
    static double ProcessorMilliseconds()
    {
        const int Frames = 100;
        RunFrames(30);
        var before = Environment.CpuUsage.TotalTime;
        RunFrames(Frames);
        return (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / Frames;
    }

    static double Allocated()
    {
        var least = long.MaxValue;
        for (var round = 0; round < 5; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            RunFrames(10);
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least / 10.0;
    }

    static void RunFrames(int count)
    {
        for (var i = 0; i < count; i++) Frame.Run();
    }
}
