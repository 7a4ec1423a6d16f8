using Mirevo.BattleCore;

namespace Mirevo.Desktop.Tests;

/// <summary>Matches take their time and their chance from the test while this lives.</summary>
sealed class MatchTime : IDisposable
{
    readonly TimeProvider usualClock = MatchEnvironment.Clock;
    readonly Func<int> usualSeed = MatchEnvironment.Seed;
    readonly FakeClock clock = new();

    public MatchTime(int seed = 1) => (MatchEnvironment.Clock, MatchEnvironment.Seed) = (clock, () => seed);

    public void Advance(double seconds) => clock.Advance(seconds);

    public void Dispose() => (MatchEnvironment.Clock, MatchEnvironment.Seed) = (usualClock, usualSeed);
}
