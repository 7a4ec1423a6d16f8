namespace Mirevo.Client.Net;

/// <summary>Reasons for closing a link, in addition to the system's own error codes (Windows Sockets).</summary>
public enum SocketErrorEx
{
    MsgNoRsp = 100001,
    /// <summary>A heartbeat wasn't answered.</summary>
    HeartBeatTimeOut = 100002,
    /// <summary>The device changed from one network to another.</summary>
    ReachabilityChange = 100003,
    ConnectTimeOut = 100004,
    ConnectionLost = 100005,
    /// <summary>The other side closed the connection.</summary>
    ReadStreamFail1 = 100006,
    ReadStreamFail2 = 100007,
    /// <summary>The stream contains an invalid packet.</summary>
    UnpackMsgError = 100008,
}
