using Mirevo.BattleCore;

namespace Mirevo.Desktop.Tests;

/// <summary>Matches take their time and their chance from the test while this lives.</summary>
sealed class MatchTime : IDisposable
{
    readonly TimeProvider _usualClock = MatchEnvironment.Clock;
    readonly Func<int> _usualSeed = MatchEnvironment.Seed;
    readonly FakeClock _clock = new();

    public MatchTime(int seed = 1) => (MatchEnvironment.Clock, MatchEnvironment.Seed) = (_clock, () => seed);

    public void Advance(double seconds) => _clock.Advance(seconds);

    public void Dispose() => (MatchEnvironment.Clock, MatchEnvironment.Seed) = (_usualClock, _usualSeed);
}
