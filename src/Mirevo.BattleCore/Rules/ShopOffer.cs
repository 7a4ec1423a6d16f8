namespace Mirevo.BattleCore;

/// <summary>A line-up that a shop has shown.</summary>
/// <param name="Automatic">It came with the round and not on the player's word.</param>
public readonly record struct ShopOffer(int Round, int[] Ids, bool Automatic);
