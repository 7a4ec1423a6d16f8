namespace Mirevo.Client.Net;

public enum SocketState
{
    /// <summary>No connection.</summary>
    Invalid = 0,
    Connecting = 1,
    Connected = 2,
}
