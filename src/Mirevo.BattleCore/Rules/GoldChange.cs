namespace Mirevo.BattleCore;

/// <summary>One change of a player's gold.</summary>
public readonly record struct GoldChange(int Amount, int Round, GoldReason Reason);
