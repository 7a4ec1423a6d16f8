namespace Mirevo.BattleCore;

/// <summary>Something that happened and that no field of the state shows. A and B are explained at each kind.</summary>
public readonly record struct Happening(HappeningKind Kind, int Player, int A = 0, int B = 0);
