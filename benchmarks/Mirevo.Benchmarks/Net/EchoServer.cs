/*
 * A bare TCP peer on the loopback address, the yardstick for the real network code. The
 * constructor packs one request and one answer and starts listening; a thread accepts connections
 * and gives each a thread of its own, which finds the packet borders and sends the ready answer.
 * Exchange drives it through the built-in client socket, but another client can connect to Port
 * instead.
 */
using System.Net;
using System.Net.Sockets;
using Google.Protobuf;
using Mirevo.Protocol;
using Msg;

namespace Mirevo.Benchmarks.Net;

/// <summary>Answers every packet with the answer to a heartbeat, without reading more than its length. Allocates nothing.</summary>
sealed class EchoServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free one, so Port can tell the real number only after Start.
    /// </summary>
    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    readonly byte[] _answer;
    readonly byte[] _request;
    /// <summary>
    /// Without NoDelay the system may hold back small packets to join them, and waiting would be
    /// measured.
    /// </summary>
    readonly Socket _client = new(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };

    public EchoServer()
    {
        var cryptor = new CsMsgCryptor(DefaultKey.Value);
        _request = Pack(new CSTcpMsg(CSMsgID.ReqHeart, new CSReqHeart { Time = 1000 }) { Head = { ServerId = uint.MaxValue } }, cryptor);
        _answer = Pack(new CSTcpMsg(CSMsgID.RspHeart, new CSRspHeart { Time = 1000 }), cryptor);
        _listener.Start();
        new Thread(Accept) { IsBackground = true }.Start();
    }

    public int Port => ((IPEndPoint)_listener.LocalEndpoint).Port;

    /// <summary>Sends so many packets one by one and reads as many answers.</summary>
    public void Exchange(int count)
    {
        // The first call connects, and later ones use the same connection.
        if (!_client.Connected)
            _client.Connect(IPAddress.Loopback, Port);
        // All requests go out before any answer is read, so count has to be small enough for the
        // socket buffers to hold what piles up meanwhile.
        for (var i = 0; i < count; i++)
            _client.Send(_request);
        Span<byte> buffer = stackalloc byte[4096];
        // TCP keeps no borders between answers, so bytes are counted, not packets. The slice never
        // asks for more than is still missing.
        for (var read = 0; read < count * _answer.Length;)
            read += _client.Receive(buffer[..Math.Min(buffer.Length, count * _answer.Length - read)]);
    }

    public void Dispose()
    {
        _client.Dispose();
        _listener.Dispose();
    }

    static byte[] Pack(CSTcpMsg msg, CsMsgCryptor cryptor)
    {
        // Pack returns the length that it has used, and the slice copies just that much. A message
        // has to fit the 100 bytes.
        var bytes = new byte[100];
        return bytes[..msg.Pack(bytes, cryptor)];
    }

    void Accept()
    {
        try
        {
            while (true)
            {
                var socket = _listener.AcceptSocket();
                new Thread(() => Answer(socket)) { IsBackground = true }.Start();
            }
        }
        catch (SocketException)
        {
            // The listener was closed.
        }
    }

    void Answer(Socket socket)
    {
        socket.NoDelay = true;
        // Holds what has come but is not answered yet. A packet must fit in it whole, since only
        // whole ones are taken out.
        var buffer = new byte[4096];
        var head = new CSHead();
        var received = 0;
        try
        {
            while (socket.Receive(buffer.AsSpan(received)) is > 0 and var count)
            {
                received += count;
                var read = 0;
                while (LengthOf(buffer.AsSpan(read, received - read), head) is > 0 and var length && length <= received - read)
                {
                    socket.Send(_answer);
                    read += length;
                }
                // The start of an unfinished packet moves to the front, and the next bytes go
                // behind it. With 70 bytes and packets of 30, two are answered and 10 bytes stay.
                buffer.AsSpan(read, received - read).CopyTo(buffer);
                received -= read;
            }
        }
        catch (SocketException)
        {
            // The client has gone.
        }
    }

    /// <summary>0 until its head has come. Packets grow while they are counted.</summary>
    static int LengthOf(ReadOnlySpan<byte> packet, CSHead head)
    {
        // The first byte is the length of the head. If it says 12, the head is complete from 13
        // bytes on.
        if (packet.IsEmpty || packet.Length <= packet[0])
            return 0;
        // The caller's head is filled again for each packet, which saves a new object.
        head.MergeFrom(packet.Slice(1, packet[0]));
        return 1 + packet[0] + (int)head.BodyLen;
    }
}
