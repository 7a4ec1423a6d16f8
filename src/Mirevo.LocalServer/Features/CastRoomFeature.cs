namespace Mirevo.LocalServer.Features;

/// <summary>Rooms of the cast, so that there is always one to join. Around a player they fill up, and the match begins by itself.</summary>
sealed class CastRoomFeature(TeamList teams, MatchFeature matches, Admission admission, EntryPrice price, MapCatalogue maps,
    AccountList accounts, ShownMatches shown, Tables tables, TimeProvider clock) : Feature
{
    const int Count = 6;
    const int MostAtFirst = 5;
    const int RoomsOfMap = 2;
    const int WaitingForMap = 4;
    static readonly TimeSpan _longest = TimeSpan.FromMinutes(4);
    static readonly TimeSpan _shortestPause = TimeSpan.FromSeconds(2), _morePause = TimeSpan.FromSeconds(2);
    static readonly TimeSpan _timeToSettle = TimeSpan.FromSeconds(10);
    static readonly PVPMODE[] _modes = [PVPMODE.Mirevo, PVPMODE.TeamBattle, PVPMODE.CombatTraining];

    /// <summary>When something happens next in each room: its end, or with players in it, the next guest.</summary>
    readonly Dictionary<Team, DateTimeOffset> _next = [];

    public override void Register(Router router) { }

    public override void Tick()
    {
        if (teams.All.Count == 0)
        {
            _next.Clear();
            return;
        }
        var now = clock.GetUtcNow();
        foreach (var team in teams.All.Where(IsOpenToAll))
            _next.TryAdd(team, now + _shortestPause);
        foreach (var (team, time) in _next.ToList())
        {
            if (!_next.ContainsKey(team))
                continue; // its guests were needed elsewhere
            var hasPlayers = team.People.Any();
            if (!team.IsHosted && !IsOpenToAll(team))
                _next.Remove(team);
            else if (hasPlayers && time > now + _timeToSettle)
                _next[team] = now + _shortestPause;
            else if (now >= time && !hasPlayers)
                Close(team);
            else if (now >= time && team.People.All(player => !player.IsPlaying))
            {
                _next[team] = now + _shortestPause + _morePause * Random.Shared.NextDouble();
                GoOn(team);
            }
        }
    }

    /// <summary>Somebody looks at the list of rooms.</summary>
    /// <param name="map">Only at those of this player's map; 0 for all.</param>
    public void Renew(int map)
    {
        for (var i = Hosted.Count(team => team.Setting.Workshop.MapId == 0); i < Count; i++)
            Open(PlacesAtFirst(), (uint)_modes[i % _modes.Length], new());
        if (maps.Find(map) is { Variants: var variants })
            for (var i = Hosted.Count(team => team.Setting.Workshop.MapId == map); i < RoomsOfMap; i++)
                Open(PlacesAtFirst(), 0, new() { MapId = map, SubMapId = variants[i % variants.Length].Id });
    }

    /// <summary>A room for a player's map; a new one if none has so many free seats.</summary>
    /// <param name="guest">Who asks, also for the others.</param>
    /// <returns>Null while the whole cast is busy.</returns>
    public Team? Find(WorkshopSetting map, int people, Account guest) =>
        teams.All.FirstOrDefault(team => team is { IsRoom: true, Setting: { Visible: true, Pwd: "" } } && map.Equals(team.Setting.Workshop)
            && !team.Refuses(guest) && team.People.All(player => !player.IsPlaying)
            && team.Players.Count() + people <= tables.MostOf(PVPMODE.Custom))
        ?? Open(Math.Min(WaitingForMap, tables.MostOf(PVPMODE.Custom) - people), 0, map);

    IEnumerable<Team> Hosted => _next.Keys.Where(team => team.IsHosted);

    /// <summary>A room that a player has opened for a map: such rooms have no computer players.</summary>
    static bool IsOpenToAll(Team team) =>
        team is { IsRoom: true, IsHosted: false, Setting: { Visible: true, Pwd: "", Workshop.MapId: not 0 } } && !IsDear(team);

    static bool IsDear(Team team) => team.HasStakes && team.Setting.Bounty.CurrencyMin > Stakes.MostOfCast;

    static int PlacesAtFirst() => 2 + Random.Shared.Next(MostAtFirst - 1);

    Team? Open(int places, uint mode, WorkshopSetting map)
    {
        var guests = Guests(places);
        if (guests.Count == 0)
            return null;
        var team = teams.Host(guests[0], PVPMODE.Custom, new TeamOPSetting
        {
            Name = guests[0].Name, Visible = true, InviteAuthority = 1, SubMode = mode, Workshop = map,
            LockGroups = { false, false, false }, Bounty = maps.Find(map.MapId)?.Find(map.SubMapId)?.Bounty,
        });
        foreach (var guest in guests.Skip(1))
            teams.SitDown(team, guest);
        team.StakeForCast();
        _next.Add(team, clock.GetUtcNow() + _longest * (.3 + .7 * Random.Shared.NextDouble()));
        return team;
    }

    void Close(Team team)
    {
        teams.End(team);
        _next.Remove(team);
    }

    /// <summary>Rooms without players end early if everybody sits somewhere.</summary>
    List<CastMember> Guests(int wanted)
    {
        while (Free().Count() < wanted && Hosted.FirstOrDefault(team => !team.People.Any()) is { } idle)
            Close(idle);
        return [.. Free().Take(wanted)];
    }

    /// <summary>Nobody sits in two rooms, however few are left.</summary>
    IEnumerable<CastMember> Free() => shown.Free().Where(member => !teams.Has(member.Id));

    void GoOn(Team team)
    {
        if (team.Players.Count() < tables.MostOf(PVPMODE.Custom) - (team.IsHosted ? 0 : teams.CountGuests(accounts, team)))
        {
            if (Guests(1) is [var guest])
                teams.SitDown(team, guest);
            return;
        }
        if (!team.IsHosted)
            return; // its captain says when
        if (team.Players.Any(static player => !player.HasSettled))
        {
            team.Members.ForEach(static member => member.HasSettled = true);
            _next[team] = clock.GetUtcNow() + _timeToSettle;
        }
        else if (team.IsReady && admission.Check(team, team.Mode) == RESULT.Success && price.IsThere(team))
            matches.Prepare(team)?.Invoke();
    }
}
