namespace Mirevo.BattleCore;

/// <summary>Gold, level and experience at one moment.</summary>
public readonly record struct Standing(int Gold, int Level, int Experience);
