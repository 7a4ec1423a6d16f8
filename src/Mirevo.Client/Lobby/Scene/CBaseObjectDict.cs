namespace Mirevo.Client.Lobby;

/// <summary>The models of the lobby's scene by their nodes.</summary>
public static class CBaseObjectDict
{
    [Pending]
    public static CBaseObject? Get(Node node) => null;
}
