namespace Mirevo.BattleCore;

/// <summary>What one piece did in a fight.</summary>
public readonly record struct PieceDamage(int Id, int Handle, int Dealt, int Taken, int Healed, int Kills, int Casts);
