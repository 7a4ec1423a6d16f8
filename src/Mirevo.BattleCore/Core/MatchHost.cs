using System.Diagnostics;

namespace Mirevo.BattleCore;

/// <summary>
/// One running match for whoever hosts it: bytes of the clients come in through <see cref="Receive"/>, bytes for them go out through
/// <see cref="Send"/>, and <see cref="Update"/> moves time on. Seats 0 to n − 1 are the players, the next ones the referees, then the
/// observers. Computer players need no client. Not for use by two threads at once.
/// </summary>
public sealed class MatchHost : IDisposable
{
    // Clients count running times on by themselves; once a second they are put right.
    static readonly int timesEvery = MatchClock.StepsOf(1000);

    static readonly TimeSpan step = TimeSpan.FromSeconds(MatchClock.StepSeconds);

    readonly MatchSetup setup;
    readonly MatchRules rules;
    readonly ComputerPlayers computers;
    readonly SortedDictionary<int, MatchViewer> viewers = [];
    readonly HashSet<(int Seat, int Player)> wantedReplays = [];
    (RoundPhase, int, bool) reported;
    TimeSpan owed;
    int quietSteps;
    bool isRunning;
    bool isTouched;

    /// <param name="oneClient">One client plays all seats and sees everything, as in a match within one process.</param>
    public MatchHost(MatchContent content, MatchSetup setup, bool oneClient = false)
    {
        this.setup = setup;
        OneClient = oneClient;
        rules = new(content, setup);
        computers = new(rules);
        for (var seat = 0; seat < setup.Seats.Count + setup.Referees; seat++)
            viewers.Add(seat, new(SightOf(seat)));
    }

    /// <summary>Takes one message for the client at a seat. Called during <see cref="Update"/>, in order.</summary>
    public Action<int, byte[]>? Send { get; set; }

    public bool OneClient { get; }

    public int PlayerCount => setup.Seats.Count;

    public bool IsOver => rules.Result is not null;

    /// <summary>Id of the item that serves as money, in a match for a pot; else 0.</summary>
    public int PotMoney => rules.GambleValues?.MoneyType ?? 0;

    /// <summary>Places and statistics; null until the match is over.</summary>
    public MatchResult? Result => rules.Result;

    /// <summary>
    /// Logic steps played so far. A match with the same setup, to which the same happens in the same steps, takes the same course.
    /// </summary>
    public long Steps { get; private set; }

    /// <summary>The match itself, to look at.</summary>
    public MatchState State => rules.State;

    /// <summary>
    /// Takes one message of the client at a seat. The seat must come from the connection, never from the bytes. A client's first
    /// message says that it is there; the answer is the whole match as it stands, so a returning player needs nothing else.
    /// </summary>
    /// <returns>False when the message was damaged. It changed nothing.</returns>
    public bool Receive(int seat, ReadOnlySpan<byte> message)
    {
        List<ClientRequest> requests;
        try
        {
            requests = ClientRequest.ReadAll(message);
        }
        catch (InvalidDataException)
        {
            return false;
        }

        isTouched = true;
        foreach (var request in requests)
            Carry(seat, request);
        return true;
    }

    /// <summary>Moves the match on by so much time and reports what changed. Long gaps are played through in full.</summary>
    public void Update(TimeSpan elapsed)
    {
        Debug.Assert(elapsed >= TimeSpan.Zero);
        owed += elapsed;
        if (owed < step)
            Report();
        for (; owed >= step; owed -= step)
        {
            var (phase, steps) = (State.Phase, State.PhaseSteps);
            if (rules.IsEverybodyDone)
                computers.PlayPhase();
            rules.Step();
            Steps++;
            isRunning = (State.Phase, State.PhaseSteps) != (phase, steps);
            computers.Step();
            Report();
        }
    }

    /// <summary>Plays up to this many <see cref="Steps"/>.</summary>
    public void PlayTo(long steps) => Update(step * Math.Max(0, steps - Steps));

    /// <summary>No time passes until the next <see cref="Update"/>, however long that takes, and clients don't count on by themselves.</summary>
    public void StandStill() => (isRunning, isTouched) = (false, true);

    /// <summary>Ends the current phase at once, and its pause. The computer players have their turn first.</summary>
    public void SkipPhase()
    {
        rules.EndPause();
        computers.PlayPhase();
        rules.NextPhase();
        Report();
    }

    /// <summary>
    /// Tells the match that a player's or referee's connection came or went. After a while the computer plays for an absent player.
    /// </summary>
    public void SetOnline(int seat, bool online)
    {
        if (seat < PlayerCount)
            rules.SetOnline(seat, online);
        else if (seat < PlayerCount + setup.Referees)
            rules.SetRefereeOnline(seat - PlayerCount, online);
        viewers[seat].SetConnected(online);
        isTouched = true;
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
        if (seat >= PlayerCount + setup.Referees && viewers.Remove(seat, out var viewer))
            viewer.Dispose();
    }

    /// <summary>What the match has meant for a player so far.</summary>
    public PlayerResult ResultOf(int player) => rules.ResultOf(State.Players[player]);

    /// <summary>Answers a player who wants a line-up or the items arranged; both texts are JSON.</summary>
    public string Advise(int player, string request) => Adviser.Answer(rules, player, request);

    /// <summary>Carries out a command that comes from no client.</summary>
    internal void Apply(int player, in Command command)
    {
        isTouched = true;
        // A lesson that jumps ahead still wants opponents.
        var mayJump = setup.CheatsOn || State.Mode == GameMode.Tutorial;
        if (mayJump && command is { Kind: CommandKind.Cheat, B: (int)CheatCode.NextPhase })
            computers.PlayPhase();
        rules.Apply(player, command);
    }

    /// <summary>Changes the match for whoever hosts it, whether or not players may cheat.</summary>
    internal bool Change(int player, CheatCode code, int value = 0, int value2 = 0) =>
        Change(player, state => rules.CheatFor(state, code, value, value2));

    internal void SetLevel(int player, int level, int experience) => Change(player, state =>
    {
        rules.Purse.SetLevel(state, level, experience);
        return true;
    });

    internal bool DropItem(int player, int item, int x, int y) => Change(player, state => rules.Items.DropNew(state, item, x, y));

    internal bool JumpTo(int round) => rules.JumpTo(round);

    /// <summary>Handle of the newest piece on a player's bench and board; 0 for none.</summary>
    internal int LatestPiece(int player) =>
        State.Players[player].Bench.Concat(State.Players[player].Board).Max(piece => piece?.Handle ?? 0);

    public void Dispose()
    {
        foreach (var viewer in viewers.Values)
            viewer.Dispose();
        viewers.Clear();
    }

    bool Change(int player, Func<PlayerState, bool> change)
    {
        isTouched = true;
        if ((uint)player >= (uint)PlayerCount || !change(State.Players[player]))
            return false;
        rules.Teams.Follow();
        return true;
    }

    /// <summary>Shops are secret: only the player and the teammate look into one.</summary>
    Func<int, bool> SightOf(int seat) =>
        OneClient ? _ => true
        : seat >= PlayerCount ? _ => false
        : player => player == seat || setup.Rules.GameMode == GameMode.Double && setup.Seats[player].Team == setup.Seats[seat].Team;

    /// <summary>A window that shows another player's board may send that player's commands.</summary>
    bool MayActFor(int seat, int player) => OneClient || seat < PlayerCount && rules.MayActFor(seat, player);

    void Carry(int seat, in ClientRequest request)
    {
        switch (request.Kind)
        {
            case RequestKind.Join:
                viewers[seat].Join();
                break;
            case RequestKind.Replay when request.Player < PlayerCount && request.Command.A == State.Round:
                wantedReplays.Add((seat, request.Player));
                break;
            case RequestKind.Ready when request.Player < PlayerCount && (OneClient || request.Player == seat):
                rules.SetReady(request.Player);
                break;
            case RequestKind.Command when request.Player < PlayerCount && MayActFor(seat, request.Player):
                Apply(request.Player, request.Command);
                break;
            case RequestKind.Command when request.Player >= PlayerCount && (OneClient || request.Player == seat):
                rules.ApplyReferee(request.Player - PlayerCount, request.Command);
                break;
        }
    }

    /// <summary>Most steps only move times on. Looking for changes costs more than such a step, so it waits for a sign of one.</summary>
    void Report()
    {
        var times = ++quietSteps >= timesEvery;
        var moment = (State.Phase, State.Round, isRunning);
        if (!times && !isTouched && rules.Happenings.Count == 0 && moment == reported)
            return;

        (isTouched, reported) = (false, moment);
        if (times)
            quietSteps = 0;
        foreach (var (seat, viewer) in viewers)
            if (viewer.Listens && viewer.Report(rules, times, isRunning) is { } message)
                Send?.Invoke(seat, message);
        rules.Happenings.Clear();

        foreach (var (seat, player) in wantedReplays)
        {
            var log = rules.FightLogOf(player);
            if (!log.IsEmpty)
                Send?.Invoke(seat, ReplayMessage.Write(State.Round, player, log.Span));
        }
        wantedReplays.Clear();
    }
}
