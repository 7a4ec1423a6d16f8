using Google.Protobuf;

namespace Mirevo.Client.Tests.Net;

/// <summary>Whatever a server does, the link stays usable or ends with a reason, and can connect again.</summary>
[Collection(nameof(Game))]
public class TcpNetworkFaultTests
{
    readonly List<CSTcpMsg> _received = [];

    [CsTcpMsgCallback(CSMsgID.RspApplyChat)]
    void OnMessage(CSTcpMsg msg) => _received.Add(msg);

    [Fact]
    public void AHandlerThatFailsKeepsNothingFromTheOthers()
    {
        using var peer = new Peer();
        peer.Link.RegisterMsgCallback(new Careless());
        peer.Link.RegisterMsgCallback(this);
        Works(peer.Connect());
        Works(peer);
    }

    sealed class Careless
    {
        [CsTcpMsgCallback(CSMsgID.RspApplyChat)]
        void OnMessage(CSTcpMsg msg) => throw new InvalidOperationException("careless");
    }

    [Fact]
    public void PacketsMayBeCutAnywhere()
    {
        using var peer = Connect();
        var message = new CSTcpMsg(CSMsgID.RspApplyChat, new CSRspApplyChat { ChatTCPSvrAddr = new string('a', 300), SessionId = "s" });
        var packet = peer.Pack(message);
        for (var cut = 1; cut < packet.Length; cut++)
        {
            peer.SendBytes(packet.AsSpan(0, cut));
            peer.After(0);
            peer.SendBytes(packet.AsSpan(cut));
            peer.Until(() => _received.Count == cut);
            Assert.Equal(message.Rsp, _received[^1].Rsp);
        }
    }

    [Theory]
    [InlineData("03 0A FFFF")] // a head that ends in the middle of a field
    [InlineData("08 08BB08 10 80808002")] // the body is announced longer than any may be
    public void ABrokenHeadEndsTheLink(string hex)
    {
        using var peer = Connect();
        peer.SendBytes(Convert.FromHexString(hex.Replace(" ", "")));
        peer.Until(() => peer.Link.State == NetworkState.Disconnected);
        Assert.Equal((int)SocketErrorEx.UnpackMsgError, peer.Link.GetErrorCode);
        Assert.Null(peer.Receive());
        Works(peer.Connect());
    }

    public static TheoryData<string, bool, byte[]> BrokenBodies => new()
    {
        { "half a block", false, new byte[8] },
        { "another key", false, [.. Enumerable.Range(0, 32).Select(i => (byte)i)] },
        { "no message", false, Encrypted(0x0A, 0xFF) },
        { "garbage that says it is compressed", true, Encrypted(1, 2, 3, 4, 5) },
        { "a compressed body that ends early", true, Encrypted(0x78, 0x9C, 0x4B) },
    };

    /// <summary>The request behind it must not wait in vain, so the message arrives without its body.</summary>
    [Theory]
    [MemberData(nameof(BrokenBodies), DisableDiscoveryEnumeration = true)]
    public void ABrokenBodyCostsOneMessage(string what, bool compressed, byte[] body)
    {
        using var peer = Connect();
        var head = new CSHead { MsgId = CSMsgID.RspApplyChat, BodyLen = (uint)body.Length, Compress = compressed }.ToByteArray();
        peer.SendBytes([(byte)head.Length, .. head, .. body]);
        peer.Until(() => _received.Count == 1);
        Assert.True(_received[0].Rsp.ApplyChat == null, what);
        Works(peer);
    }

    [Fact]
    public void APeerThatSendsOneByteASecondIsLeft()
    {
        using var peer = Connect(heartbeat: 1);
        var packet = peer.Pack(new CSTcpMsg(CSMsgID.RspApplyChat, new CSRspApplyChat { SessionId = "slow" }));
        foreach (var one in packet)
        {
            if (peer.Link.State == NetworkState.Disconnected)
                break;
            peer.SendBytes([one]);
            peer.After(1);
        }
        Assert.Equal((NetworkState.Disconnected, (int)SocketErrorEx.HeartBeatTimeOut), (peer.Link.State, peer.Link.GetErrorCode));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AServerMayVanishBeforeAndAfterItsKey(bool withKey)
    {
        using var peer = new Peer(needsServerId: true).Connect();
        var ended = 0;
        var request = peer.Receive()!;
        if (withKey)
        {
            var key = new CSRspApplyHallServer { Key = ByteString.CopyFrom(new byte[16]), ServerId = 1 };
            peer.Send(new CSTcpMsg(CSMsgID.RspApplyHallServer, key) { Rsp = { Seq = request.Req.Seq } });
            peer.Until(() => peer.Link.State == NetworkState.Active);
        }
        peer.Link.Send(new CSTcpMsg(CSMsgID.ReqLeaveTeam), msg => ended += msg == null ? 1 : 100, 5, false);
        peer.Vanish();
        peer.Until(() => peer.Link.State == NetworkState.Disconnected);
        Assert.Equal(1, ended);
        peer.Connect();
        Assert.Equal(CSMsgID.ReqApplyHallServer, peer.Receive()!.Head.MsgId);
    }

    [Fact]
    public void TenThousandRandomPacketsDoNoHarm()
    {
        using var peer = Connect();
        var random = new Random(20310506);
        var most = TcpNetwork.MaxRecvMsgCntPerFrame;
        TcpNetwork.MaxRecvMsgCntPerFrame = 1000;
        try
        {
            for (var i = 0; i < 10_000; i++)
            {
                var body = new byte[random.Next(4) == 0 ? random.Next(300) : 16 * random.Next(8)];
                random.NextBytes(body);
                var head = new CSHead
                {
                    MsgId = (CSMsgID)random.Next(4000),
                    BodyLen = (uint)body.Length,
                    Compress = random.Next(3) == 0,
                }.ToByteArray();
                peer.SendBytes([(byte)head.Length, .. head, .. body]);
                if (i % 100 == 0)
                    peer.After(0);
            }
            Works(peer);
        }
        finally
        {
            TcpNetwork.MaxRecvMsgCntPerFrame = most;
        }
    }

    Peer Connect(float heartbeat = 0)
    {
        var peer = new Peer();
        peer.Link.HeartbeatInterval = heartbeat;
        peer.Link.RegisterMsgCallback(this);
        return peer.Connect();
    }

    void Works(Peer peer)
    {
        _received.Clear();
        peer.Send(new CSTcpMsg(CSMsgID.RspApplyChat, new CSRspApplyChat { SessionId = "alive" }));
        peer.Until(() => _received is [.., { Rsp.ApplyChat.SessionId: "alive" }]);
    }

    static byte[] Encrypted(params byte[] plain)
    {
        var bytes = new byte[CsMsgCryptor.EncryptedLength(plain.Length)];
        new CsMsgCryptor(DefaultKey.Value).Encrypt(plain, 0, plain.Length, bytes, 0);
        return bytes;
    }
}
