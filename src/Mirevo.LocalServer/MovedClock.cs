namespace Mirevo.LocalServer;

/// <summary>The system's clock, set to another time when it is made.</summary>
sealed class MovedClock(DateTime localNow) : TimeProvider
{
    readonly TimeSpan _ahead = new DateTimeOffset(localNow) - DateTimeOffset.UtcNow;

    public override DateTimeOffset GetUtcNow() => System.GetUtcNow() + _ahead;
}
