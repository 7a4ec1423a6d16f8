using Mirevo.BattleCore;

namespace Mirevo.Desktop.Tests.Battle;

/// <summary>A match on a server, with people among computer players. Bytes go between them as over connections.</summary>
sealed class OnlineBattle : IDisposable
{
    /// <summary>The seat of the person whom most tests are about.</summary>
    public const int Seat = 2;

    static readonly TimeSpan frame = TimeSpan.FromMilliseconds(40);

    readonly MatchTime time = new();
    readonly Queue<(int Seat, byte[] Message)> toClients = new();
    readonly SortedDictionary<int, TestClient> clients = [];

    /// <param name="people">Seats that no computer plays.</param>
    public OnlineBattle(int[]? people = null, int referees = 0, string mode = "Normal001", bool mayCheat = false)
    {
        people ??= [Seat];
        Host = new(BattleContent.Tables, new MatchSetup
        {
            Rules = ModeRules.Parse(BattleContent.Mode(mode)),
            Seed = 1,
            Seats = [.. Enumerable.Range(0, 8)
                .Select(index => new Seat { Uid = people.Contains(index) ? $"person {index}" : "", Team = index / 2 })],
            Referees = referees,
            CustomRoom = true,
            CheatsOn = mayCheat,
        });
        Host.Send = (seat, message) => toClients.Enqueue((seat, message));
        foreach (var seat in people)
            Enter(seat);
    }

    public MatchHost Host { get; }

    public TestClient Client => clients[Seat];

    /// <summary>The latest message that a client has taken in.</summary>
    public byte[] Latest { get; private set; } = [];

    /// <summary>A client's program starts; an older one of the seat has ended.</summary>
    public TestClient Enter(int seat)
    {
        if (clients.Remove(seat, out var old))
        {
            Host.SetOnline(seat, false);
            old.Dispose();
        }
        var client = new TestClient(message => Assert.True(Host.Receive(seat, [.. message])), ownIndex: seat);
        clients.Add(seat, client);
        Host.SetOnline(seat, true);
        return client;
    }

    public void Run(int frames)
    {
        for (; frames > 0; frames--)
            Step(frame);
    }

    public void Step(TimeSpan elapsed)
    {
        Host.Update(elapsed);
        while (toClients.TryDequeue(out var next))
            Deliver(next.Message, next.Seat);
        Wait(elapsed);
    }

    /// <summary>Only the clients' time passes.</summary>
    public void Wait(TimeSpan elapsed)
    {
        time.Advance(elapsed.TotalSeconds);
        foreach (var client in clients.Values)
            client.Update();
    }

    public void Deliver(byte[] message, int seat = Seat)
    {
        using var buffer = new client_data_buf(message);
        clients[seat].Receive(buffer);
        Latest = message;
    }

    public void Dispose()
    {
        foreach (var client in clients.Values)
            client.Dispose();
        Host.Dispose();
        time.Dispose();
    }
}
