/*
 * Measures the border between client and battle core: reading a field, filling a buffer, replaying
 * a fight and looking for news for a viewer. Run registers the core's modules before it creates
 * the first proxy. Replay and Host each play a match of their own up to round 12 through
 * Matches.At.
 */
using Mirevo.BattleCore;
using Mirevo.Client.NativeBinding;
using MVBattleExporterModule = Mirevo.Client.NativeBinding.MVBattleExporterModule;

namespace Mirevo.Benchmarks.Battle;

/// <summary>What it costs that client and battle core meet only through entries found by name.</summary>
sealed class BindingBenchmarks : IBenchmarkGroup
{
    const int Reads = 10_000;
    const int Bytes = 1 << 20;

    public string Name => "binding";

    public void Run(Report report)
    {
        BattleModules.Register(NativeModule.Register);
        var player = new PlayerPresentation(0) { current_gold = 7 };
        var sum = 0;
        // The sum gives each read a use, so that the loop keeps its work.
        var read = Measure.Seconds(() => { for (var i = 0; i < Reads; i++) sum += player.current_gold; });
        report.Limit("a field read through a proxy", read / Reads * 1e9, "ns", 20);

        var buffer = new client_data_buf(0);
        // Emptied at the start of each run, or the buffer would grow by another megabyte every
        // time.
        var fill = Measure.Seconds(() => { buffer.Clear(); for (var i = 0; i < Bytes; i++) buffer.Add((byte)i); }, runs: 10);
        report.Limit("a megabyte put into a buffer byte by byte", fill * 1e3, "ms", 40);

        Replay(report);
        Host(report);
    }

    static void Replay(Report report)
    {
        var match = Matches.At(12, RoundPhase.PrepareBattle);
        var message = ReplayMessage.Write(match.State.Round, 0, match.FightLogOf(0).Span);
        var data = new data_buf(message);
        var replay = MVBattleExporterModule.createBattleMiddleware(data, new ReplayAudience().Factory);

        void Play()
        {
            // Both measurements below play the same replay again and again, so each pass has to
            // start from the beginning; advance returns true at the end.
            replay.rewind();
            while (!replay.advance())
            {
            }
        }
        report.Limit("bytes allocated while a whole fight replays", Measure.Allocated(Play, 10), "bytes", 0);
        // The time of a whole pass, shared among its frames: 2 ms over 1000 frames would be 2 us.
        report.Note("one step of a replay", Measure.Seconds(Play) / replay.getMaxFrame() * 1e6, "us");
    }

    static void Host(Report report)
    {
        var match = Matches.At(12, RoundPhase.BuildFormation);
        using var viewer = new MatchViewer(_ => true);
        viewer.Join();
        viewer.Report(match, times: true, isRunning: true);
        // After one full report the happenings are emptied, so that the measured calls look at a
        // match in which nothing new has happened.
        match.Happenings.Clear();
        var look = Measure.Seconds(() => viewer.Report(match, times: false, isRunning: true));
        report.Note("looking for what a client must be told", look * 1e6, "us");
    }
}
