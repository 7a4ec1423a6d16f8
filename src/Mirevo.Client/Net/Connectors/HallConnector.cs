namespace Mirevo.Client.Net;

/// <summary>The link to the lobby server.</summary>
public static class HallConnector
{
    /// <summary>The version check has placed the client on the review gate.</summary>
    [Pending]
    public static bool TagPackageCheckSkip => false;
}
