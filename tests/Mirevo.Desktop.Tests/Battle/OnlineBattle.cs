using Mirevo.BattleCore;
using Mirevo.Client.NativeBinding;

namespace Mirevo.Desktop.Tests.Battle;

/// <summary>A match on a server, with one person among seven computer players. Bytes go between both as over a connection.</summary>
sealed class OnlineBattle : IDisposable
{
    const int Seat = 2;

    static readonly TimeSpan frame = TimeSpan.FromMilliseconds(40);

    readonly ManualClock clock = new();
    readonly Queue<byte[]> toClient = new();

    public OnlineBattle(int seed = 1)
    {
        MatchEnvironment.Clock = clock;
        Host = new(BattleContent.Tables, new MatchSetup
        {
            Rules = ModeRules.Parse(BattleContent.Mode("Normal001")),
            Seed = seed,
            Seats = [.. Enumerable.Range(0, 8).Select(index => new Seat { Uid = index == Seat ? "someone" : "" })],
        });
        Host.Send = (seat, message) =>
        {
            Assert.Equal(Seat, seat);
            toClient.Enqueue(message);
        };
        Client = NewClient();
    }

    public MatchHost Host { get; }

    public TestClient Client { get; private set; }

    /// <summary>The latest message that the client has taken in.</summary>
    public byte[] Latest { get; private set; } = [];

    public void Run(int frames)
    {
        for (; frames > 0; frames--)
        {
            clock.Advance(frame);
            Host.Update(frame);
            while (toClient.TryDequeue(out var message)) Deliver(message);
            Client.Update();
        }
    }

    public void Deliver(byte[] message)
    {
        using var buffer = new client_data_buf(message.Length);
        foreach (var value in message) buffer.Add(value);
        Client.Receive(buffer);
        Latest = message;
    }

    /// <summary>The client's program ends and is started again.</summary>
    public void Restart()
    {
        Host.SetOnline(Seat, false);
        Client.Dispose();
        Client = NewClient();
        Host.SetOnline(Seat, true);
    }

    public void Dispose()
    {
        Client.Dispose();
        Host.Dispose();
    }

    TestClient NewClient() => new(message => Assert.True(Host.Receive(Seat, [.. message])), ownIndex: Seat);
}
