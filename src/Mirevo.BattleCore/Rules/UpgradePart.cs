namespace Mirevo.BattleCore;

/// <summary>A piece that took part in a star-up, as it stood before.</summary>
public readonly record struct UpgradePart(int Handle, int Id, Cell Cell);
