namespace Mirevo.Client.Framework;

public enum GraphTraverseState
{
    /// <summary>Don't continue from this vertex.</summary>
    Break = 0,
    Continue = 1,
    /// <summary>End here.</summary>
    Success = 2,
}
