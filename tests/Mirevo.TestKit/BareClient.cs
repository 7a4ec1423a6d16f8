/*
 * Connects to a server on the same machine and lets tests send requests and read what comes back.
 * Send and Receive handle one packet each. Ask builds on them: it recognises its answer by Seq and
 * queues the notifications that arrive first, and Next empties that queue before it reads the
 * connection again. TryLogin fetches the session key and changes to it before logging in. Reading
 * happens only within these calls, not in the background.
 */
using System.IO.Compression;
using System.Net.Sockets;
using System.Security.Cryptography;
using Google.Protobuf;

namespace Mirevo.TestKit;

/// <summary>
/// Speaks with the server by the recipe for packets alone, sharing nothing with client or server but the messages: one byte
/// with the length of the head, the head, the body.
/// </summary>
public sealed class BareClient : IDisposable
{
    /// <summary>
    /// After 60 seconds without data a read ends in an IOException, so a test fails rather than
    /// hangs.
    /// </summary>
    readonly TcpClient _tcp = new() { ReceiveTimeout = 60_000 };
    readonly Aes _aes = Aes.Create();
    ulong _lastSeq;

    public BareClient(int port)
    {
        _tcp.Connect("127.0.0.1", port);
        _aes.Key = "Qm3vGu6kNg5bQb7u"u8.ToArray();
    }

    public NetworkStream Stream => _tcp.GetStream();

    public void ChangeKey(ByteString key) => _aes.Key = key.ToByteArray();

    /// <summary>Sends a request and returns its answer; notifications that come before it are kept for <see cref="Next"/>.</summary>
    public CSRspBody Ask(CSMsgID id, CSReqBody? request = null)
    {
        request ??= new();
        // The number is written into the caller's own message and rises with each call.
        request.Seq = ++_lastSeq;
        Send(id, request);
        while (true)
        {
            var (head, body) = Receive();
            if (body is CSRspBody response && response.Seq == request.Seq)
                return response;
            // Whatever isn't the awaited answer must be a notification; an answer with another Seq
            // fails in this cast.
            _early.Enqueue((head.MsgId, (CSNtfBody)body));
        }
    }

    readonly Queue<(CSMsgID Id, CSNtfBody Body)> _early = [];

    public (CSMsgID Id, CSNtfBody Body) Next()
    {
        if (_early.TryDequeue(out var kept))
            return kept;
        var (head, body) = Receive();
        return (head.MsgId, (CSNtfBody)body);
    }

    /// <summary>Notifications that came before answers.</summary>
    public List<(CSMsgID Id, CSNtfBody Body)> TakeEarly()
    {
        var taken = _early.ToList();
        _early.Clear();
        return taken;
    }

    public void Send(CSMsgID id, IMessage body)
    {
        var plain = body.ToByteArray();
        // The key is also the initialization vector, so ChangeKey changes both. The head gives the
        // length after padding, which is 16 even for an empty body.
        var encrypted = _aes.EncryptCbc(plain, _aes.Key, PaddingMode.PKCS7);
        var head = new CSHead { MsgId = id, BodyLen = (uint)encrypted.Length }.ToByteArray();
        Stream.Write([(byte)head.Length, .. head, .. encrypted]);
    }

    public (CSHead Head, IMessage Body) Receive()
    {
        // The inner Read gets the length of the head, the outer one the head itself.
        var head = CSHead.Parser.ParseFrom(Read(Read(1)[0]));
        var bytes = _aes.DecryptCbc(Read((int)head.BodyLen), _aes.Key, PaddingMode.PKCS7);
        if (head.Compress)
        {
            var inflated = new MemoryStream();
            new ZLibStream(new MemoryStream(bytes), CompressionMode.Decompress).CopyTo(inflated);
            bytes = inflated.ToArray();
        }
        // The id decides the type: 1001, a heartbeat's answer, is below 2000 and read as a
        // response; from 2000 on it is a notification.
        return (head, (int)head.MsgId < 2000 ? CSRspBody.Parser.ParseFrom(bytes) : CSNtfBody.Parser.ParseFrom(bytes));
    }

    public CSRspLogin Login(string account, string token) => TryLogin(account, token).Login;

    public CSRspBody TryLogin(string account, string token)
    {
        // The answer with the new key still comes under the old one, so the key changes only once
        // it has been read. The login is the first packet under the new key.
        ChangeKey(Ask(CSMsgID.ReqApplyHallServer, new() { ApplyHallServer = new() }).ApplyHallServer.Key);
        var login = new CSReqLogin { AuthSDKCode = { ["openid"] = account, ["local_token"] = token } };
        return Ask(CSMsgID.ReqLogin, new() { Login = login });
    }

    /// <summary>True once the server has closed the connection, whatever it said before.</summary>
    public bool IsClosed()
    {
        try
        {
            // What still arrives is read and dropped, so nothing is left to receive afterwards. A
            // reset counts as closed too, while a timeout gives false.
            while (Stream.Read(new byte[4096]) > 0)
            {
            }
            return true;
        }
        catch (IOException error)
        {
            return error.InnerException is SocketException { SocketErrorCode: SocketError.ConnectionReset };
        }
    }

    public void Dispose()
    {
        _tcp.Dispose();
        _aes.Dispose();
    }

    byte[] Read(int count)
    {
        // TCP may deliver a packet in pieces; ReadExactly waits for all of them and throws if the
        // connection ends first.
        var bytes = new byte[count];
        Stream.ReadExactly(bytes);
        return bytes;
    }
}
