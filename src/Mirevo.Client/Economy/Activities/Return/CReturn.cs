namespace Mirevo.Client.Economy;

/// <summary>Rewards for players who return after a long time.</summary>
[Pending]
public class CReturn : CActivity
{
    /// <summary>When the player last returned; 0 for never.</summary>
    [Pending]
    public static long firstReturnTick => 0;
}
