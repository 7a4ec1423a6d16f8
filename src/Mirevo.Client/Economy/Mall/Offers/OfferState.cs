namespace Mirevo.Client.Economy;

/// <summary>What the player can do about an offer.</summary>
public enum OfferState
{
    /// <summary>Not on the shelf yet, or about to be taken down.</summary>
    None,
    ForSale,

    /// <summary>The player has it for good.</summary>
    Owned,
    TakenDown,

    /// <summary>It has no price, but may be got in another way.</summary>
    NoPrice,
}
