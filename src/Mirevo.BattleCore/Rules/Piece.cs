namespace Mirevo.BattleCore;

/// <summary>A piece in a shop, on a bench or on a board.</summary>
public sealed class Piece(int id, int handle)
{
    /// <summary>Slots for worn items; how many of them may be used is up to the mode.</summary>
    public const int ItemSlots = 6;

    /// <summary>Row of the character table; changes when the piece gains a star.</summary>
    public int Id { get; set; } = id;

    public int Handle { get; } = handle;

    public Item[] Items { get; } = new Item[ItemSlots];

    /// <summary>A copy that fights in place of a teammate's shared piece.</summary>
    public bool IsShadow { get; init; }

    /// <summary>Bought by the computer while it played the seat.</summary>
    public bool BoughtByBot { get; set; }

    /// <summary>Attack gained over the rounds.</summary>
    public int Training { get; internal set; }

    /// <summary>Order in which pieces came onto the board.</summary>
    internal int Arrival { get; set; }

    public int ItemCount
    {
        get
        {
            var count = 0;
            foreach (var item in Items)
                count += item.IsEmpty ? 0 : 1;
            return count;
        }
    }
}
