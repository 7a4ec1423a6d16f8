namespace Mirevo.BattleCore;

/// <summary>An item that can be crafted and the handles of the items it would use.</summary>
public readonly record struct Recipe(int Id, int[] Handles);
