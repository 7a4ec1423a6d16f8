namespace Mirevo.Client.Framework;

/// <summary>What all searches keep of a place that they have reached.</summary>
public abstract class PathNode
{
    /// <summary>From the start.</summary>
    public long AlreadyCost;

    /// <summary>With the estimate to the goal.</summary>
    public long EstimiateTotalCost;

    /// <summary>It has been looked at; a cheaper way opens it again.</summary>
    public bool Closed;
}
