namespace Mirevo.BattleCore;

/// <summary>One side of a fight. Cells are those of the side's own half.</summary>
/// <param name="Player">Index of the player; −1 for creeps.</param>
public sealed record FightSide(int Player, IReadOnlyList<LineupPiece> Pieces, IReadOnlyList<LineupBuff> Synergies);
