namespace Mirevo.BattleCore;

/// <summary>All that a fight depends on: equal set-ups give equal fights.</summary>
public sealed record FightSetup
{
    public required FightSide Home { get; init; }

    public required FightSide Visitor { get; init; }

    public ulong Seed { get; init; }

    /// <summary>Steps after which the fight is a draw.</summary>
    public int LongestTime { get; init; } = MatchClock.StepsOf(40000);

    /// <summary>Races and classes that differ from the character table, by piece id.</summary>
    public IReadOnlyDictionary<int, Kinship>? Kinships { get; init; }

    /// <summary>Factor on all mana gained.</summary>
    public int ManaFactor { get; init; } = 1;

    /// <summary>Numbers of the items that some pieces leave when they fall, by handle. Viewers know such a piece by that number.</summary>
    public IReadOnlyDictionary<int, int>? DropNumbers { get; init; }
}
