namespace Mirevo.BattleCore;

/// <summary>Everything that a player did and suffered in one round, for match history and logs.</summary>
public sealed class RoundRecord
{
    public int Round { get; init; }

    public bool IsCreepRound { get; internal set; }

    /// <summary>Index of the opponent; −1 against creeps.</summary>
    public int Opponent { get; internal set; } = -1;

    public int HpBefore { get; internal set; }

    public int HpAfter { get; internal set; }

    public int RankBefore { get; internal set; }

    public int RankAfter { get; internal set; }

    public bool IsWinner { get; internal set; }

    public bool IsDraw { get; internal set; }

    public int WinStreak { get; internal set; }

    public int LossStreak { get; internal set; }

    /// <summary>Logic steps of the fight.</summary>
    public int FightSteps { get; internal set; }

    public Standing AtRoundStart { get; internal set; }

    public Standing AtBattleStart { get; internal set; }

    public Standing AtBattleEnd { get; internal set; }

    public IReadOnlyList<LineupPiece> LineupAtRoundStart { get; internal set; } = [];

    public IReadOnlyList<LineupPiece> Lineup { get; internal set; } = [];

    public IReadOnlyList<LineupPiece> EnemyLineup { get; internal set; } = [];

    /// <summary>Ids of the pieces left standing.</summary>
    public List<int> Survivors { get; } = [];

    public List<int> EnemySurvivors { get; } = [];

    public IReadOnlyList<LineupBuff> Synergies { get; internal set; } = [];

    public List<PieceDamage> Damage { get; } = [];

    /// <summary>Refreshes that the player asked for.</summary>
    public int Refreshes { get; internal set; }

    /// <summary>Ids of all pieces that the shop offered.</summary>
    public List<int> Offers { get; } = [];

    public List<int> Bought { get; } = [];

    public List<int> Sold { get; } = [];

    /// <summary>Ids that star-ups led to.</summary>
    public List<int> Upgraded { get; } = [];

    public List<int> Crafted { get; } = [];

    public List<int> Dropped { get; } = [];

    public List<int> GivenItems { get; } = [];

    /// <summary>Items on offer and the ones taken in this round.</summary>
    public List<int> PickOffers { get; } = [];

    public List<int> Picked { get; } = [];

    /// <summary>Gold gained and spent, by reason.</summary>
    public SortedDictionary<GoldReason, int> Income { get; } = [];

    public SortedDictionary<GoldReason, int> Spending { get; } = [];
}
