namespace Mirevo.Client.Lobby;

/// <summary>The search for a match.</summary>
public static class CMatch
{
    [Pending]
    public static void ReqCancelMatch() { }

    /// <summary>The search is over, whatever the server thinks.</summary>
    [Pending]
    public static void StopMatch() { }

    /// <summary>Seconds that the search will take; 0 while there is none.</summary>
    [Pending]
    public static int ExpectSec => 0;

    /// <summary>When the search began, in seconds since the start of the program.</summary>
    [Pending]
    public static float StartMatchingTime => 0;

    /// <summary>Begins to search for a match.</summary>
    [Pending]
    public static void ReqPvpMatchMessage(PVPMODE mode) => PendingWindow.Tell();
}
