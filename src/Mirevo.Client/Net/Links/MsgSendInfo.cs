namespace Mirevo.Client.Net;

/// <summary>A message in the send queue.</summary>
public class MsgSendInfo
{
    static ulong _msgSendNum;

    public ulong MessageNum { get; } = NextNumber();
    public required CSTcpMsg Msg { get; init; }
    /// <summary>Seconds of real time.</summary>
    public double InitTime { get; init; }

    static ulong NextNumber() => _msgSendNum = _msgSendNum >= ulong.MaxValue - 1001 ? 0 : _msgSendNum + 1;
}
