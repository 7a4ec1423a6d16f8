namespace Mirevo.BattleCore;

/// <summary>An active synergy tier of a line-up.</summary>
public readonly record struct LineupBuff(int SynergyId, int Tier, SynergyScope Scope);
