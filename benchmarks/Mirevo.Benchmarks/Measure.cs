using System.Diagnostics;

namespace Mirevo.Benchmarks;

/// <summary>
/// Takes the best of many runs, since whatever else the machine does can only make a run slower.
/// Figures that are compared are measured in turns.
/// </summary>
static class Measure
{
    const int Runs = 200;

    /// <summary>Long enough for the compiler to see what is hot and to compile it again.</summary>
    static readonly TimeSpan _warmUp = TimeSpan.FromMilliseconds(400);

    /// <summary>Seconds of the fastest run.</summary>
    public static double Seconds(Action action, int runs = Runs) => Seconds([action], runs)[0];

    /// <summary>How many times longer the first one takes.</summary>
    public static double Ratio(Action action, Action yardstick, int runs = Runs)
    {
        var seconds = Seconds([action, yardstick], runs);
        return seconds[0] / seconds[1];
    }

    public static double[] Seconds(Action[] actions, int runs = Runs)
    {
        foreach (var action in actions)
            WarmUp(action);
        var best = Enumerable.Repeat(double.MaxValue, actions.Length).ToArray();
        for (var run = 0; run < runs; run++)
        {
            for (var i = 0; i < actions.Length; i++)
            {
                var start = Stopwatch.GetTimestamp();
                actions[i]();
                best[i] = Math.Min(best[i], Stopwatch.GetElapsedTime(start).TotalSeconds);
            }
        }
        return best;
    }

    /// <summary>
    /// The same in processor time of all threads together, where several of them work on one thing: how long they wait for each other says
    /// more about the machine than about them.
    /// </summary>
    public static double[] ProcessorSeconds(Action[] actions, int times)
    {
        const int Rounds = 20;
        foreach (var action in actions)
            WarmUp(action);
        var best = Enumerable.Repeat(double.MaxValue, actions.Length).ToArray();
        for (var round = 0; round < Rounds; round++)
        {
            for (var i = 0; i < actions.Length; i++)
            {
                var before = Environment.CpuUsage.TotalTime;
                for (var time = 0; time < times; time++)
                    actions[i]();
                best[i] = Math.Min(best[i], (Environment.CpuUsage.TotalTime - before).TotalSeconds / times);
            }
        }
        return best;
    }

    /// <summary>
    /// Bytes that all threads together allocate while it runs so many times. The least of some rounds:
    /// the runtime starts threads of its own now and then, what the action allocates comes in every round.
    /// </summary>
    public static long Allocated(Action action, int times)
    {
        WarmUp(action);
        var least = long.MaxValue;
        for (var round = 0; round < 5; round++)
        {
            var before = GC.GetTotalAllocatedBytes(precise: true);
            for (var i = 0; i < times; i++)
                action();
            least = Math.Min(least, GC.GetTotalAllocatedBytes(precise: true) - before);
        }
        return least;
    }

    static void WarmUp(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start) < _warmUp)
            action();
    }
}
