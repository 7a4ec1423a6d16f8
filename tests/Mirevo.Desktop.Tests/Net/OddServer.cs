using System.Net;
using System.Net.Sockets;
using Google.Protobuf;

namespace Mirevo.Desktop.Tests.Net;

/// <summary>Says to each request what a test wants to hear, for answers that a sound server never gives.</summary>
sealed class OddServer : IDisposable
{
    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    readonly Func<CSTcpMsg, IEnumerable<CSTcpMsg>> _answer;

    public OddServer(Func<CSTcpMsg, IEnumerable<CSTcpMsg>> answer)
    {
        _answer = answer;
        _listener.Start();
        new Thread(Accept) { IsBackground = true }.Start();
    }

    public string Address => _listener.LocalEndpoint.ToString()!;

    public void Dispose() => _listener.Dispose();

    void Accept()
    {
        try
        {
            while (true)
            {
                using var client = _listener.AcceptTcpClient();
                Talk(client.GetStream());
            }
        }
        catch (Exception exception) when (exception is SocketException or InvalidOperationException)
        {
            // The test is over, and the listener closed.
        }
    }

    void Talk(NetworkStream stream)
    {
        var cryptor = new CsMsgCryptor(DefaultKey.Value);
        var packet = new byte[1000];
        try
        {
            while (stream.ReadByte() is >= 0 and var headLength)
            {
                var request = new CSTcpMsg();
                stream.ReadExactly(packet, 0, headLength);
                request.UnpackHead(packet, 0, headLength);
                stream.ReadExactly(packet, 0, (int)request.Head.BodyLen);
                request.UnpackBody(packet, 0, (int)request.Head.BodyLen, cryptor);
                var isKey = request.Head.MsgId == CSMsgID.ReqApplyHallServer;
                IEnumerable<CSTcpMsg> answers = isKey
                    ? [new(CSMsgID.RspApplyHallServer, new CSRspApplyHallServer { Key = ByteString.CopyFrom(new byte[16]) })]
                    : _answer(request);
                foreach (var msg in answers)
                {
                    msg.Rsp.Seq = request.Req.Seq;
                    stream.Write(packet, 0, msg.Pack(packet, cryptor));
                }
                if (isKey)
                    cryptor.CryptKey = new byte[16];
            }
        }
        catch (IOException)
        {
            // The client has gone.
        }
    }
}
