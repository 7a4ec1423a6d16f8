using System.Diagnostics;

namespace Mirevo.BattleCore;

/// <summary>
/// One running match for whoever hosts it: bytes of the clients come in through <see cref="Receive"/>, bytes for them go out through
/// <see cref="Send"/>, and <see cref="Update"/> moves time on. Seats 0 to n − 1 are the players, the next ones the referees, then the
/// observers. Computer players need no client. Not for use by two threads at once.
/// </summary>
public sealed class MatchHost : IDisposable
{
    const int MostDamagedMessages = 10;

    static readonly TimeSpan step = TimeSpan.FromSeconds(MatchClock.StepSeconds);

    readonly MatchSetup setup;
    readonly MatchRules rules;
    readonly SortedDictionary<int, MatchViewer> viewers = [];
    readonly List<(int Seat, int Player)> wantedReplays = [];
    TimeSpan owed;

    /// <param name="oneClient">One client plays all seats and sees everything, as in a match within one process.</param>
    public MatchHost(MatchContent content, MatchSetup setup, bool oneClient = false)
    {
        this.setup = setup;
        OneClient = oneClient;
        rules = new(content, setup);
        for (var seat = 0; seat < setup.Seats.Count + setup.Referees; seat++) viewers.Add(seat, new(SightOf(seat)));
    }

    /// <summary>Takes one message for the client at a seat. Called during <see cref="Update"/>, in order.</summary>
    public Action<int, byte[]>? Send { get; set; }

    public bool OneClient { get; }

    public int PlayerCount => setup.Seats.Count;

    public bool IsOver => rules.Result is not null;

    /// <summary>Places and statistics; null until the match is over.</summary>
    public MatchResult? Result => rules.Result;

    /// <summary>The match itself, to look at.</summary>
    public MatchState State => rules.State;

    /// <summary>
    /// Takes one message of the client at a seat. The seat must come from the connection, never from the bytes. A client's first
    /// message says that it is there; the answer is the whole match as it stands, so a returning player needs nothing else.
    /// </summary>
    /// <returns>False when the message was damaged. It changed nothing.</returns>
    public bool Receive(int seat, ReadOnlySpan<byte> message)
    {
        var viewer = viewers[seat];
        List<ClientRequest> requests;
        try
        {
            requests = ClientRequest.ReadAll(message);
        }
        catch (InvalidDataException)
        {
            // Whoever keeps sending rubbish is not playing.
            if (++viewer.DamagedMessages == MostDamagedMessages && seat < PlayerCount) rules.Apply(seat, new(CommandKind.SetTrusteeship, 1));
            return false;
        }

        foreach (var request in requests) Carry(seat, viewer, request);
        return true;
    }

    /// <summary>Moves the match on by so much time and reports what changed. Long gaps are played through in full.</summary>
    public void Update(TimeSpan elapsed)
    {
        Debug.Assert(elapsed >= TimeSpan.Zero);
        owed += elapsed;
        if (owed < step) Report();
        for (; owed >= step; owed -= step)
        {
            if (!IsOver) rules.Step();
            Report();
        }
    }

    /// <summary>Tells the match that a player's or referee's connection came or went. An absent player's seat is played by the computer after a while.</summary>
    public void SetOnline(int seat, bool online)
    {
        if (seat < PlayerCount) rules.SetOnline(seat, online);
        else if (seat < PlayerCount + setup.Referees) rules.SetRefereeOnline(seat - PlayerCount, online);
        viewers[seat].SetConnected(online);
    }

    /// <summary>Lets one more client watch. It gets what everybody may see.</summary>
    /// <returns>Its seat, for <see cref="Receive"/> and <see cref="Send"/>.</returns>
    public int AddObserver()
    {
        var seat = Math.Max(viewers.Count == 0 ? 0 : viewers.Keys.Last() + 1, PlayerCount + setup.Referees);
        viewers.Add(seat, new(SightOf(seat)));
        return seat;
    }

    public void RemoveObserver(int seat)
    {
        if (seat >= PlayerCount + setup.Referees && viewers.Remove(seat, out var viewer)) viewer.Dispose();
    }

    /// <summary>A player's rounds so far, for match history.</summary>
    public IReadOnlyList<RoundRecord> RecordsOf(int seat) => rules.RecordsOf(seat);

    public void Dispose()
    {
        foreach (var viewer in viewers.Values) viewer.Dispose();
        viewers.Clear();
    }

    /// <summary>Shops are secret: only the player and the teammate look into one.</summary>
    Func<int, bool> SightOf(int seat) =>
        OneClient ? _ => true
        : seat >= PlayerCount ? _ => false
        : player => player == seat || setup.Rules.GameMode == GameMode.Double && setup.Seats[player].Team == setup.Seats[seat].Team;

    void Carry(int seat, MatchViewer viewer, in ClientRequest request)
    {
        var player = OneClient ? request.Player : seat;
        switch (request.Kind)
        {
            case RequestKind.Join:
                viewer.Join();
                break;
            case RequestKind.Replay when request.Player < PlayerCount && request.Command.A == State.Round:
                wantedReplays.Add((seat, request.Player));
                break;
            case RequestKind.Ready when player < PlayerCount:
                rules.SetReady(player);
                break;
            case RequestKind.Command when player < PlayerCount:
                rules.Apply(player, request.Command);
                break;
            case RequestKind.Command when player < PlayerCount + setup.Referees:
                rules.ApplyReferee(player - PlayerCount, request.Command);
                break;
        }
    }

    void Report()
    {
        foreach (var (seat, viewer) in viewers)
            if (viewer.Listens && viewer.Report(rules) is { } message) Send?.Invoke(seat, message);
        rules.Happenings.Clear();

        foreach (var (seat, player) in wantedReplays)
            if (rules.FightLogOf(player) is { IsEmpty: false } log) Send?.Invoke(seat, ReplayMessage.Write(State.Round, player, log.Span));
        wantedReplays.Clear();
    }
}
