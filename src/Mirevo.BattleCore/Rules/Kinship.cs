namespace Mirevo.BattleCore;

/// <summary>The races and the class of a hero; 0 means none.</summary>
public readonly record struct Kinship(int Race1, int Race2, int Class);
