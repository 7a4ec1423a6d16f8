namespace Mirevo.BattleCore;

/// <summary>How many members of a race or class are there, and the tier they reach; 0 for none.</summary>
public readonly record struct SynergyCount(int SynergyId, int Members, int Tier);
