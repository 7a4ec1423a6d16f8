namespace Mirevo.BattleCore;

public readonly record struct GoldChange(int Amount, int Round, GoldReason Reason);

public readonly record struct ShopOffer(int Round, int[] Ids, bool Automatic);

public readonly record struct SoldPiece(int Handle, int Id, int Round);

public readonly record struct CraftedItem(int Round, int Id);

/// <summary>A win streak that this player ended.</summary>
public readonly record struct BrokenStreak(int Breaker, int Broken, int Length, int Gold, int Round);

/// <summary>A piece that took part in a star-up, as it stood before.</summary>
public readonly record struct UpgradePart(int Handle, int Id, Cell Cell);

/// <summary>One star-up: what became of which pieces.</summary>
public readonly record struct Upgrade(int Round, UpgradePart Target, UpgradePart[] Consumed);

/// <summary>Items of which the player may take one, at any time after the round of the offer.</summary>
public sealed class PickOffer(int round, int[] targets)
{
    public int Round { get; } = round;

    public int[] Targets { get; } = targets;

    /// <summary>Index of the item taken, or −1 while the offer is open.</summary>
    public int Picked { get; set; } = -1;

    /// <summary>The only index that may be taken, or −1 when all may.</summary>
    public int Forced { get; init; } = -1;
}
