using System.Net;
using System.Net.Sockets;

namespace Mirevo.Client.Tests.Net;

/// <summary>The other end of a link, played by the test, and the link with a clock that stands until it is moved.</summary>
sealed class Peer : IDisposable
{
    /// <summary>Milliseconds in real time: a busy machine lets threads wait for seconds.</summary>
    const int Patience = 30_000;

    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    readonly Func<double> _oldClock = Time.Clock;
    readonly byte[] _packet = new byte[CSTcpMsg.UnpackBufferLength];
    Socket? _socket;
    double _now = 1000;

    public Peer(bool needsServerId = false)
    {
        Time.Clock = () => _now;
        HostApi.Host = new TestHost(); // the link asks what device this is
        _listener.Start();
        Link = new TcpNetwork(needsServerId);
        Link.InitServerAddr(new UrlPort("127.0.0.1", ((IPEndPoint)_listener.LocalEndpoint).Port));
    }

    public TcpNetwork Link { get; }

    public CsMsgCryptor Cryptor { get; } = new(DefaultKey.Value);

    public Peer Connect()
    {
        if (Link.State != NetworkState.Connecting)
            Link.Connect();
        _socket?.Dispose();
        _socket = _listener.AcceptSocket();
        _socket.NoDelay = true;
        _socket.ReceiveTimeout = Patience;
        Cryptor.CryptKey = DefaultKey.Value;
        Until(() => Link.State is NetworkState.Active or NetworkState.ReqestingServerId);
        return this;
    }

    /// <summary>Frames without time, until something has happened.</summary>
    public void Until(Func<bool> happened)
    {
        var limit = Environment.TickCount64 + Patience;
        while (!happened())
        {
            Assert.True(Environment.TickCount64 < limit, "It didn't happen.");
            Link.Update();
            Thread.Yield();
        }
    }

    /// <summary>One frame after so much time.</summary>
    public void After(double seconds)
    {
        _now += seconds;
        Link.Update();
    }

    public void Send(CSTcpMsg msg) => SendBytes(Pack(msg));

    public void SendBytes(ReadOnlySpan<byte> bytes) => _socket!.Send(bytes);

    public byte[] Pack(CSTcpMsg msg) => _packet[..msg.Pack(_packet, Cryptor)];

    /// <summary>The next message of the link; null when it has closed.</summary>
    public CSTcpMsg? Receive()
    {
        if (_socket!.Available == 0)
            Link.Update(); // what was written leaves with the frame
        if (Read(1) is not [var headLength])
            return null;
        var msg = new CSTcpMsg();
        msg.UnpackHead(Read(headLength), 0, headLength);
        msg.UnpackBody(Read((int)msg.Head.BodyLen), 0, (int)msg.Head.BodyLen, Cryptor);
        return msg;
    }

    public bool HasData => _socket!.Available > 0;

    public void Vanish() => _socket!.Dispose();

    public void Dispose()
    {
        Link.Disconnect(0);
        _socket?.Dispose();
        _listener.Dispose();
        Time.Clock = _oldClock;
        PlatformBridge.DestroyInstance();
        HostApi.Host = null;
    }

    byte[] Read(int count)
    {
        var bytes = new byte[count];
        for (var read = 0; read < count;)
        {
            var got = _socket!.Receive(bytes, read, count - read, SocketFlags.None);
            if (got == 0)
                return [];
            read += got;
        }
        return bytes;
    }
}
