namespace Mirevo.BattleCore;

/// <summary>A round in which players may choose an item.</summary>
public readonly record struct PickRound(int Round, int Count, int Quality);
