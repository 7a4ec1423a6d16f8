/*
 * Measures the client's network code in three steps: finding a message's field by its id, sending
 * through a real link to the local server, and heartbeats that must not allocate. The first needs
 * no socket. The other two open a link with Connect and drive it by calling Update, as nothing
 * else does so here. EchoServer is the yardstick for the throughput and the other end for the
 * heartbeats.
 */
using Google.Protobuf;
using Mirevo.Client.Net;
using Mirevo.LocalServer;
using Mirevo.Protocol;
using Msg;

namespace Mirevo.Benchmarks.Net;

sealed class NetBenchmarks : IBenchmarkGroup
{
    /// <summary>Messages that are under way at the same time.</summary>
    const int Batch = 500;

    /// <summary>
    /// The bare socket neither packs nor reads its messages, but answers each one alone; the server answers all that came together.
    /// </summary>
    const double MostThroughBothEnds = 1.8;

    public string Name => "net";

    public void Run(Report report)
    {
        FindField(report);
        Throughput(report);
        Heartbeat(report);
    }

    /// <summary>A reply with the records of 20 players, as the lobby asks for them.</summary>
    static void FindField(Report report)
    {
        var players = new CSRspPlayersBaseInfo();
        for (var i = 0; i < 20; i++)
            players.Info.Add(new CSDTPlayerBaseInfo { Id = $"1000{i}", UsrName = $"Player {i}", HeadPic = 4001, Level = 12, Country = "CN",
                MMR = 1450, LastLoginTime = 1_900_000_000 + i, Scene = 3001, ChatBubble = 22001, Exp = 900, HeadPicFrame = 20001,
                ChannelUsrId = "0123456789abcdef0123456789abcdef" });
        // Has to hold the whole message: both ways cut a span of its size from it, which throws if
        // it is longer.
        var bytes = new byte[4096];
        report.Note("Size of the message", players.CalculateSize(), "bytes");
        report.Limit("Packing and unpacking it by its id, to the bare calls", Measure.Ratio(ById, Bare), "times", 1.2);

        // Does the same as Bare, but reaches the reply through its id, once for writing and once
        // for reading.
        void ById()
        {
            var msg = new CSTcpMsg { Head = { MsgId = CSMsgID.RspPlayersBaseInfo } };
            MsgField.Require(CSMsgID.RspPlayersBaseInfo).Set(msg, players);
            var size = msg.MessageBody!.CalculateSize();
            msg.MessageBody.WriteTo(bytes.AsSpan(0, size));
            // The id has to be set before the body is asked for: it is all that tells the new
            // message which kind of body to read into.
            var read = new CSTcpMsg { Head = { MsgId = CSMsgID.RspPlayersBaseInfo } };
            read.MessageBody!.MergeFrom(bytes.AsSpan(0, size));
            GC.KeepAlive(MsgField.Require(CSMsgID.RspPlayersBaseInfo).Get(read));
        }

        void Bare()
        {
            var body = new CSRspBody { PlayersBaseInfo = players };
            var size = body.CalculateSize();
            body.WriteTo(bytes.AsSpan(0, size));
            var read = new CSRspBody();
            read.MergeFrom(bytes.AsSpan(0, size));
            // Reads the field as the other way does and gives the result a use.
            GC.KeepAlive(read.PlayersBaseInfo);
        }
    }

    static void Throughput(Report report)
    {
        // Nobody logs in, so the server keeps nothing.
        using var server = new LocalServerHost(new() { DataFolder = Path.GetTempPath(), RequestRate = int.MaxValue / 10 });
        var link = Connect(server.Port);
        // The server ends links that never say what they are for.
        link.SendNow(new CSTcpMsg(CSMsgID.ReqPingTest, new CSReqPingTest()), null, 0, false);
        // Lets one Update take in a whole batch of answers, so that the limit for a frame does not
        // stretch the exchange over more rounds.
        TcpNetwork.MaxRecvMsgCntPerFrame = Batch;
        var message = new CSTcpMsg(CSMsgID.ReqHeart, new CSReqHeart { Time = 1000 });
        using var echo = new EchoServer();

        // Several threads work on both sides, so processor time is compared. A round has 20 calls
        // of 500 messages, 10,000 in all, and the result is for one call: 5 ms would be 10 µs a
        // message.
        var seconds = Measure.ProcessorSeconds([Exchange, () => echo.Exchange(Batch)], times: 20);
        report.Note("Processor time for a message through both ends", seconds[0] / Batch * 1e6, "µs");
        report.Note("The same bytes through a bare socket and back", seconds[1] / Batch * 1e6, "µs");
        report.Limit("both ends, times the bare socket", seconds[0] / seconds[1], "", MostThroughBothEnds);
        // Has to come before Disconnect. A link that ended on the way would have no answers to
        // wait for, and the figures would look splendid.
        if (link.State != NetworkState.Active)
            throw new InvalidOperationException("The server has ended the link: the rate is that of nothing.");
        link.Disconnect(0);

        void Exchange()
        {
            for (var i = 0; i < Batch; i++)
                link.SendNow(message, null, 0, false);
            // Only Update takes in answers, so it has to be called until none is awaited. The
            // sleep in between costs time but hardly any processor time, which is what counts
            // here.
            while (link.IsWaittingMsg(CSMsgID.RspHeart))
            {
                Thread.Sleep(1); // as between frames: asking again and again would be all that is measured
                link.Update();
            }
        }
    }

    static void Heartbeat(Report report)
    {
        using var echo = new EchoServer();
        var link = Connect(echo.Port);
        var now = 1000.0;
        var oldClock = Mirevo.Engine.Time.Clock;
        // The engine's clock shows a number that Beat moves on, so 300 heartbeats need no real
        // seconds. The old clock is put back afterwards for whatever runs next.
        Mirevo.Engine.Time.Clock = () => now;
        link.HeartbeatInterval = 1;
        report.Limit("Bytes allocated by 300 heartbeats", Measure.Allocated(Beat, 300), "bytes", 0);
        Mirevo.Engine.Time.Clock = oldClock;
        link.Disconnect(0);

        void Beat()
        {
            // A little more than the interval of 1, so that a heartbeat is due in each call.
            now += 1.1;
            // Update comes first because it is what sends the heartbeat: before that no answer is
            // awaited and the loop would end at once.
            do
                link.Update();
            while (link.IsWaittingMsg(CSMsgID.RspHeart));
        }
    }

    static TcpNetwork Connect(int port)
    {
        var link = new TcpNetwork(needSvrId: false);
        link.InitServerAddr(new UrlPort("127.0.0.1", port));
        link.Connect();
        // The link makes progress only through Update, so this returns when it is ready for
        // sending.
        while (link.State != NetworkState.Active)
            link.Update();
        return link;
    }
}
