namespace Mirevo.BattleCore;

/// <summary>An item that waits on a player's board to be picked up. The default value is a free place.</summary>
/// <param name="DropIndex">Number of the drop in its round: for a creep's drop, the creep's place in the round's list.</param>
public readonly record struct GroundItem(Item Item, int Round, int DropIndex, int X, int Y, DropOrigin Origin)
{
    public bool IsEmpty => Item.IsEmpty;

    public bool IsFromPlayer => Origin is DropOrigin.DeadPlayer or DropOrigin.Teammate;
}
