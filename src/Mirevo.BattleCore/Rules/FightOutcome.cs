namespace Mirevo.BattleCore;

/// <summary>What one round's fight meant for one player.</summary>
public sealed class FightOutcome
{
    public int Round { get; init; }

    /// <summary>Index of the opponent; −1 against creeps.</summary>
    public int Opponent { get; init; } = -1;

    public bool IsWinner { get; init; }

    public bool IsDraw { get; init; }

    public bool IsCreepRound { get; init; }

    /// <summary>The opponent was a copy of a player who fought elsewhere.</summary>
    public bool IsMirror { get; init; }

    public bool IsHome { get; init; }

    /// <summary>Hit points that this player lost.</summary>
    public int Damage { get; init; }

    public int CreepDamage { get; init; }

    public int OwnSurvivors { get; init; }

    public int EnemySurvivors { get; init; }

    public List<GroundItem> Drops { get; } = [];

    /// <summary>Digest of the fight's log; 0 means none.</summary>
    public ulong Hash { get; init; }
}
