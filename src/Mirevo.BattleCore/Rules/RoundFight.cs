namespace Mirevo.BattleCore;

/// <summary>One fight of a round, decided before it is shown.</summary>
sealed class RoundFight
{
    public required PlayerState Home { get; init; }

    /// <summary>Null against creeps.</summary>
    public PlayerState? Visitor { get; init; }

    /// <summary>The visitor is a copy: its player fights elsewhere and neither wins nor loses here.</summary>
    public bool IsMirror { get; init; }

    public required FightSetup Setup { get; init; }

    public required FightResult Result { get; init; }

    public byte[] Log { get; init; } = [];

    public ulong Hash { get; init; }

    /// <summary>What the fallen leave behind for the player at home and for the visitor.</summary>
    public List<GroundItem>[] Drops { get; } = [[], []];

    public bool IsSettled { get; set; }

    public bool Concerns(PlayerState player) => Home == player || Visitor == player && !IsMirror;
}
