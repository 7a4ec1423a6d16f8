namespace Mirevo.BattleCore;

/// <summary>A piece that a player has sold.</summary>
public readonly record struct SoldPiece(int Handle, int Id, int Round);
