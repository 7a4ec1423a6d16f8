namespace Mirevo.Client.Economy;

public class CActivity
{
    /// <summary>The lobby has an entry for it.</summary>
    [Pending]
    public virtual bool IsShow2 => false;
}
