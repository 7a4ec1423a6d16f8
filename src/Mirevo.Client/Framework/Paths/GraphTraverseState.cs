namespace Mirevo.Client.Framework;

public enum GraphTraverseState
{
    /// <summary>Do not go on from this vertex.</summary>
    Break = 0,
    Continue = 1,
    /// <summary>End here.</summary>
    Success = 2,
}
