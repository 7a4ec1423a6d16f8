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
    static readonly int _timesEvery = MatchClock.StepsOf(1000);

    static readonly TimeSpan _step = TimeSpan.FromSeconds(MatchClock.StepSeconds);

    readonly MatchSetup _setup;
    readonly MatchRules _rules;
    readonly ComputerPlayers _computers;
    readonly SortedDictionary<int, MatchViewer> _viewers = [];
    readonly HashSet<(int Seat, int Player)> _wantedReplays = [];
    (RoundPhase, int, bool) _reported;
    TimeSpan _owed;
    int _quietSteps;
    bool _isRunning;
    bool _isTouched;

    /// <param name="oneClient">One client plays all seats and sees everything, as in a match within one process.</param>
    public MatchHost(MatchContent content, MatchSetup setup, bool oneClient = false)
    {
        _setup = setup;
        OneClient = oneClient;
        _rules = new(content, setup);
        _computers = new(_rules);
        for (var seat = 0; seat < setup.Seats.Count + setup.Referees; seat++)
            _viewers.Add(seat, new(SightOf(seat)));
    }

    /// <summary>Takes one message for the client at a seat. Called during <see cref="Update"/>, in order.</summary>
    public Action<int, byte[]>? Send { get; set; }

    public bool OneClient { get; }

    public int PlayerCount => _setup.Seats.Count;

    public bool IsOver => _rules.Result is not null;

    /// <summary>Id of the item that serves as money, in a match for a pot; else 0.</summary>
    public int PotMoney => _rules.GambleValues?.MoneyType ?? 0;

    /// <summary>Places and statistics; null until the match is over.</summary>
    public MatchResult? Result => _rules.Result;

    /// <summary>
    /// Logic steps played so far. A match with the same setup, to which the same happens in the same steps, takes the same course.
    /// </summary>
    public long Steps { get; private set; }

    /// <summary>The match itself, to look at.</summary>
    public MatchState State => _rules.State;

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

        _isTouched = true;
        foreach (var request in requests)
            Carry(seat, request);
        return true;
    }

    /// <summary>Moves the match on by so much time and reports what changed. Long gaps are played through in full.</summary>
    public void Update(TimeSpan elapsed)
    {
        Debug.Assert(elapsed >= TimeSpan.Zero);
        _owed += elapsed;
        if (_owed < _step)
            Report();
        for (; _owed >= _step; _owed -= _step)
        {
            var (phase, steps) = (State.Phase, State.PhaseSteps);
            if (_rules.IsEverybodyDone)
                _computers.PlayPhase();
            _rules.Step();
            Steps++;
            _isRunning = (State.Phase, State.PhaseSteps) != (phase, steps);
            _computers.Step();
            Report();
        }
    }

    /// <summary>Plays up to this many <see cref="Steps"/>.</summary>
    public void PlayTo(long steps) => Update(_step * Math.Max(0, steps - Steps));

    /// <summary>No time passes until the next <see cref="Update"/>, however long that takes, and clients don't count on by themselves.</summary>
    public void StandStill() => (_isRunning, _isTouched) = (false, true);

    /// <summary>Ends the current phase at once, and its pause. The computer players have their turn first.</summary>
    public void SkipPhase()
    {
        _rules.EndPause();
        _computers.PlayPhase();
        _rules.NextPhase();
        Report();
    }

    /// <summary>
    /// Tells the match that a player's or referee's connection came or went. After a while the computer plays for an absent player.
    /// </summary>
    public void SetOnline(int seat, bool online)
    {
        if (seat < PlayerCount)
            _rules.SetOnline(seat, online);
        else if (seat < PlayerCount + _setup.Referees)
            _rules.SetRefereeOnline(seat - PlayerCount, online);
        _viewers[seat].SetConnected(online);
        _isTouched = true;
    }

    /// <summary>Somebody's connection has gone for good.</summary>
    public void Leave(int seat)
    {
        SetOnline(seat, false);
        if (seat < PlayerCount)
            _rules.Leave(seat);
    }

    /// <summary>Lets one more client watch. It gets what everybody may see.</summary>
    /// <returns>Its seat, for <see cref="Receive"/> and <see cref="Send"/>.</returns>
    public int AddObserver()
    {
        var seat = Math.Max(_viewers.Count == 0 ? 0 : _viewers.Keys.Last() + 1, PlayerCount + _setup.Referees);
        _viewers.Add(seat, new(SightOf(seat)));
        return seat;
    }

    public void RemoveObserver(int seat)
    {
        if (seat >= PlayerCount + _setup.Referees && _viewers.Remove(seat, out var viewer))
            viewer.Dispose();
    }

    /// <summary>What the match has meant for a player so far.</summary>
    public PlayerResult ResultOf(int player) => _rules.ResultOf(State.Players[player]);

    /// <summary>Answers a player who wants a line-up or the items arranged; both texts are JSON.</summary>
    public string Advise(int player, string request) => Adviser.Answer(_rules, player, request);

    /// <summary>Carries out a command that comes from no client.</summary>
    internal void Apply(int player, in Command command)
    {
        _isTouched = true;
        // A lesson that jumps ahead still wants opponents.
        var mayJump = _setup.CheatsOn || State.Mode == GameMode.Tutorial;
        if (mayJump && command is { Kind: CommandKind.Cheat, B: (int)CheatCode.NextPhase })
            _computers.PlayPhase();
        _rules.Apply(player, command);
    }

    /// <summary>Changes the match for whoever hosts it, whether or not players may cheat.</summary>
    internal bool Change(int player, CheatCode code, int value = 0, int value2 = 0) =>
        Change(player, state => _rules.CheatFor(state, code, value, value2));

    internal void SetLevel(int player, int level, int experience) => Change(player, state =>
    {
        _rules.Purse.SetLevel(state, level, experience);
        return true;
    });

    internal bool DropItem(int player, int item, int x, int y) => Change(player, state => _rules.Items.DropNew(state, item, x, y));

    internal bool JumpTo(int round) => _rules.JumpTo(round);

    /// <summary>Handle of the newest piece on a player's bench and board; 0 for none.</summary>
    internal int LatestPiece(int player) =>
        State.Players[player].Bench.Concat(State.Players[player].Board).Max(piece => piece?.Handle ?? 0);

    public void Dispose()
    {
        foreach (var viewer in _viewers.Values)
            viewer.Dispose();
        _viewers.Clear();
    }

    bool Change(int player, Func<PlayerState, bool> change)
    {
        _isTouched = true;
        if ((uint)player >= (uint)PlayerCount || !change(State.Players[player]))
            return false;
        _rules.Teams.Follow();
        return true;
    }

    /// <summary>Shops are secret: only the player and the teammate look into one.</summary>
    Func<int, bool> SightOf(int seat) =>
        OneClient ? _ => true
        : seat >= PlayerCount ? _ => false
        : player => player == seat || _setup.Rules.GameMode == GameMode.Double && _setup.Seats[player].Team == _setup.Seats[seat].Team;

    /// <summary>A window that shows another player's board may send that player's commands.</summary>
    bool MayActFor(int seat, int player) => OneClient || seat < PlayerCount && _rules.MayActFor(seat, player);

    void Carry(int seat, in ClientRequest request)
    {
        switch (request.Kind)
        {
            case RequestKind.Join:
                _viewers[seat].Join();
                break;
            case RequestKind.Replay when request.Player < PlayerCount && request.Command.A == State.Round:
                _wantedReplays.Add((seat, request.Player));
                break;
            case RequestKind.Ready when request.Player < PlayerCount && (OneClient || request.Player == seat):
                _rules.SetReady(request.Player);
                break;
            case RequestKind.Command when request.Player < PlayerCount && MayActFor(seat, request.Player):
                Apply(request.Player, request.Command);
                break;
            case RequestKind.Command when request.Player >= PlayerCount && (OneClient || request.Player == seat):
                _rules.ApplyReferee(request.Player - PlayerCount, request.Command);
                break;
        }
    }

    /// <summary>Most steps only move times on. Looking for changes costs more than such a step, so it waits for a sign of one.</summary>
    void Report()
    {
        var times = ++_quietSteps >= _timesEvery;
        var moment = (State.Phase, State.Round, _isRunning);
        if (!times && !_isTouched && _rules.Happenings.Count == 0 && moment == _reported)
            return;

        (_isTouched, _reported) = (false, moment);
        if (times)
            _quietSteps = 0;
        foreach (var (seat, viewer) in _viewers)
            if (viewer.Listens && viewer.Report(_rules, times, _isRunning) is { } message)
                Send?.Invoke(seat, message);
        _rules.Happenings.Clear();

        foreach (var (seat, player) in _wantedReplays)
        {
            var log = _rules.FightLogOf(player);
            if (!log.IsEmpty)
                Send?.Invoke(seat, ReplayMessage.Write(State.Round, player, log.Span));
        }
        _wantedReplays.Clear();
    }
}
