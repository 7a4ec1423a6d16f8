namespace Mirevo.BattleCore;

/// <summary>A creep of a creep round, in its own half of the board.</summary>
public readonly record struct CreepPlace(int Id, int X, int Y);
