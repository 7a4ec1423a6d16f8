namespace Mirevo.BattleCore;

/// <summary>A shot on its way.</summary>
readonly record struct FlyingShot(int Number, int FromX, int FromY, FightUnit Target, int Start, int End);
