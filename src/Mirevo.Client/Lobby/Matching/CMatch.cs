namespace Mirevo.Client.Lobby;

/// <summary>The search for a match.</summary>
public static class CMatch
{
    [Pending]
    public static void ReqCancelMatch() { }
}
