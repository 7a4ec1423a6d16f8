/*
 * Measures the client's scheduler and its events for time and allocated bytes, then runs the races
 * of the containers and of the fixed-point arithmetic. Scheduler and event manager are single
 * shared instances, so each section destroys its instance when it is done, lest its tasks or
 * handlers burden whatever runs next.
 */
using Mirevo.Client.Framework;
using Mirevo.Client.Social;
using Mirevo.Engine;

namespace Mirevo.Benchmarks.Framework;

/// <summary>The client's toolbox, where it works in every frame.</summary>
sealed class FrameworkBenchmarks : IBenchmarkGroup
{
    const int Tasks = 10_000;
    const int Handlers = 10;
    const int Fires = 10_000;

    public string Name => "framework";

    public void Run(Report report)
    {
        RunScheduler(report);
        RunEvents(report);
        ContainerRaces.Run(report);
        FixedMathRaces.Run(report);
    }

    static void RunScheduler(Report report)
    {
        Log.Least = LogKind.Error;
        Scheduler.DestroyInstance(); // other groups have left tasks in it
        var scheduler = Scheduler.Instance;
        var calls = 0;
        Action task = () => calls++;
        // Even tasks wait 0 and are due in each step; odd ones wait float.MaxValue and only have
        // to be passed over.
        for (var i = 0; i < Tasks; i++)
            scheduler.AddLoopTask(task, -1, 0, i % 2 == 0 ? 0 : float.MaxValue);
        report.Limit("A step of the scheduler, 10,000 tasks, half of them due", Measure.Seconds(scheduler.OnUpdate) * 1e3, "ms", .2);
        report.Limit("Bytes allocated by 1,000 such steps", Measure.Allocated(scheduler.OnUpdate, 1000), "bytes", 0);
        // The task is removed at once, so the scheduler holds as many after a run as before.
        report.Limit("Bytes allocated by adding and removing 1,000 tasks", Measure.Allocated(() =>
        {
            scheduler.AddSingleTask(task, 1);
            scheduler.RemoveTask(task);
        }, 1000), "bytes", 0);
        Scheduler.DestroyInstance();
    }

    static void RunEvents(Report report)
    {
        var heard = 0;
        for (var i = 0; i < Handlers; i++)
            CEventManager.Instance.RegEventHandler<CEvent.GuildChange>((_, change) => heard += change.isAutoJoin ? 1 : 0);
        // A single event is too short for the clock, so a run fires 10,000: 1 ms for all of them
        // is 100 ns each, which is the limit.
        void Fire()
        {
            for (var i = 0; i < Fires; i++)
                CEventManager.FireEvent(null, new CEvent.GuildChange(true));
        }
        report.Limit("An event for 10 handlers", Measure.Seconds(Fire) / Fires * 1e9, "ns", 100);
        // Once is enough here, as Fire itself repeats the event 10,000 times.
        report.Limit("Bytes allocated by 10,000 events", Measure.Allocated(Fire, 1), "bytes", 0);
        CEventManager.DestroyInstance();
    }
}
