namespace Mirevo.BattleCore;

/// <summary>A piece as it went into a fight, in its own half of the board.</summary>
/// <param name="IsLent">Fights in place of a teammate's piece.</param>
/// <param name="Training">Attack that it has gained over the rounds.</param>
public readonly record struct LineupPiece(int Id, int Handle, int X, int Y, Item[] Items, bool IsLent = false, int Training = 0);
