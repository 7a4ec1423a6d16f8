namespace Mirevo.BattleCore;

/// <summary>What a match meant for one player.</summary>
public sealed class PlayerResult
{
    public int Index { get; init; }

    public int Team { get; init; }

    /// <summary>Place, 0 being the first; in the team mode that of the team.</summary>
    public int Rank { get; init; }

    public int Rounds { get; init; }

    public int Wins { get; init; }

    public int Losses { get; init; }

    public int Draws { get; init; }

    /// <summary>Enemy pieces that fell to the player's, and own pieces that fell.</summary>
    public int Kills { get; init; }

    public int Deaths { get; init; }

    public int SurvivedSeconds { get; init; }

    public int Hp { get; init; }

    public int Level { get; init; }

    public int Gold { get; init; }

    public bool IsDead { get; init; }

    /// <summary>Gave up or was away when the match ended.</summary>
    public bool LeftEarly { get; init; }

    /// <summary>Gold value of all pieces and items.</summary>
    public int TotalValue { get; init; }

    /// <summary>Most damage that one piece dealt and took in a fight.</summary>
    public int MostDamageDealt { get; init; }

    public int MostDamageTaken { get; init; }

    /// <summary>The last line-up that fought, worn items included.</summary>
    public IReadOnlyList<LineupPiece> Lineup { get; init; } = [];

    /// <summary>Active synergies of that line-up.</summary>
    public IReadOnlyList<LineupBuff> Synergies { get; init; } = [];

    public int Tokens { get; init; }

    public int TokensEarned { get; init; }
}
