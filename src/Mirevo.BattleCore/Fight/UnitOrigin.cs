namespace Mirevo.BattleCore;

/// <summary>What a unit of a fight is.</summary>
/// <param name="Player">Index of the player whose line-up it belongs to; −1 for creeps.</param>
/// <param name="Id">Row of the character table.</param>
/// <param name="Tag">
/// Handle of the piece it stands for, or the number of the item that it leaves when it falls; 0 for creeps and summoned units.
/// </param>
public readonly record struct UnitOrigin(int Player, int Id, int Tag);
