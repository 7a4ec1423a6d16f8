namespace Mirevo.Client.Social;

public class CGuild
{
    /// <summary>What lists show of a guild.</summary>
    [Pending]
    public struct Brief;
}
