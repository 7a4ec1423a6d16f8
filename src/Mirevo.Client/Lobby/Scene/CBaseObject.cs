namespace Mirevo.Client.Lobby;

/// <summary>A model that lives in the lobby's scene.</summary>
[Pending]
public class CBaseObject
{
    public bool disposed;
}
