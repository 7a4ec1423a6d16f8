using Mirevo.BattleCore;

namespace Mirevo.Desktop.Tests.Battle;

/// <summary>A match on a server, with people among computer players. Bytes go between them as over connections.</summary>
sealed class OnlineBattle : IDisposable
{
    /// <summary>The seat of the person whom most tests are about.</summary>
    public const int Seat = 2;

    static readonly TimeSpan _frame = TimeSpan.FromMilliseconds(40);

    readonly MatchTime _time = new();
    readonly Queue<(int Seat, byte[] Message)> _toClients = new();
    readonly SortedDictionary<int, TestClient> _clients = [];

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
        Host.Send = (seat, message) => _toClients.Enqueue((seat, message));
        foreach (var seat in people)
            Enter(seat);
    }

    public MatchHost Host { get; }

    public TestClient Client => _clients[Seat];

    /// <summary>The latest message that a client has taken in.</summary>
    public byte[] Latest { get; private set; } = [];

    /// <summary>A client's program starts; an older one of the seat has ended.</summary>
    public TestClient Enter(int seat)
    {
        if (_clients.Remove(seat, out var old))
        {
            Host.SetOnline(seat, false);
            old.Dispose();
        }
        var client = new TestClient(message => Assert.True(Host.Receive(seat, [.. message])), ownIndex: seat);
        _clients.Add(seat, client);
        Host.SetOnline(seat, true);
        return client;
    }

    public void Run(int frames)
    {
        for (; frames > 0; frames--)
            Step(_frame);
    }

    public void Step(TimeSpan elapsed)
    {
        Host.Update(elapsed);
        while (_toClients.TryDequeue(out var next))
            Deliver(next.Message, next.Seat);
        Wait(elapsed);
    }

    /// <summary>Only the clients' time passes.</summary>
    public void Wait(TimeSpan elapsed)
    {
        _time.Advance(elapsed.TotalSeconds);
        foreach (var client in _clients.Values)
            client.Update();
    }

    public void Deliver(byte[] message, int seat = Seat)
    {
        using var buffer = new client_data_buf(message);
        _clients[seat].Receive(buffer);
        Latest = message;
    }

    public void Dispose()
    {
        foreach (var client in _clients.Values)
            client.Dispose();
        Host.Dispose();
        _time.Dispose();
    }
}
