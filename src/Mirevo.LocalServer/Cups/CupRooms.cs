using Mirevo.LocalServer.Features;

namespace Mirevo.LocalServer.Cups;

/// <summary>Lets the groups of a cup meet before their matches.</summary>
sealed class CupRooms(CupCalendar calendar, CupBook book, CupDraw draw, MatchFeature matches, BattleList battles, Searches searches,
    Admission admission, TeamList teams, AccountList accounts, People people, Announcements announcements, ServerThread thread,
    TimeProvider clock)
{
    const int SecondsBetweenCalls = 60;

    static readonly TimeSpan _patience = TimeSpan.FromMinutes(5), _timeToReady = TimeSpan.FromSeconds(1),
        _moreTimeToReady = TimeSpan.FromSeconds(3);

    readonly Dictionary<Team, CupRoom> _rooms = [];

    /// <summary>Of those who are awaited, whoever comes and goes in the room.</summary>
    readonly Pauses _calls = new(clock, SecondsBetweenCalls);

    /// <summary>A group's match begins without one of its players, who could have come.</summary>
    public event Action<Account, MatchKind>? Missed;

    public RESULT Enter(Account account, CSReqJoinTeam request, CSRspJoinTeam response)
    {
        var refusal = book.CheckNow(account.Save, request.TournamentID, inRoom: true, out var kind);
        if (refusal != RESULT.Success)
            return refusal;
        refusal = admission.Check([account], kind.Mode);
        if (refusal != RESULT.Success)
            return refusal switch
            {
                RESULT.TeamPvping => RESULT.TournamentPvpRunning,
                RESULT.PlayerBePunished => RESULT.TournamentPunish,
                _ => refusal,
            };
        var entry = account.Save.Cups[kind.Cup];
        if (CupDraw.GroupOf(account, kind.Cup) == null && account.Room?.Kind.Cup == kind.Cup)
            return RESULT.TournamentPvpRunning; // others still play for who goes on
        var (team, room) = Find(account, kind);
        if (team == null)
        {
            var last = calendar.EndOf(entry.Round)!.Value - CountDownOf(kind);
            if (clock.GetUtcNow() >= last)
                return RESULT.TournamentRoundBeyondTime;
            if (CupDraw.GroupOf(account, kind.Cup) == null)
                draw.Begin(entry);
            draw.ReplaceBusy(account, kind.Cup);
            (team, room) = Open(kind, [.. CupDraw.GroupOf(account, kind.Cup)!.Players.Keys], last);
        }
        if (room!.Calls.Remove(account.Id, out var endCall))
            endCall();
        if (team.Find(account.Id) == null)
            teams.Join(team, new TeamMember(account.Id, account, null));
        Call(team, room);
        (response.TeamId, response.Mode, response.JoinType, response.VoiceId) =
            (team.Id, team.Mode, JOINTEAMTYPE.Tournament, team.VoiceId);
        response.Ids.Add(team.Members.Select(member => member.Id));
        response.ReadyIds.Add(team.Members.Where(member => member.IsReady).Select(member => member.Id));
        response.RoomInfo = new TournamentRoom
        {
            GameStartTime = (ulong)(room.Begin ?? room.Latest).ToUnixTimeSeconds(),
            MaxPlayerCount = room.Seats.Count,
            PlayerDatas = { Lineup.Describe(Seat(team, room), people, account.Save) },
            TournamentID = kind.Cup,
            ClassID = entry.EnrollClass,
            RoundID = entry.Round,
            GroupIndex = entry.GroupIdx,
        };
        return RESULT.Success;
    }

    /// <summary>After a new login the player stands in the lobby. Who is back enters again, and the others wait.</summary>
    public void Leave(Account account)
    {
        if (Holds(account))
            teams.Leave(account);
    }

    /// <summary>Whoever waits in such a room sees no invitations.</summary>
    public bool Holds(Account account) => teams.Of(account) is { } team && _rooms.ContainsKey(team);

    public bool IsOpen(Account account, ulong cup) =>
        teams.Of(account) is { } team && _rooms.TryGetValue(team, out var room) && room.Kind.Cup == cup;

    /// <summary>Begins the matches of those who are ready.</summary>
    public void Tick()
    {
        var now = clock.GetUtcNow();
        foreach (var (team, room) in _rooms.ToList())
            if (teams.Find(team.Id) == null)
                Close(team, room); // everybody has left
            else if (now < room.Latest && IsWaiting(team, room))
            {
                Count(team, room, null);
                Call(team, room);
            }
            else if (room.Begin == null)
                Count(team, room, now + CountDownOf(room.Kind));
            else if (now >= room.Begin)
                Start(team, room);
    }

    void Call(Team team, CupRoom room)
    {
        foreach (var id in room.Seats)
            if (team.Find(id) == null && !room.Calls.ContainsKey(id) && IsAwaited(id, room) && _calls.TryBegin(id, CHATTYPE.Invite, out _))
                room.Calls[id] = announcements.TellAwaited(accounts.Find(id)!, team.People.First().Save.UsrName, room.Latest);
    }

    /// <summary>The players can't know whom the match waits for.</summary>
    static void Count(Team team, CupRoom room, DateTimeOffset? begin)
    {
        if (begin == room.Begin)
            return;
        room.Begin = begin;
        team.Notify(CSMsgID.NtfTngameEnd, new CSNtfTNGameEnd { TournamentID = room.Kind.Cup, TournamentGameID = room.Kind.CupGame,
            NextGameStartTime = (begin ?? room.Latest).ToUnixTimeSeconds() });
    }

    void Close(Team team, CupRoom room)
    {
        _rooms.Remove(team);
        foreach (var endCall in room.Calls.Values)
            endCall();
    }

    void Start(Team team, CupRoom room)
    {
        var players = Seat(team, room);
        Close(team, room);
        teams.End(team);
        matches.Open(room.Kind, players);
        foreach (var account in team.People)
            account.Notify(CSMsgID.NtfPlayerLeaveTeam, new CSNtfPlayerLeaveTeam { TeamId = team.Id, Id = account.Id });
        foreach (var absent in room.Seats.Where(id => team.Find(id) == null).Select(accounts.Find).OfType<Account>())
            if (!room.Seats.All(id => CupDraw.GroupOf(absent, room.Kind.Cup)?.Players.ContainsKey(id) == true))
                continue; // was faster, and plays with others
            else if (absent.Lobby == null || searches.IsBusy(absent))
                draw.Release(absent, room.Kind.Cup);
            else
                Missed?.Invoke(absent, room.Kind);
        foreach (var (id, player) in room.Seats.Zip(players))
            if (team.Find(id) == null)
                draw.Replace(id, player.Cast!.Id, team.People.First(), room.Kind.Cup);
    }

    /// <summary>The room of the own group, or of others who have a place for the player.</summary>
    (Team? Team, CupRoom? Room) Find(Account account, MatchKind kind)
    {
        var open = _rooms.Where(pair => pair.Value.Kind == kind
            && teams.Find(pair.Key.Id) != null).ToList(); // it ends with its last guest, who may be back at once
        foreach (var (team, room) in open)
            if (room.Seats.Contains(account.Id))
                return (team, room);
        foreach (var (team, room) in open)
            if (draw.TryJoin(account, team.People.First(), kind.Cup))
            {
                room.Seats = [.. CupDraw.GroupOf(account, kind.Cup)!.Players.Keys];
                foreach (var member in team.Members.FindAll(member => !room.Seats.Contains(member.Id)))
                    teams.Remove(team, member);
                return (team, room);
            }
        return default;
    }

    /// <param name="last">When the match can still begin.</param>
    (Team Team, CupRoom Room) Open(MatchKind kind, IReadOnlyList<string> seats, DateTimeOffset last)
    {
        var team = teams.Gather(kind.Mode, seats.Except(battles.ComputerPlayers).Select(CastList.Find).OfType<CastMember>());
        foreach (var member in team.Members)
            thread.PostLater(() => team.SetReady(member.Id, true), _timeToReady + _moreTimeToReady * Random.Shared.NextDouble(), clock);
        var latest = clock.GetUtcNow() + _patience;
        var room = new CupRoom(kind, latest < last ? latest : last) { Seats = seats };
        _rooms.Add(team, room);
        return (team, room);
    }

    TimeSpan CountDownOf(MatchKind kind) => TimeSpan.FromSeconds(calendar.Game(kind.CupGame)?.GameStartCountDown ?? 0);

    /// <summary>Others of the cast sit down for those who are missing, or still play for somebody who is a round behind.</summary>
    List<Participant> Seat(Team team, CupRoom room)
    {
        var others = new Queue<CastMember>(draw.FreeCast(room.Kind.Cup).Except(room.Seats).Select(CastList.Find).OfType<CastMember>());
        return [.. room.Seats.Select((id, seat) => team.Find(id) is { } member
            ? new Participant(member.Account, member.Cast, (uint)seat + 1)
            : new Participant(null, others.Dequeue(), (uint)seat + 1))];
    }

    bool IsWaiting(Team team, CupRoom room) =>
        !team.Members.TrueForAll(member => member.IsReady) || room.Seats.Any(id => team.Find(id) == null && IsAwaited(id, room));

    bool IsAwaited(string id, CupRoom room) => accounts.Find(id) is { Lobby: not null } account && !searches.IsBusy(account)
        && book.Check(account.Save, room.Kind.Cup, inRoom: true, out var next) == RESULT.Success && next == room.Kind;
}
