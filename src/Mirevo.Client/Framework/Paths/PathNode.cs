namespace Mirevo.Client.Framework;

/// <summary>What all searches remember about a place they have reached.</summary>
public abstract class PathNode
{
    /// <summary>Cost from the start.</summary>
    public long AlreadyCost;

    /// <summary>Cost from the start plus the estimate to the goal.</summary>
    public long EstimiateTotalCost;

    /// <summary>True once it was checked. A cheaper path opens it again.</summary>
    public bool Closed;
}
