namespace Mirevo.Client.Economy;

/// <summary>Welcomes players back who were away for long.</summary>
[Pending]
public class CReturn : CActivity
{
    /// <summary>When the player last came back; 0 for one who was never away.</summary>
    [Pending]
    public static long firstReturnTick => 0;
}
