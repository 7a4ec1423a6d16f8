namespace Mirevo.Client.Net;

public enum NetworkState
{
    Disconnected = 0,
    Connecting = 1,
    /// <summary>Connected; the lobby server has yet to say who it is, and with which key to go on.</summary>
    ReqestingServerId = 2,
    Active = 3,
}
