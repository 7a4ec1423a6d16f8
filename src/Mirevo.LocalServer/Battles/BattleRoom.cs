using Mirevo.BattleCore;

namespace Mirevo.LocalServer.Battles;

/// <summary>
/// A running match and the connections of its players. It has a thread of its own, on which all of the match happens, so that a
/// heavy fight never holds up the lobby.
/// </summary>
sealed partial class BattleRoom : IDisposable
{
    const int StepsPerSecond = MatchBeat.PerSecond;
    /// <summary>So many damaged messages cost a player the seat.</summary>
    const int MostDamaged = 10;
    /// <summary>Without its players for so long, a match is played to its end at once.</summary>
    static readonly TimeSpan patience = TimeSpan.FromMinutes(5);
    const int MostPhases = 1000;
    /// <summary>While the computer sleeps, its clock may run on. The match doesn't.</summary>
    static readonly TimeSpan longestStep = TimeSpan.FromSeconds(.25);

    readonly MatchOpening opening;
    readonly MatchHost match;
    readonly ServerThread thread;
    readonly TimeProvider clock;
    readonly Action<string> log;
    readonly bool isQuick;
    /// <summary>Of the players, then of the referees.</summary>
    readonly Link?[] links;
    readonly Dictionary<int, (string Person, Link Link)> watchers = [];
    readonly int[] damaged;
    readonly bool[] done;
    long lastStep;
    bool hasStepped;
    long lastPresence;
    int stepsPosted;
    volatile CSDTPvpCampResult? result;

    /// <param name="journal">Null for a match that nobody comes back to.</param>
    /// <param name="age">A match that has been running so long without being watched is played up to now.</param>
    public BattleRoom(MatchOpening opening, MatchHost match, MatchJournal? journal, ServerOptions options, TimeSpan age)
    {
        (this.opening, this.match, this.journal, clock, isQuick, log) =
            (opening, match, journal, options.Clock, options.QuickMatches, options.Log);
        Prizes = new(opening.Prizes, opening.Stakes.AsReadOnly());
        Created = DateTimeOffset.FromUnixTimeSeconds(opening.Created);
        HasBegun = isHeld = journal is { Past.Count: > 0 };
        links = new Link?[Players.Count + Onlookers.Count(person => person.TeamGroup == TEAMGROUP.TypeReferee)];
        damaged = new int[links.Length];
        done = [.. Players.Select(player => player.IsRobot)];
        lastPresence = clock.GetTimestamp();
        lastStep = lastPresence - (long)(age.TotalSeconds * clock.TimestampFrequency);
        thread = new ServerThread($"Battle {Id}", options.Log);
        thread.Post(() => match.Send = Send);
        MatchBeat.Of(clock).Add(PostStep);
    }

    /// <summary>Once for each person: out, gone, or the match has ended. Called on the room's thread, like <see cref="Over"/>.</summary>
    public event Action<int, CSDTPvpCampResult, MatchDeeds>? PlayerDone;

    /// <summary>The last thing that a room says.</summary>
    public event Action<CSDTPvpCampResult>? Over;

    public ulong Id => opening.Id;

    /// <summary>What the match is called to this person, who gets in by it. Fellow players don't know it.</summary>
    public ulong NumberOf(string person) => opening.Numbers.GetValueOrDefault(person);

    /// <summary>By which others find the match to watch it. <see cref="Id"/> would let them take a player's seat.</summary>
    public ulong WatchId => opening.WatchId;
    public MatchKind Kind => MatchKind.Of(opening);
    public PVPMODE Mode => opening.Mode;
    public Prizes Prizes { get; }
    public IReadOnlyList<PvpPlayerData> Players => opening.Players;
    /// <summary>Referees and observers who came along from a custom room.</summary>
    public IReadOnlyList<PvpPlayerData> Onlookers => opening.Onlookers;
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
        if (person.TeamGroup == TEAMGROUP.TypeObserver)
            return Watch(person.Id, link);
        var seat = person.TeamGroup == TEAMGROUP.TypeReferee ? Players.Count + Lineup.NumberOf(person) : (int)person.Index;
        thread.Post(() =>
        {
            if (links[seat] is { } old && old != link)
                old.Close("the player came back on another link");
            links[seat] = link;
            lastPresence = clock.GetTimestamp();
            isHeld = false;
            Repeat(link, seat < Players.Count ? Players[seat].Camp : null); // the client reads it when it has the match
            Happen(MatchEntry.Types.Kind.Came, seat);
        });
        return seat;
    }

    /// <summary>Never waits for the match, which may be in the middle of a heavy fight.</summary>
    public int WatcherCount { get; private set; }

    /// <summary>Lets somebody look on, from one connection at a time. Returns the seat for what they send.</summary>
    public int Watch(string person, Link link) => thread.Ask(() =>
    {
        foreach (var (old, watcher) in watchers.Where(watcher => watcher.Value.Person == person).ToList())
        {
            watchers.Remove(old);
            match.RemoveObserver(old);
            watcher.Link.Close("the player watches on another link");
        }
        var seat = match.AddObserver();
        watchers.Add(seat, (person, link));
        WatcherCount = watchers.Count;
        Repeat(link, camp: null);
        return seat;
    });

    /// <summary>The connection has dropped; a player may come back.</summary>
    public void Leave(int seat, Link link) => thread.Post(() =>
    {
        if (watchers.TryGetValue(seat, out var watcher) && watcher.Link == link)
        {
            watchers.Remove(seat);
            match.RemoveObserver(seat);
        }
        WatcherCount = watchers.Count;
        if (seat >= links.Length || links[seat] != link)
            return;
        links[seat] = null;
        Happen(MatchEntry.Types.Kind.Gone, seat);
        EndUnwatched(seat);
    });

    /// <summary>The player is out of the match, or has left it.</summary>
    public bool IsDone(string player)
    {
        var seat = Players.TakeWhile(other => other.Id != player).Count();
        return seat < done.Length && Volatile.Read(ref done[seat]);
    }

    public bool IsOver => result != null;

    /// <summary>Known at the end of a match for play money.</summary>
    public CSRspGetEvalAward? Pot { get; private set; }

    /// <summary>Ends the current phase, and returns the next one.</summary>
    public RoundPhase NextPhase() => thread.Ask(() =>
    {
        if (result == null)
        {
            Happen(MatchEntry.Types.Kind.Skipped);
            TellNews();
        }
        return match.State.Phase;
    });

    /// <summary>The player won't come back.</summary>
    public void GiveUp(int seat) => thread.Post(() =>
    {
        Happen(MatchEntry.Types.Kind.Left, seat);
        TellDone(seat);
        EndUnwatched(seat);
    });

    public void Receive(int seat, ByteString message) => thread.Post(() =>
    {
        if (seat >= links.Length)
        {
            if (result == null && watchers.ContainsKey(seat) && match.Receive(seat, message.Span))
                AnswerNow();
            return;
        }
        if (result != null || damaged[seat] == MostDamaged)
            return;
        if (Happen(MatchEntry.Types.Kind.Message, seat, message))
        {
            AnswerNow();
            TellNews();
        }
        else if (++damaged[seat] == MostDamaged)
            Happen(MatchEntry.Types.Kind.Gone, seat);
    });

    /// <summary>Tells everybody who is here.</summary>
    public void Notify(CSMsgID id, IMessage message) => thread.Post(() =>
    {
        foreach (var link in links.Concat(watchers.Values.Select(static watcher => watcher.Link)))
            link?.Notify(id, message);
    });

    /// <summary>The last that everybody who is here hears of the match.</summary>
    public void TellEnd(CSDTPvpCampResult result) => thread.Post(() =>
    {
        for (var seat = 0; seat < links.Length; seat++)
            links[seat]?.Notify(CSMsgID.NtfPvpEnd, MatchReport.EndOf(this, seat < Players.Count ? Players[seat].Id : "", result));
        foreach (var (person, link) in watchers.Values)
            link.Notify(CSMsgID.NtfPvpEnd, MatchReport.EndOf(this, person, result));
    });

    /// <summary>Tells the players of one side.</summary>
    public void NotifyCamp(uint camp, CSMsgID id, IMessage message) => thread.Post(() =>
    {
        for (var seat = 0; seat < Players.Count; seat++)
            if (Players[seat].Camp == camp)
                links[seat]?.Notify(id, message);
    });

    /// <summary>How the match stands, or how it ended.</summary>
    public CSDTPvpCampResult Report() => result ?? thread.Ask(() => MatchReport.Of(match, Players));

    /// <summary>Line-up or items as the computer would arrange them.</summary>
    public string Advise(int seat, string request) => thread.Ask(() => match.Advise(seat, request));

    public void Dispose()
    {
        MatchBeat.Of(clock).Remove(PostStep);
        thread.Post(match.Dispose);
        thread.Post(() => journal?.Dispose());
        thread.Dispose();
    }

    void PostStep()
    {
        // A slow fight must not leave a row of steps behind it.
        if (Interlocked.Exchange(ref stepsPosted, 1) == 0)
            thread.Post(Step);
    }

    void Step()
    {
        Interlocked.Exchange(ref stepsPosted, 0);
        if (result != null)
            return;
        var now = clock.GetTimestamp();
        if (isQuick && !isHeld)
            Happen(MatchEntry.Types.Kind.Skipped);
        else if (!isHeld)
            Update(clock.GetElapsedTime(lastStep, now));
        lastStep = now;
        if (watchers.Count > 0 || links.Any(link => link != null))
            lastPresence = now;
        if (clock.GetElapsedTime(lastPresence, now) > patience)
            PlayToTheEnd();
        else
            TellNews();
    }

    /// <summary>Only a match that began long before somebody watches it has much to catch up on.</summary>
    void Update(TimeSpan elapsed)
    {
        match.Update(hasStepped && elapsed > longestStep ? longestStep : elapsed);
        hasStepped = true;
        if (match.Steps >= lastEntry + StepsPerSecond)
            Happen(MatchEntry.Types.Kind.Moment);
    }

    /// <summary>What a player has done shows before the next step.</summary>
    void AnswerNow() => match.Update(TimeSpan.Zero);

    /// <summary>Plays the rest at once if nobody waits for it but the one who is leaving.</summary>
    void EndUnwatched(int leaving)
    {
        if (result == null && done.All(isDone => isDone) && watchers.Count == 0
            && links.Where((_, seat) => seat != leaving).All(link => link == null))
            PlayToTheEnd();
    }

    void PlayToTheEnd()
    {
        for (var phase = 0; !match.IsOver && phase < MostPhases; phase++)
            match.SkipPhase();
        TellNews();
    }

    void TellNews()
    {
        TellDead();
        if (!match.IsOver || result != null)
            return;
        MatchBeat.Of(clock).Remove(PostStep);
        Pot = MatchReport.PotOf(match, Players);
        result = MatchReport.Of(match, Players);
        Over?.Invoke(result);
    }

    void TellDead()
    {
        for (var seat = 0; seat < done.Length; seat++)
            if (!done[seat] && (match.IsOver || match.State.Players[seat].IsDead))
                TellDone(seat);
    }

    void TellDone(int seat)
    {
        if (done[seat])
            return;
        done[seat] = true;
        if (match.Steps > lastEntry)
            Happen(MatchEntry.Types.Kind.Moment); // the result of this moment counts, also after a restart
        PlayerDone?.Invoke(seat, MatchReport.Of(match, Players), MatchDeeds.Of(match.State.Players[seat]));
    }

    void Send(int seat, byte[] message)
    {
        var link = seat < links.Length ? links[seat] : watchers.GetValueOrDefault(seat).Link;
        link?.Notify(CSMsgID.NtfPassThrough, new CSNtfPassThrough { Data = UnsafeByteOperations.UnsafeWrap(message) });
    }
}
