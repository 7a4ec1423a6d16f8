namespace Mirevo.Client.Net;

public enum NetworkState
{
    Disconnected = 0,
    Connecting = 1,
    /// <summary>Connected, and waiting for the lobby server's id and key.</summary>
    ReqestingServerId = 2,
    Active = 3,
}
