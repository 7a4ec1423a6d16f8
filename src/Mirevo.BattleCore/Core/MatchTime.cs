namespace Mirevo.BattleCore;

/// <summary>The clock by which the battle modules measure the time between two of their updates. Tests and fast replays set their own.</summary>
public static class MatchTime
{
    public static TimeProvider Source { get; set; } = TimeProvider.System;
}
