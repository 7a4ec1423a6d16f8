namespace Mirevo.Client.Net;

/// <summary>Why a link was closed, beside the numbers that the system gives for its own errors (Windows Sockets numbering).</summary>
public enum SocketErrorEx
{
    MsgNoRsp = 100001,
    /// <summary>Nothing came after a heartbeat.</summary>
    HeartBeatTimeOut = 100002,
    /// <summary>The device changed from one network to another.</summary>
    ReachabilityChange = 100003,
    ConnectTimeOut = 100004,
    ConnectionLost = 100005,
    /// <summary>The other side has closed.</summary>
    ReadStreamFail1 = 100006,
    ReadStreamFail2 = 100007,
    /// <summary>A packet that can't be cut out of the stream.</summary>
    UnpackMsgError = 100008,
}
