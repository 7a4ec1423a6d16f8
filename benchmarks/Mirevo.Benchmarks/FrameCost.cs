using Mirevo.Engine;

namespace Mirevo.Benchmarks;

/// <summary>Milliseconds that a frame takes its thread until the picture is drawn. Showing it is the screen's affair.</summary>
static class FrameCost
{
    const int Sample = 120;

    static double _drawn;

    static FrameCost() => Frame.On(FrameStep.Captures, static () => _drawn = ThreadClock.Milliseconds);

    public static double Run()
    {
        var start = ThreadClock.Milliseconds;
        Frame.Run();
        return _drawn - start;
    }

    /// <summary>What most frames take while nothing else disturbs the machine.</summary>
    public static double Usual(Func<double> run) => Sorted(run)[Sample / 10];

    /// <summary>
    /// The same on all threads together: without a graphics card nine tenths of the work are done by those of the driver. They finish some
    /// pictures later, so it takes many frames to see what one has cost.
    /// </summary>
    public static double Whole(Func<double> run)
    {
        const int Rounds = 6;
        return Enumerable.Range(0, Rounds).Min(_ =>
        {
            var before = Environment.CpuUsage.TotalTime;
            for (var i = 0; i < Sample / Rounds; i++)
                run();
            return (Environment.CpuUsage.TotalTime - before).TotalMilliseconds * Rounds / Sample;
        });
    }

    /// <summary>Bytes that a frame allocates when nothing happens, as in most of them.</summary>
    public static double Allocated(Func<double> run, int frames = Sample) => Sorted(() =>
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        run();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }, frames)[frames / 2];

    static double[] Sorted(Func<double> measure, int frames = Sample)
    {
        var found = new double[frames];
        for (var i = 0; i < frames; i++)
            found[i] = measure();
        Array.Sort(found);
        return found;
    }
}
