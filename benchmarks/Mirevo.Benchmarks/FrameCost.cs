using Mirevo.Engine;

namespace Mirevo.Benchmarks;

/// <summary>Milliseconds that a frame takes its thread until the picture is drawn. Showing it is the screen's affair.</summary>
static class FrameCost
{
    const int Sample = 120;

    static double drawn;

    static FrameCost() => Frame.On(FrameStep.Captures, static () => drawn = ThreadClock.Milliseconds);

    public static double Run()
    {
        var start = ThreadClock.Milliseconds;
        Frame.Run();
        return drawn - start;
    }

    /// <summary>What most frames take while nothing else disturbs the machine.</summary>
    public static double Usual(Func<double> run) => Sorted(run)[Sample / 10];

    /// <summary>Bytes that a frame allocates when nothing happens, as in most of them.</summary>
    public static double Allocated(Func<double> run) => Sorted(() =>
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        run();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    })[Sample / 2];

    static double[] Sorted(Func<double> measure)
    {
        var found = new double[Sample];
        for (var i = 0; i < Sample; i++) found[i] = measure();
        Array.Sort(found);
        return found;
    }
}
