namespace Mirevo.BattleCore;

/// <summary>A win streak of another player that a player ended.</summary>
public readonly record struct BrokenStreak(int Breaker, int Broken, int Length, int Gold, int Round);
