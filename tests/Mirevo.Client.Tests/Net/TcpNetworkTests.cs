using System.Reflection;
using Google.Protobuf;

namespace Mirevo.Client.Tests.Net;

[Collection(nameof(Game))]
public class TcpNetworkTests
{
    static readonly byte[] _sessionKey = [.. Enumerable.Range(0x20, 16).Select(value => (byte)value)];

    [Fact]
    public void ALobbyLinkTakesItsKeyBeforeItIsActive()
    {
        using var peer = new Peer(needsServerId: true);
        var results = new List<bool>();
        peer.Link.WaitConnectResult(results.Add);
        peer.Connect();
        Assert.Empty(results);

        var request = peer.Receive()!;
        Assert.Equal(CSMsgID.ReqApplyHallServer, request.Head.MsgId);
        peer.Send(Answer(request, CSMsgID.RspApplyHallServer,
            new CSRspApplyHallServer { Key = ByteString.CopyFrom(_sessionKey), ServerId = 77 }));
        peer.Until(() => peer.Link.State == NetworkState.Active);
        Assert.Equal([true], results);
        peer.Link.WaitConnectResult(results.Add);
        Assert.Equal([true, true], results);

        peer.Cryptor.CryptKey = _sessionKey;
        peer.Link.SendNow(new CSTcpMsg(CSMsgID.ReqLogin, new CSReqLogin { DeviceId = "d" }), null, 5, false);
        var login = peer.Receive()!;
        Assert.Equal((77u, "d"), (login.Head.ServerId, login.Req.Login.DeviceId));
    }

    [Fact]
    public void AServerThatDoesNotIntroduceItselfIsLeft()
    {
        using var peer = new Peer(needsServerId: true);
        var results = new List<bool>();
        peer.Link.WaitConnectResult(results.Add);
        peer.Connect();
        peer.After(4.9);
        Assert.Equal(NetworkState.ReqestingServerId, peer.Link.State);
        peer.After(.2);
        peer.After(0);
        Assert.Equal((NetworkState.Disconnected, 10060), (peer.Link.State, peer.Link.GetErrorCode));
        Assert.Equal([false], results);
    }

    [Fact]
    public void RequestsLeaveInTurnFourteenASecond()
    {
        using var peer = new Peer().Connect();
        for (ulong time = 1; time <= 3; time++)
            peer.Link.Send(new CSTcpMsg(CSMsgID.ReqHeart, new CSReqHeart { Time = time }), null, 0, false);
        Assert.Equal(1ul, peer.Receive()!.Req.Heart.Time);
        peer.After(.07);
        Assert.False(peer.HasData);
        peer.After(.002);
        Assert.Equal(2ul, peer.Receive()!.Req.Heart.Time);
        peer.After(.072);
        Assert.Equal(3ul, peer.Receive()!.Req.Heart.Time);
    }

    [Fact]
    public void ResponsesFindTheirRequestsByNumberOrElseByAge()
    {
        using var peer = new Peer().Connect();
        var got = new List<string>();
        void Ask(string name, bool answered = true) => peer.Link.SendNow(new CSTcpMsg(CSMsgID.ReqLeaveTeam),
            answered ? msg => got.Add($"{name}:{msg?.Rsp.ErrMsg}") : null, 5, false);
        Ask("first");
        Ask("second");
        Ask("silent", answered: false);
        var requests = Enumerable.Range(0, 3).Select(_ => peer.Receive()!).ToArray();
        Assert.Equal(0ul, requests[2].Req.Seq);

        peer.Send(new CSTcpMsg { Head = { MsgId = CSMsgID.RspLeaveTeam }, Rsp = { Seq = requests[1].Req.Seq, ErrMsg = "b" } });
        peer.Send(new CSTcpMsg { Head = { MsgId = CSMsgID.RspLeaveTeam }, Rsp = { ErrMsg = "a" } });
        peer.Until(() => got.Count == 2);
        Assert.Equal(["second:b", "first:a"], got);
        Assert.True(peer.Link.IsWaittingMsg(CSMsgID.RspLeaveTeam));
    }

    [Fact]
    public void AResponseThatNeverComesEndsItsRequestOnce()
    {
        using var peer = new Peer().Connect();
        var got = new List<CSTcpMsg?>();
        peer.Link.SendNow(new CSTcpMsg(CSMsgID.ReqLeaveTeam), got.Add, 5, false);
        peer.After(4.9);
        Assert.Empty(got);
        peer.After(.2);
        Assert.Equal([null], got);
        Assert.Equal(1000, peer.Link.DelayMs);

        // The late answer reaches nobody, and another number than any that was given out neither.
        peer.Send(new CSTcpMsg { Head = { MsgId = CSMsgID.RspLeaveTeam }, Rsp = { Seq = peer.Receive()!.Req.Seq } });
        peer.Send(new CSTcpMsg { Head = { MsgId = CSMsgID.RspLeaveTeam }, Rsp = { Seq = 999 } });
        peer.Until(() => !peer.HasData);
        peer.After(10);
        Assert.Single(got);
    }

    [Fact]
    public void WhatWaitsForALinkIsSentLaterOrWithdrawn()
    {
        using var peer = new Peer();
        var got = new List<string>();
        peer.Link.Send(new CSTcpMsg(CSMsgID.ReqLeaveTeam), msg => got.Add($"patient:{msg != null}"), 0, false);
        peer.Connect();
        Assert.Equal(CSMsgID.ReqLeaveTeam, peer.Receive()!.Head.MsgId);

        peer.Link.Send(new CSTcpMsg(CSMsgID.ReqTeamOp), msg => got.Add($"queued:{msg != null}"), 0, false);
        peer.Vanish();
        peer.Until(() => peer.Link.State == NetworkState.Disconnected);
        Assert.Equal(["patient:False", "queued:False"], got);
        peer.Connect().After(1);
        Assert.False(peer.HasData);
    }

    /// <summary>While somebody drags the window, nothing is read.</summary>
    [Fact]
    public void WhatArrivesDuringALongFrameIsASignOfLife()
    {
        using var peer = new Peer();
        peer.Link.HeartbeatInterval = 1;
        peer.Connect().After(1.1);
        peer.Send(new CSTcpMsg(CSMsgID.RspHeart, new CSRspHeart { Time = peer.Receive()!.Req.Heart.Time }));
        Thread.Sleep(50); // until it has come through the socket
        peer.After(6);
        Assert.Equal(NetworkState.Active, peer.Link.State);
    }

    [Fact]
    public void SilenceAfterAHeartbeatEndsTheLinkAndTheNextOneBeatsAgain()
    {
        using var peer = new Peer();
        peer.Link.HeartbeatInterval = 20;
        peer.Connect().After(15.9);
        Assert.False(peer.HasData);
        peer.After(.2);
        var beat = peer.Receive()!;
        peer.Send(new CSTcpMsg(CSMsgID.RspHeart, new CSRspHeart { Time = beat.Req.Heart.Time }));
        peer.Until(() => !peer.Link.IsWaittingMsg(CSMsgID.RspHeart));
        peer.After(16.1);
        peer.Receive();

        // Any message is a sign of life.
        peer.Send(new CSTcpMsg(CSMsgID.NtfProbeNetDelay, new CSNtfProbeNetDelay { Number = 8 }));
        peer.After(.1);
        peer.Until(() => peer.HasData);
        Assert.Equal(8, peer.Receive()!.Req.ProbeNetDelay.Number);
        peer.After(6);
        Assert.Equal(NetworkState.Active, peer.Link.State);
        peer.Link.Disconnect(0);

        for (var round = 0; round < 2; round++)
        {
            peer.Connect().After(16.1);
            Assert.Equal(CSMsgID.ReqHeart, peer.Receive()!.Head.MsgId);
            peer.After(5.1);
            Assert.Equal((NetworkState.Disconnected, 100002), (peer.Link.State, peer.Link.GetErrorCode));
        }
    }

    [Fact]
    public void ABurstIsSpreadOverFrames()
    {
        using var peer = new Peer().Connect();
        var handler = new Counter();
        peer.Link.RegisterMsgCallback(handler);
        var most = TcpNetwork.MaxRecvMsgCntPerFrame;
        TcpNetwork.MaxRecvMsgCntPerFrame = 10;
        try
        {
            var burst = Enumerable.Range(0, 25)
                .SelectMany(_ => peer.Pack(new CSTcpMsg(CSMsgID.NtfFirstPay, new CSNtfFirstPay()))).ToArray();
            peer.SendBytes(burst);
            peer.Until(() => handler.Calls == 10);
            peer.After(0);
            Assert.Equal(20, handler.Calls);
            peer.After(0);
            Assert.Equal(25, handler.Calls);
        }
        finally
        {
            TcpNetwork.MaxRecvMsgCntPerFrame = most;
        }
    }

    [Fact]
    public void HandlersTakeWhatTheirMessagesCarry()
    {
        var wrong = ClientCode.Floors.SelectMany(static floor => floor.GetTypes())
            .SelectMany(type => type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic
                | BindingFlags.DeclaredOnly))
            .SelectMany(method => method.GetCustomAttributes<CsTcpMsgCallback>()
                .Select(mark => (Method: method, Taken: method.GetParameters().Single().ParameterType, mark.MsgId)))
            .Where(handler => handler.Taken != typeof(CSTcpMsg) && handler.Taken != MsgField.Of(handler.MsgId)?.Property.PropertyType)
            .Select(handler => $"{handler.Method.DeclaringType!.Name}.{handler.Method.Name} takes no {handler.MsgId}");
        Assert.Empty(wrong);
    }

    [Fact]
    public void HandlersAreCalledAsOftenAsTheyRegistered()
    {
        using var peer = new Peer().Connect();
        var handler = new Counter();
        peer.Link.RegisterMsgCallback(handler);
        peer.Link.RegisterMsgCallback(handler);
        peer.Link.UnregisterMsgCallback(handler);
        peer.Send(new CSTcpMsg(CSMsgID.NtfFirstPay, new CSNtfFirstPay()));
        peer.Until(() => handler.Calls > 0);
        Assert.Equal(1, handler.Calls);
        peer.Link.UnregisterMsgCallback(handler);
        peer.Link.UnregisterMsgCallback(new object());
        peer.Send(new CSTcpMsg(CSMsgID.NtfFirstPay, new CSNtfFirstPay()));
        peer.Until(() => !peer.HasData);
        Assert.Equal(1, handler.Calls);
    }

    static CSTcpMsg Answer(CSTcpMsg request, CSMsgID id, IMessage message) => new(id, message) { Rsp = { Seq = request.Req.Seq } };

    sealed class Counter
    {
        public int Calls;

        [CsTcpMsgCallback(CSMsgID.NtfFirstPay)]
        void OnFirstPay(CSTcpMsg msg) => Calls++;
    }
}
