namespace Mirevo.Client.Lobby;

/// <summary>Matchmaking.</summary>
public static class CMatch
{
    [Pending]
    public static void ReqCancelMatch() { }

    /// <summary>Ends matchmaking on this client, without telling the server.</summary>
    [Pending]
    public static void StopMatch() { }

    /// <summary>Expected duration in seconds; 0 when not searching.</summary>
    [Pending]
    public static int ExpectSec => 0;

    /// <summary>When matchmaking started, in seconds since program start.</summary>
    [Pending]
    public static float StartMatchingTime => 0;

    /// <summary>Starts matchmaking.</summary>
    [Pending]
    public static void ReqPvpMatchMessage(PVPMODE mode) => PendingWindow.Tell();
}
