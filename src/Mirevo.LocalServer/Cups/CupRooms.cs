using Mirevo.LocalServer.Features;

namespace Mirevo.LocalServer.Cups;

/// <summary>Draws the groups of a cup and lets them meet before their matches. People always share a group.</summary>
sealed class CupRooms(CupCalendar calendar, CupBook book, CastCups alone, BattleData data, MatchFeature matches,
    TeamList teams, AccountList accounts, People people, ServerThread thread, TimeProvider clock)
{
    const int GroupSize = 8;
    static readonly TimeSpan patience = TimeSpan.FromMinutes(5), timeToReady = TimeSpan.FromSeconds(1),
        moreTimeToReady = TimeSpan.FromSeconds(3);

    readonly Dictionary<Team, CupRoom> rooms = [];

    /// <summary>Raised when somebody's groups have changed, except for those of a new round: the end of the old one tells them.</summary>
    public event Action<Account>? Drawn;

    public RESULT Enter(Account account, CSReqJoinTeam request, CSRspJoinTeam response)
    {
        var refusal = book.CheckNow(account.Save, request.TournamentID, inRoom: true, out var kind);
        if (refusal != RESULT.Success)
            return refusal;
        if (matches.IsBusy(account))
            return RESULT.TournamentPvpRunning;
        var entry = account.Save.Cups[kind.Cup];
        if (GroupOf(account, kind.Cup) == null)
            DrawFirst(entry);
        var (team, room) = rooms.FirstOrDefault(pair => pair.Value.Kind == kind && pair.Value.Seats.Contains(account.Id));
        if (team == null)
            (team, room) = Open(kind, [.. GroupOf(account, kind.Cup)!.Players.Keys]);
        if (team.Find(account.Id) == null)
        {
            teams.Leave(account);
            team.Notify(CSMsgID.NtfPlayerJoinTeam, new CSNtfPlayerJoinTeam { TeamId = team.Id, Id = account.Id });
            team.Members.Add(new TeamMember(account.Id, account, null));
        }
        (response.TeamId, response.Mode, response.JoinType) = (team.Id, team.Mode, JOINTEAMTYPE.Tournament);
        response.Ids.Add(team.Members.Select(member => member.Id));
        response.ReadyIds.Add(team.Members.Where(member => member.IsReady).Select(member => member.Id));
        response.RoomInfo = new TournamentRoom
        {
            GameStartTime = (ulong)room!.Latest.ToUnixTimeSeconds(),
            MaxPlayerCount = room.Seats.Count,
            PlayerDatas = { Lineup.Describe(Seat(team, room), people, account.Save) },
            TournamentID = kind.Cup,
            ClassID = entry.EnrollClass,
            RoundID = entry.Round,
            GroupIndex = entry.GroupIdx,
        };
        return RESULT.Success;
    }

    public bool IsOpen(Account account, ulong cup) =>
        teams.Of(account) is { } team && rooms.TryGetValue(team, out var room) && room.Kind.Cup == cup;

    /// <summary>Begins the matches of those who are ready.</summary>
    public void Tick()
    {
        var now = clock.GetUtcNow();
        alone.Tick();
        foreach (var (team, room) in rooms.ToList())
            if (teams.Find(team.Id) == null)
                rooms.Remove(team); // everybody has left
            else if (now < room.Latest && IsWaiting(team, room))
                room.Begin = null;
            else if (room.Begin == null)
                room.Begin = now.AddSeconds(calendar.Game(room.Kind.CupGame)?.GameStartCountDown ?? 0);
            else if (now >= room.Begin)
                Start(team, room);
    }

    /// <summary>
    /// Keeps those together who have more matches in a round. After the last one the other groups play theirs, beside the lobby, and the
    /// next round is drawn of those who go on. Without players among them the cast goes on alone.
    /// </summary>
    public void DrawNext(IReadOnlyList<Account> played, MatchKind kind, CSDTPvpCampResult result)
    {
        var players =
            played.Where(account => book.Check(account.Save, kind.Cup, inRoom: true, out _) == RESULT.Success).ToList();
        if (calendar.Find(kind.Cup) is not { } cup || calendar.DivisionOf(cup) is not { } division
            || division.TournamentRoundIds.Select(calendar.Round)
            .FirstOrDefault(round => round?.TournamentGamesIds.Contains(kind.CupGame) == true) is not { } round)
            return;
        if (round.TournamentGamesIds[^1] != kind.CupGame)
        {
            var all = result.Camp.SelectMany(camp => camp.PlayerStat).Select(player => player.Id);
            if (players.Count > 0 && GroupOf(players[0], kind.Cup) == null)
                Draw(kind.Cup, round.TournamentRoundId, PeopleFirst(players, all), players);
            return;
        }
        if (cup.BattleGroupDistribution != BATTLEGROUPTYPE.BattlegroupFixed
            || division.TournamentRoundIds.SkipWhile(id => id != round.TournamentRoundId).Skip(1).ToList() is not [var next, ..] left
            || played[0].Save.Cups.GetValueOrDefault(kind.Cup) is not { } entry)
            return;
        var groups =
            CupBook.StateOf(entry, entry.EnrollClass).Groups.Values.Where(group => group.Players.Values.First() == round.TournamentRoundId)
            .Select(group => group.Players.Keys.ToList()).Where(group => !group.Contains(played[0].Id)).ToList();
        var goOn = CupBook.PlacesToGoOn(round);
        var best = result.Camp.SelectMany(camp => camp.PlayerStat).Select(player => player.Id).Take(goOn)
            .Except(players.Select(account => account.Id)).ToList();
        Task.Run(() =>
        {
            var others = groups.SelectMany(
                group => CastMatch.Play(data, kind.Mode, Random.Shared.Next()).Take(goOn).Select(seat => group[seat])).ToList();
            thread.Post(() =>
            {
                if (players.Count > 0)
                    Draw(kind.Cup, next, PeopleFirst(players, best.Concat(others)), played, isNext: true);
                else
                    alone.PlayRest([.. left.Select(id => new TournamentDesc
                        { TournamentID = kind.Cup, TNClass = division.TournamentClassId, TNClassRound = id })],
                        CastFor(best.Concat(others)), (begun, ids) => Draw(kind.Cup, begun, ids, played, isNext: true));
            });
        });
    }

    /// <summary>Somebody of the cast for everybody who isn't of it, and has left early.</summary>
    static List<CastMember> CastFor(IEnumerable<string> ids)
    {
        var members = ids.Select(CastList.Find).ToList();
        var others = new Queue<CastMember>(CastList.All.Except(members.OfType<CastMember>()));
        return [.. members.Select(member => member ?? others.Dequeue())];
    }

    void Start(Team team, CupRoom room)
    {
        var players = Seat(team, room);
        rooms.Remove(team);
        teams.End(team);
        foreach (var account in team.People)
            account.Notify(CSMsgID.NtfPlayerLeaveTeam, new CSNtfPlayerLeaveTeam { TeamId = team.Id, Id = account.Id });
        matches.Open(room.Kind, players);
    }

    (Team Team, CupRoom Room) Open(MatchKind kind, IReadOnlyList<string> seats)
    {
        var team = teams.Gather(kind.Mode, seats.Select(CastList.Find).OfType<CastMember>());
        foreach (var member in team.Members)
            thread.PostLater(() =>
            {
                member.IsReady = true;
                team.Notify(CSMsgID.NtfTeamReady, new CSNtfTeamReady { Id = member.Id, IsReady = true });
            }, timeToReady + moreTimeToReady * Random.Shared.NextDouble(), clock);
        var room = new CupRoom(kind, seats, clock.GetUtcNow() + patience);
        rooms.Add(team, room);
        return (team, room);
    }

    /// <summary>Others of the cast sit down for those who are missing.</summary>
    static List<Participant> Seat(Team team, CupRoom room)
    {
        var others = new Queue<CastMember>(CastList.All.Where(member => !room.Seats.Contains(member.Id)));
        return [.. room.Seats.Select((id, seat) => team.Find(id) is { Account: { } account }
            ? new Participant(account, null, (uint)seat + 1)
            : new Participant(null, CastList.Find(id) ?? others.Dequeue(), (uint)seat + 1))];
    }

    bool IsWaiting(Team team, CupRoom room) =>
        !team.Members.TrueForAll(member => member.IsReady) || room.Seats.Any(id => team.Find(id) == null && IsAwaited(id, room));

    bool IsAwaited(string id, CupRoom room) => accounts.Find(id) is { Lobby: not null } account && !matches.IsBusy(account)
        && book.Check(account.Save, room.Kind.Cup, inRoom: true, out var next) == RESULT.Success && next == room.Kind;

    static CSDTBattleGroup? GroupOf(Account account, ulong cup) => account.Save.Cups.GetValueOrDefault(cup) is { Enroll: true } entry
        ? CupBook.StateOf(entry,
            entry.EnrollClass).Groups.Values.FirstOrDefault(group => group.Players.GetValueOrDefault(account.Id) == entry.Round) : null;

    /// <summary>Everybody who has signed up and is there begins together.</summary>
    void DrawFirst(CSDTTournament entry)
    {
        var players = accounts.All.Where(other => other.Lobby != null && other.Save.Cups.GetValueOrDefault(entry.Id)?.Round == entry.Round
            && GroupOf(other, entry.Id) == null).ToList();
        Draw(entry.Id, entry.Round, PeopleFirst(players, CupBook.CastOf(entry.Id, PlayersIn(entry) - players.Count)), players);
    }

    /// <summary>Each round has half of the groups of the one before.</summary>
    int PlayersIn(CSDTTournament entry) => calendar.Find(entry.Id) is { } cup && calendar.DivisionOf(cup) is { } division
        ? Math.Max(GroupSize, division.PlayerMaxLimit >> division.TournamentRoundIds.IndexOf(entry.Round)) : GroupSize;

    /// <summary>So they share a group.</summary>
    static IEnumerable<string> PeopleFirst(IEnumerable<Account> players, IEnumerable<string> all) =>
        players.Select(account => account.Id).Union(all);

    /// <param name="told">Also those who are out see who goes on.</param>
    /// <param name="isNext">Another round has ended with it.</param>
    void Draw(ulong cup, ulong round, IEnumerable<string> ids, IEnumerable<Account> told, bool isNext = false)
    {
        if (calendar.Find(cup) == null)
            return; // midnight has come while the other groups were playing
        List<CSDTBattleGroup> drawn =
            [.. ids.Chunk(GroupSize).Select(group => new CSDTBattleGroup { Players = { group.ToDictionary(id => id, _ => round) } })];
        foreach (var account in told)
        {
            if (account.Save.Cups.GetValueOrDefault(cup) is not { Enroll: true } entry || isNext && entry.RankInfo.Count == 0)
                continue; // has begun anew
            if (entry.Round == round && GroupOf(account, cup) != null)
                continue; // was faster than the other groups, and has a room
            var added = File(account, cup, drawn);
            if (isNext)
                account.Notify(CSMsgID.NtfRoundEnd, new CSNtfTournamentRoundEnd { TournamentId = cup, ClassId = entry.EnrollClass,
                    RoundId = calendar.RoundBefore(round), Groups = { added } });
            else
                Drawn?.Invoke(account);
        }
    }

    /// <returns>By the numbers that they have for this player.</returns>
    static Dictionary<uint, CSDTBattleGroup> File(Account account, ulong cup, List<CSDTBattleGroup> drawn)
    {
        Dictionary<uint, CSDTBattleGroup> added = [];
        account.Change(() =>
        {
            var entry = account.Save.Cups[cup];
            var groups = CupBook.StateOf(entry, entry.EnrollClass).Groups;
            var first = groups.Keys.DefaultIfEmpty().Max() + 1;
            for (var i = 0; i < drawn.Count; i++)
                added.Add(first + (uint)i, drawn[i]);
            groups.Add(added);
            if (drawn.FindIndex(group => group.Players.ContainsKey(account.Id)) is >= 0 and var own)
                entry.GroupIdx = (int)first + own;
            return RESULT.Success;
        });
        return added;
    }
}
