namespace Mirevo.BattleCore;

/// <summary>The kinds of <see cref="Happening"/>; the numbers are part of the wire form.</summary>
public enum HappeningKind : byte
{
    /// <summary>Handle of the piece, its id.</summary>
    PieceBought = 1,

    /// <summary>Handle of the piece, its id.</summary>
    PieceSold = 2,

    /// <summary>Index into the player's upgrades. The consumed pieces are gone from the state; report them after this.</summary>
    PieceUpgraded = 3,

    /// <summary>Handle of a piece that a star-up used up, its id.</summary>
    PieceConsumed = 4,

    /// <summary>Handle of the piece that changed its place.</summary>
    PieceMoved = 5,

    /// <summary>Handle of the new item, its id.</summary>
    ItemCreated = 6,

    /// <summary>Handle of the item, its id.</summary>
    ItemLost = 7,

    /// <summary>Handle of the item that now lies on the ground, its id.</summary>
    ItemDropped = 8,

    /// <summary>Handle of the item, index of the player from whom it came.</summary>
    ItemFromPlayer = 9,

    /// <summary>Handle of the item picked up, its id.</summary>
    ItemPicked = 10,

    /// <summary>Handle of the piece, handle of the item put on it.</summary>
    ItemUsed = 11,

    /// <summary>Id of the consumable, its handle.</summary>
    ItemConsumed = 12,

    /// <summary>The shop shows a new line-up without the player's doing.</summary>
    ShopRefreshed = 13,

    /// <summary>The player refreshed the shop.</summary>
    ShopRefreshedByPlayer = 14,

    /// <summary>Round of the new offer.</summary>
    PickOffered = 15,

    /// <summary>Piece id that this player's teammate asks for.</summary>
    TeammateRequest = 16,

    /// <summary><see cref="PausedBy"/>, index.</summary>
    Suspended = 17,

    /// <summary><see cref="PausedBy"/>, index.</summary>
    Resumed = 18,

    /// <summary>The player's fight is over; its outcome is the latest entry of the list.</summary>
    FightEnded = 19,

    /// <summary>The player is out; rank and drops are final.</summary>
    PlayerDied = 20,
}
