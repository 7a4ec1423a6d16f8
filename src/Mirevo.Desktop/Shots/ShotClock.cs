namespace Mirevo.Desktop;

/// <summary>Runs with the frames of a shot, so that a match shows the same moment however long drawing takes.</summary>
/// <param name="seconds">Since the beginning.</param>
sealed class ShotClock(Func<double> seconds) : TimeProvider
{
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => TimeSpan.FromSeconds(seconds()).Ticks;

    public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch.AddYears(50).AddSeconds(seconds());
}
