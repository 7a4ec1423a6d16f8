using System.IO.Compression;
using Google.Protobuf;
using Mirevo.LocalServer.Links;
using Mirevo.Protocol;
using Msg;

namespace Mirevo.LocalServer.Tests;

public class LinkTests
{
    /// <summary>A request without an answer blocks its sender for seconds, so even unknown ones get theirs.</summary>
    [Fact]
    public void EveryRequestIsAnsweredOnce()
    {
        using var server = new ServerFixture();
        using var client = server.Connect("anna", out _);
        var requests = Enum.GetValues<CSMsgID>()
            .Where(id => (int)id is > 0 and < 1000 && id is not (CSMsgID.ReqLogin or CSMsgID.ReqApplyHallServer))
            // These open a link of another kind.
            .Where(id => id is not (CSMsgID.ReqPvpLogin or CSMsgID.ReqObserveLogin or CSMsgID.ReqChatLogin or CSMsgID.ReqPingTest));
        foreach (var id in requests)
        {
            var request = new CSTcpMsg { Head = { MsgId = id } };
            if (MsgField.Of(id) is { } field)
                field.Set(request, (IMessage)Activator.CreateInstance(field.Message)!);
            if (id == CSMsgID.ReqReportHeadiconurl)
                client.Send(id, request.Req);
            else
                client.Ask(id, request.Req);
        }
    }

    [Fact]
    public void OddRequestsAreRefusedQuietly()
    {
        using var server = new ServerFixture();
        using var client = server.Connect("anna", out _);
        server.Log.Clear();
        foreach (var text in new[] { "", "not json", "[1]", """{"chess_list":["a"]}""", "{}" })
            Assert.Equal(RESULT.Fail, client.Ask(CSMsgID.ReqRecommendEquip, new() { RecommendEquip = new() { ReqData = text } }).ErrCode);
        Assert.Equal(RESULT.Fail, client.Ask(CSMsgID.ReqPingTest, new() { PingTest = new() }).ErrCode);
        Assert.Empty(server.Log);
    }

    /// <summary>A few bytes can ask for thousands.</summary>
    [Theory]
    [InlineData(300, RESULT.Success, 1)]
    [InlineData(1000, RESULT.Fail, null)]
    public void NobodyAsksForTooMuchAtOnce(int ids, RESULT result, int? players)
    {
        using var server = new ServerFixture();
        using var client = server.Connect("anna", out _);
        var request = new CSReqPlayersBaseInfo { Ids = { Enumerable.Repeat("10001", ids) } };
        var answer = client.Ask(CSMsgID.ReqPlayersBaseInfo, new() { PlayersBaseInfo = request });
        Assert.Equal((result, players), (answer.ErrCode, answer.PlayersBaseInfo?.Info.Count));
    }

    [Fact]
    public void PacketsMayArriveInAnyPieces()
    {
        using var server = new ServerFixture();
        using var client = server.Connect();
        var cryptor = new CsMsgCryptor(DefaultKey.Value);
        var packet = new byte[200];
        var length = 0;
        for (ulong time = 1; time <= 3; time++)
            length += new CSTcpMsg(CSMsgID.ReqHeart, new CSReqHeart { Time = time }).Pack(packet, cryptor, length);
        foreach (var one in packet.AsSpan(0, length))
            client.Stream.Write([one]);
        for (ulong time = 1; time <= 3; time++)
            Assert.Equal(time, ((CSRspBody)client.Receive().Body).Heart.Time);
    }

    /// <summary>The battle link beats from its first moment on, also while its new key is on the way.</summary>
    [Fact]
    public void AHeartbeatUnderTheOldKeyIsStillHeard()
    {
        using var server = new ServerFixture();
        using var client = server.Connect();
        var key = client.Ask(CSMsgID.ReqApplyHallServer, new() { ApplyHallServer = new() }).ApplyHallServer.Key;
        client.Send(CSMsgID.ReqHeart, new CSReqBody { Heart = new() { Time = 1 } });
        client.ChangeKey(key);
        Assert.Equal(1ul, ((CSRspBody)client.Receive().Body).Heart.Time);
        client.Send(CSMsgID.ReqHeart, new CSReqBody { Heart = new() { Time = 2 } });
        Assert.Equal(2ul, ((CSRspBody)client.Receive().Body).Heart.Time);
    }

    public static TheoryData<string, byte[]> Hostile => new()
    {
        { "no head", [0] },
        { "a head that is too long", [33] },
        { "a head that can't be read", [3, 0x0A, 0xFF, 0xFF] },
        { "a response", Packet(1001, 16) },
        { "an id beyond all", Packet(5000, 16) },
        { "half a block", Packet(1, 24) },
        { "a body that is too long", Packet(1, 1 << 20) },
        { "three bodies of another key", [.. Packet(1, 16), .. Packet(1, 16), .. Packet(1, 16)] },
    };

    [Theory]
    [MemberData(nameof(Hostile), DisableDiscoveryEnumeration = true)]
    public void WhoBreaksTheProtocolIsCutOffAlone(string what, byte[] bytes)
    {
        using var server = new ServerFixture();
        using var other = server.Connect("anna", out _);
        using var client = server.Connect();
        client.Stream.Write(bytes);
        Assert.True(client.IsClosed(), what);
        Assert.Equal(RESULT.Success, other.Ask(CSMsgID.ReqHeart, new() { Heart = new() }).ErrCode);
    }

    [Fact]
    public void TenThousandRandomPacketsDoNoHarm()
    {
        using var server = new ServerFixture();
        using var other = server.Connect("anna", out _);
        var random = new Random(20310506);
        var client = server.Connect();
        for (var sent = 0; sent < 10_000; sent++)
        {
            var body = new byte[random.Next(20) == 0 ? random.Next(300) : 16 * random.Next(8)];
            random.NextBytes(body);
            var head = new CSHead { MsgId = (CSMsgID)random.Next(1, 1010), BodyLen = (uint)body.Length,
                Compress = random.Next(3) == 0 }.ToByteArray();
            try
            {
                client.Stream.Write([(byte)head.Length, .. head, .. body]);
            }
            catch (IOException)
            {
                client.Dispose();
                client = server.Connect();
            }
        }
        client.Dispose();
        Assert.Equal(RESULT.Success, other.Ask(CSMsgID.ReqHeart, new() { Heart = new() }).ErrCode);
        Assert.True(SpinWait.SpinUntil(() => server.OpenLinks == 1, 60_000));
    }

    public static TheoryData<string, byte[]> Unreadable => new()
    {
        { "another key", Packet(1, 16) },
        { "no text", Packet(new CSHead { MsgId = CSMsgID.ReqUsernameSet }, [0x72, 3, 0x0A, 1, 0xFF]) },
        { "garbage that says it is compressed", Packet(new CSHead { MsgId = CSMsgID.ReqHeart, Compress = true }, [1, 2, 3, 4, 5]) },
        { "a few bytes that grow to megabytes", Packet(new CSHead { MsgId = CSMsgID.ReqHeart, Compress = true }, Bomb()) },
    };

    [Theory]
    [MemberData(nameof(Unreadable), DisableDiscoveryEnumeration = true)]
    public void AnUnreadableBodyIsRefusedOnce(string what, byte[] packet)
    {
        using var server = new ServerFixture();
        using var client = server.Connect();
        client.Stream.Write(packet);
        Assert.True(client.Receive().Body is CSRspBody { ErrCode: RESULT.Fail }, what);
        Assert.Equal(RESULT.Success, client.Ask(CSMsgID.ReqHeart, new() { Heart = new() }).ErrCode);
    }

    [Fact]
    public void AFloodEndsTheConnection()
    {
        using var server = new ServerFixture(requestRate: 60);
        using var client = server.Connect();
        for (var i = 0; i < 200; i++)
            client.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        try
        {
            for (var i = 0; i < 10; i++)
                client.Send(CSMsgID.ReqHeart, new CSReqBody { Heart = new() });
        }
        catch (IOException) { } // it is closed already
        Assert.True(client.IsClosed());
    }

    [Fact]
    public void SilentConnectionsEnd()
    {
        using var server = new ServerFixture();
        using var lobby = server.Connect("anna", out _);
        using var stranger = server.Connect();
        stranger.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        stranger.Stream.Write([5, 0x08]); // a packet that never gets further
        server.Clock.Advance(12);
        Assert.True(stranger.IsClosed());

        server.Clock.Advance(20);
        while (lobby.Next().Id != CSMsgID.NtfProbeNetDelay)
        {
        }
        lobby.Ask(CSMsgID.ReqProbeNetDelay, new() { ProbeNetDelay = new() });
        server.Clock.Advance(50);
        Assert.Equal(RESULT.Success, lobby.Ask(CSMsgID.ReqHeart, new() { Heart = new() }).ErrCode);
        server.Clock.Advance(70);
        Assert.True(lobby.IsClosed());
    }

    [Fact]
    public void NobodyIsCutOffBecauseTheMachineSlept()
    {
        using var server = new ServerFixture();
        using var lobby = server.Connect("anna", out _);
        server.Clock.Sleep(3600);
        server.Clock.Advance(2);
        Assert.Equal(1, server.OpenLinks); // it has looked at them
        Assert.Equal(RESULT.Success, lobby.Ask(CSMsgID.ReqHeart, new() { Heart = new() }).ErrCode);
    }

    [Fact]
    public void StrangersTakeNobodysPlace()
    {
        using var server = new ServerFixture();
        var strangers = Enumerable.Range(0, 7).Select(_ => Greet(server.Connect())).ToList();
        Assert.True(strangers[0].IsClosed());
        var players = Enumerable.Range(0, 16).Select(number => server.Connect($"anna{number}", out _)).ToList();
        Assert.True(strangers[6].IsClosed());
        Assert.True(server.Connect().IsClosed());
        players.ForEach(player => Greet(player).Dispose());

        static BareClient Greet(BareClient client)
        {
            client.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            return client;
        }
    }

    [Fact]
    public void WhoKeepsTheServerBusyLetsOthersThrough()
    {
        var clock = new FakeClock();
        using var thread = new ServerThread("test", static _ => { });
        var (busy, other) = (new Turns(thread, clock) { HasOthers = true }, new Turns(thread, clock));
        var answers = "";
        thread.Post(() =>
        {
            for (var request = 0; request < 4; request++)
                busy.Add(() =>
                {
                    answers += "b";
                    clock.Advance(.15);
                });
            other.Add(() => answers += "o");
        });
        Assert.Equal("bob", Answers());
        clock.Advance(.9);
        Assert.Equal("bob", Answers());
        clock.Advance(.2);
        Assert.Equal("bobbb", Answers());

        string Answers()
        {
            for (var turn = 0; turn < 5; turn++)
                thread.Ask(static () => 0);
            return answers;
        }
    }

    /// <summary>A well-formed head with a body of zeros.</summary>
    static byte[] Packet(int id, int bodyLength)
    {
        var head = new CSHead { MsgId = (CSMsgID)id, BodyLen = (uint)bodyLength }.ToByteArray();
        return [(byte)head.Length, .. head, .. new byte[Math.Min(bodyLength, 100)]];
    }

    /// <summary>A body that the default key opens.</summary>
    static byte[] Packet(CSHead head, byte[] plain)
    {
        var body = new byte[CsMsgCryptor.EncryptedLength(plain.Length)];
        head.BodyLen = (uint)new CsMsgCryptor(DefaultKey.Value).Encrypt(plain, 0, plain.Length, body, 0);
        return [(byte)head.CalculateSize(), .. head.ToByteArray(), .. body];
    }

    /// <summary>The beginning of very many zeros, as much of it as a packet may hold.</summary>
    static byte[] Bomb()
    {
        var packed = new MemoryStream();
        using (var zlib = new ZLibStream(packed, CompressionLevel.Optimal))
            zlib.Write(new byte[100 << 20]);
        return packed.ToArray()[..8000];
    }
}
