namespace Mirevo.Client.Lobby;

/// <summary>The search for a match.</summary>
public static class CMatch
{
    [Pending]
    public static void ReqCancelMatch() { }

    /// <summary>The search is over, whatever the server thinks.</summary>
    [Pending]
    public static void StopMatch() { }
}
