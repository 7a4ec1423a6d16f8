namespace Mirevo.BattleCore;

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
