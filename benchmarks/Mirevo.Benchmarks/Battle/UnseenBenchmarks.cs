/*
 * Plays an offline match as fast as it can without a window, and reports the thread's time for
 * sixty seconds of it.
 */
using Mirevo.Client.NativeBinding;
using Mirevo.Engine;

namespace Mirevo.Benchmarks.Battle;

/// <summary>How fast tests can play: the whole client without a window.</summary>
sealed class UnseenBenchmarks : IBenchmarkGroup
{
    public string Name => "unseen";

    public void Run(Report report)
    {
        Screen.Resize(1334, 750);
        var game = new OfflineGame();
        game.BeginMatch();
        game.GoTo(6, ERoundPhase.RP_BUILD_FORMATION);
        // Starts only now, so that building the client and reaching round 6 are not counted.
        var start = ThreadClock.Milliseconds;
        game.Run(seconds: 60);
        report.Limit("a minute of a match, with a fight", (ThreadClock.Milliseconds - start) / 1000, "s", 3);
        Scenes.Clear();
    }
}
