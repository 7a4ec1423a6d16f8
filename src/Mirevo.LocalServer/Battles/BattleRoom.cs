using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Battles;

/// <summary>
/// A running match and the connections of its players. It has a thread of its own, on which all of the match happens, so that a
/// heavy fight never holds up the lobby.
/// </summary>
sealed partial class BattleRoom : IDisposable
{
    const int StepsPerSecond = MatchBeat.PerSecond;
    /// <summary>Steps in which a client comes here from the lobby, however slow its machine is.</summary>
    const int LongestWay = 15 * StepsPerSecond;
    /// <summary>So many damaged messages cost a player the seat.</summary>
    const int MostDamaged = 10;
    /// <summary>Without its players for so long, a match is played to its end at once.</summary>
    static readonly TimeSpan _patience = TimeSpan.FromMinutes(5);
    const int MostPhases = 1000;
    /// <summary>While the computer sleeps, its clock may run on. The match doesn't.</summary>
    static readonly TimeSpan _longestStep = TimeSpan.FromSeconds(.25);

    readonly MatchOpening _opening;
    readonly MatchHost _match;
    readonly ServerThread _thread;
    readonly TimeProvider _clock;
    readonly Action<string> _log;
    readonly bool _isQuick;
    /// <summary>Of the players, then of the referees.</summary>
    readonly Link?[] _links;
    readonly Dictionary<int, (string Person, Link Link)> _watchers = [];
    readonly int[] _damaged;
    readonly bool[] _done;
    long _lastStep;
    bool _hasStepped;
    long _lastPresence;
    int _stepsPosted;
    volatile CSDTPvpCampResult? _result;

    /// <param name="journal">Null for a match that nobody comes back to.</param>
    /// <param name="age">A match that has been running so long without being watched is played up to now.</param>
    public BattleRoom(MatchOpening opening, MatchHost match, MatchJournal? journal, ServerOptions options, TimeSpan age)
    {
        (_opening, _match, _journal, _clock, _isQuick, _log) =
            (opening, match, journal, options.Clock, options.QuickMatches, options.Log);
        Prizes = new(opening.Prizes, opening.Stakes.AsReadOnly());
        Created = DateTimeOffset.FromUnixTimeSeconds(opening.Created);
        HasBegun = _isHeld = journal is { Past.Count: > 0 };
        _links = new Link?[Players.Count + Onlookers.Count(person => person.TeamGroup == TEAMGROUP.TypeReferee)];
        _damaged = new int[_links.Length];
        _done = [.. Players.Select(player => player.IsRobot)];
        _lastPresence = _clock.GetTimestamp();
        _lastStep = _lastPresence - (long)(age.TotalSeconds * _clock.TimestampFrequency);
        _thread = new ServerThread($"Battle {Id}", options.Log);
        _thread.Post(() => match.Send = Send);
        MatchBeat.Of(_clock).Add(PostStep);
    }

    /// <summary>Once for each person: out, gone, or the match has ended. Called on the room's thread, like <see cref="Over"/>.</summary>
    public event Action<int, CSDTPvpCampResult, MatchDeeds>? PlayerDone;

    /// <summary>The last thing that a room says.</summary>
    public event Action<CSDTPvpCampResult>? Over;

    public ulong Id => _opening.Id;

    /// <summary>What the match is called to this person, who gets in by it. Fellow players don't know it.</summary>
    public ulong NumberOf(string person) => _opening.Numbers.GetValueOrDefault(person);

    /// <summary>By which others find the match to watch it. <see cref="Id"/> would let them take a player's seat.</summary>
    public ulong WatchId => _opening.WatchId;
    public MatchKind Kind => MatchKind.Of(_opening);
    public PVPMODE Mode => _opening.Mode;
    public Prizes Prizes { get; }
    public IReadOnlyList<PvpPlayerData> Players => _opening.Players;
    /// <summary>Referees and observers who came along from a custom room.</summary>
    public IReadOnlyList<PvpPlayerData> Onlookers => _opening.Onlookers;
    /// <summary>Ids of all who aren't played by the computer.</summary>
    public IEnumerable<string> People => Players.Where(player => !player.IsRobot).Concat(Onlookers).Select(person => person.Id);

    /// <summary>
    /// Players' clocks count from here. Later than the real beginning if the match has stood still because the server was away.
    /// </summary>
    public DateTimeOffset Created { get; private set; }

    /// <summary>Somebody has entered, so whoever enters now comes back.</summary>
    public bool HasBegun { get; private set; }

    /// <summary>From now on the match speaks to this connection. An older one of the seat ends.</summary>
    /// <returns>The seat, for what they send.</returns>
    public int Enter(PvpPlayerData person, Link link)
    {
        HasBegun = true;
        _away.Remove(person.Id);
        if (person.TeamGroup == TEAMGROUP.TypeObserver)
            return Watch(person.Id, link);
        var seat = person.TeamGroup == TEAMGROUP.TypeReferee ? Players.Count + Lineup.NumberOf(person) : (int)person.Index;
        _thread.Post(() =>
        {
            if (_links[seat] is { } old && old != link)
                old.Close("the player came back on another link");
            _links[seat] = link;
            _lastPresence = _clock.GetTimestamp();
            _isHeld = false;
            Repeat(link, seat < Players.Count ? Players[seat].Camp : null); // the client reads it when it has the match
            ShowAvatars(link);
            Happen(MatchEntry.Types.Kind.Came, seat);
        });
        return seat;
    }

    /// <summary>Never waits for the match, which may be in the middle of a heavy fight.</summary>
    public int WatcherCount { get; private set; }

    /// <summary>Lets somebody look on, from one connection at a time. Returns the seat for what they send.</summary>
    public int Watch(string person, Link link) => _thread.Ask(() =>
    {
        foreach (var (old, watcher) in _watchers.Where(watcher => watcher.Value.Person == person).ToList())
        {
            _watchers.Remove(old);
            _match.RemoveObserver(old);
            watcher.Link.Close("the player watches on another link");
        }
        var seat = _match.AddObserver();
        _watchers.Add(seat, (person, link));
        WatcherCount = _watchers.Count;
        Repeat(link, camp: null);
        ShowAvatars(link);
        return seat;
    });

    /// <summary>The connection has dropped; a player may come back.</summary>
    public void Leave(int seat, Link link) => _thread.Post(() =>
    {
        if (_watchers.TryGetValue(seat, out var watcher) && watcher.Link == link)
        {
            _watchers.Remove(seat);
            _match.RemoveObserver(seat);
        }
        WatcherCount = _watchers.Count;
        if (seat >= _links.Length || _links[seat] != link)
            return;
        _links[seat] = null;
        if (_visits.ContainsKey(seat))
            GoHome(seat); // whoever has left looks at nobody's board any more
        Happen(MatchEntry.Types.Kind.Gone, seat);
        EndUnwatched(seat);
    });

    /// <summary>The player is out of the match, or has left it.</summary>
    public bool IsDone(string player)
    {
        var seat = Players.TakeWhile(other => other.Id != player).Count();
        return seat < _done.Length && Volatile.Read(ref _done[seat]);
    }

    public bool IsOver => _result != null;

    /// <summary>Players who get nothing, whatever place the computer reaches on their seats. Belongs to the server's thread.</summary>
    public HashSet<string> LeftEarly { get; } = [];

    /// <summary>Known at the end of a match for play money.</summary>
    public CSRspGetEvalAward? Pot { get; private set; }

    /// <summary>Ends the current phase, and returns the next one.</summary>
    public RoundPhase NextPhase() => _thread.Ask(() =>
    {
        if (_result == null)
        {
            Happen(MatchEntry.Types.Kind.Skipped);
            TellNews();
        }
        return _match.State.Phase;
    });

    /// <summary>The player won't come back.</summary>
    public void GiveUp(int seat) => _thread.Post(() =>
    {
        Happen(MatchEntry.Types.Kind.Left, seat);
        TellDone(seat);
        AnswerNow();
        TellNews(); // who wins by this may leave in the same moment
        EndUnwatched(seat);
    });

    public void Receive(int seat, ByteString message) => _thread.Post(() =>
    {
        if (seat >= _links.Length)
        {
            if (_result == null && _watchers.ContainsKey(seat) && _match.Receive(seat, message.Span))
                AnswerNow();
            return;
        }
        if (_result != null || _damaged[seat] == MostDamaged)
            return;
        if (Happen(MatchEntry.Types.Kind.Message, seat, message))
        {
            AnswerNow();
            TellNews();
        }
        else if (++_damaged[seat] == MostDamaged)
            Happen(MatchEntry.Types.Kind.Gone, seat);
    });

    /// <summary>Tells everybody who is here.</summary>
    public void Notify(CSMsgID id, IMessage message) => _thread.Post(() =>
    {
        foreach (var link in _links.Concat(_watchers.Values.Select(static watcher => watcher.Link)))
            link?.Notify(id, message);
    });

    /// <summary>The last that everybody who is here hears of the match.</summary>
    public void TellEnd(CSDTPvpCampResult result) => _thread.Post(() =>
    {
        for (var seat = 0; seat < _links.Length; seat++)
            _links[seat]?.Notify(CSMsgID.NtfPvpEnd, MatchReport.EndOf(this, seat < Players.Count ? Players[seat].Id : "", result));
        foreach (var (person, link) in _watchers.Values)
            link.Notify(CSMsgID.NtfPvpEnd, MatchReport.EndOf(this, person, result));
    });

    /// <summary>Tells the players of one side.</summary>
    public void NotifyCamp(uint camp, CSMsgID id, IMessage message) => _thread.Post(() =>
    {
        for (var seat = 0; seat < Players.Count; seat++)
            if (Players[seat].Camp == camp)
                _links[seat]?.Notify(id, message);
    });

    /// <summary>How the match stands, or how it ended.</summary>
    public CSDTPvpCampResult Report() => _result ?? _thread.Ask(() => MatchReport.Of(_match, Players));

    /// <summary>Line-up or items as the computer would arrange them.</summary>
    public string Advise(int seat, string request) => _thread.Ask(() => _match.Advise(seat, request));

    public void Dispose()
    {
        MatchBeat.Of(_clock).Remove(PostStep);
        _thread.Post(_match.Dispose);
        _thread.Post(() => _journal?.Dispose());
        _thread.Dispose();
    }

    void PostStep()
    {
        // A slow fight must not leave a row of steps behind it.
        if (Interlocked.Exchange(ref _stepsPosted, 1) == 0)
            _thread.Post(Step);
    }

    void Step()
    {
        Interlocked.Exchange(ref _stepsPosted, 0);
        if (_result != null)
            return;
        var now = _clock.GetTimestamp();
        if (HasBegun && _match.State.Phase == RoundPhase.WaitingForPlayers && _match.Steps >= LongestWay)
            MissAbsent();
        if (_isQuick && !_isHeld)
            Happen(MatchEntry.Types.Kind.Skipped);
        else if (!_isHeld)
            Update(_clock.GetElapsedTime(_lastStep, now));
        _lastStep = now;
        if (_watchers.Count > 0 || _links.Any(link => link != null))
            _lastPresence = now;
        if (_clock.GetElapsedTime(_lastPresence, now) > _patience)
            PlayToTheEnd();
        else
            TellNews();
    }

    /// <summary>Who hasn't come at all looks to the match like somebody who is here.</summary>
    void MissAbsent()
    {
        for (var seat = 0; seat < Players.Count; seat++)
            if (_links[seat] == null && !Players[seat].IsRobot && _match.State.Players[seat].IsOnline)
                Happen(MatchEntry.Types.Kind.Gone, seat);
    }

    /// <summary>Only a match that began long before somebody watches it has much to catch up on.</summary>
    void Update(TimeSpan elapsed)
    {
        _match.Update(_hasStepped && elapsed > _longestStep ? _longestStep : elapsed);
        _hasStepped = true;
        if (_match.Steps >= _lastEntry + StepsPerSecond)
            Happen(MatchEntry.Types.Kind.Moment);
    }

    /// <summary>What a player has done shows before the next step.</summary>
    void AnswerNow() => _match.Update(TimeSpan.Zero);

    /// <summary>Plays the rest at once if nobody waits for it but the one who is leaving.</summary>
    void EndUnwatched(int leaving)
    {
        if (_result == null && _done.All(isDone => isDone) && _watchers.Count == 0
            && _links.Where((_, seat) => seat != leaving).All(link => link == null))
            PlayToTheEnd();
    }

    void PlayToTheEnd()
    {
        for (var phase = 0; !_match.IsOver && phase < MostPhases; phase++)
            _match.SkipPhase();
        TellNews();
    }

    void TellNews()
    {
        TellDead();
        if (!_match.IsOver || _result != null)
            return;
        MatchBeat.Of(_clock).Remove(PostStep);
        Pot = MatchReport.PotOf(_match, Players);
        _result = MatchReport.Of(_match, Players);
        Over?.Invoke(_result);
    }

    void TellDead()
    {
        for (var seat = 0; seat < _done.Length; seat++)
            if (!_done[seat] && (_match.IsOver || _match.State.Players[seat].IsDead))
                TellDone(seat);
    }

    void TellDone(int seat)
    {
        if (_done[seat])
            return;
        _done[seat] = true;
        if (_match.Steps > _lastEntry)
            Happen(MatchEntry.Types.Kind.Moment); // the result of this moment counts, also after a restart
        PlayerDone?.Invoke(seat, MatchReport.Of(_match, Players), MatchDeeds.Of(_match.State.Players[seat]));
    }

    void Send(int seat, byte[] message)
    {
        var link = seat < _links.Length ? _links[seat] : _watchers.GetValueOrDefault(seat).Link;
        link?.Notify(CSMsgID.NtfPassThrough, new CSNtfPassThrough { Data = UnsafeByteOperations.UnsafeWrap(message) });
    }
}
