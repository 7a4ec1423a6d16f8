namespace Mirevo.BattleCore;

/// <summary>An item that a player has made.</summary>
public readonly record struct CraftedItem(int Round, int Id);
