using System.Security.Cryptography;

namespace Mirevo.BattleCore;

/// <summary>What the battle modules take from the machine: time and chance. Tests and fast replays set their own.</summary>
public static class MatchEnvironment
{
    /// <summary>Measures the time between two updates.</summary>
    public static TimeProvider Clock { get; set; } = TimeProvider.System;

    /// <summary>Seed of the next match that a local server makes.</summary>
    public static Func<int> Seed { get; set; } = () => RandomNumberGenerator.GetInt32(int.MaxValue);
}
