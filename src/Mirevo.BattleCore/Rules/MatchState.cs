namespace Mirevo.BattleCore;

/// <summary>The whole state of a match. Only the rules change it.</summary>
public sealed class MatchState
{
    public PlayerState[] Players { get; init; } = [];

    public int Seed { get; init; }

    public GameMode Mode { get; init; }

    // Round and phase; times in logic steps

    /// <summary>The first round is 1; 0 while the match waits for its players.</summary>
    public int Round { get; internal set; }

    public RoundPhase Phase { get; internal set; }

    /// <summary>Steps spent in the current phase.</summary>
    public int PhaseSteps { get; internal set; }

    /// <summary>Steps that the current phase takes; 0 when it has no end of its own.</summary>
    public int PhaseLength { get; internal set; }

    public bool IsCreepRound { get; internal set; }

    public IReadOnlyList<CreepPlace> Creeps { get; internal set; } = [];

    /// <summary>Steps of this round's longest fight; 0 before the fights are decided.</summary>
    public int LongestFight { get; internal set; }

    // Pause

    public bool Suspended { get; internal set; }

    public int SuspendSteps { get; internal set; }

    /// <summary>Who paused and who resumed last.</summary>
    public PausedBy SuspendedBy { get; internal set; }

    public int SuspendedByIndex { get; internal set; }

    public PausedBy ResumedBy { get; internal set; }

    public int ResumedByIndex { get; internal set; }

    /// <summary>Whether each referee is connected.</summary>
    public bool[] RefereesOnline { get; init; } = [];

    // Shared pieces and values of the mode

    /// <summary>Copies that are left for the shops.</summary>
    public required HeroPool Pool { get; init; }

    /// <summary>Ids of the dearest heroes that are in this match.</summary>
    public IReadOnlyList<int> OrangeCards { get; init; } = [];

    /// <summary>Races and classes that differ from the character table in this match, by piece id.</summary>
    public SortedDictionary<int, Kinship> Kinships { get; init; } = [];

    /// <summary>Heroes that count as three members of their races, by race.</summary>
    public SortedDictionary<int, int[]> OneForThree { get; init; } = [];

    public int GuideStep { get; internal set; }

    // Gamble rules

    public int Jackpot { get; internal set; }

    public int InitialJackpot { get; internal set; }

    /// <summary>0 for the first. Team mates have the same rank, but stand one below the other.</summary>
    public int PlaceOf(PlayerState player)
    {
        var (size, above) = (0, 0);
        foreach (var mate in Players)
        {
            if (mate.Team != player.Team)
                continue;
            size++;
            if (mate.Index < player.Index)
                above++;
        }
        return player.Rank * size + above;
    }
}
