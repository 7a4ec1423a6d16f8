namespace Mirevo.LocalServer.Features;

/// <summary>Rooms of the cast, so that there is always one to join. Around a player they fill up, and the match begins by itself.</summary>
sealed class CastRoomFeature(TeamList teams, MatchFeature matches, Tables tables, TimeProvider clock) : Feature
{
    const int Count = 6;
    const int MostAtFirst = 5;
    static readonly TimeSpan longest = TimeSpan.FromMinutes(4);
    static readonly TimeSpan shortestPause = TimeSpan.FromSeconds(2), morePause = TimeSpan.FromSeconds(2);
    static readonly PVPMODE[] modes = [PVPMODE.Mirevo, PVPMODE.TeamBattle, PVPMODE.CombatTraining];

    /// <summary>When something happens next in each room: its end, or with players in it, the next guest.</summary>
    readonly Dictionary<Team, DateTimeOffset> next = [];

    public override void Register(Router router) { }

    public override void Tick()
    {
        var now = clock.GetUtcNow();
        foreach (var (team, time) in next.ToList())
        {
            var hasPlayers = team.People.Any();
            if (hasPlayers && time > now + shortestPause + morePause)
                next[team] = now + shortestPause;
            else if (now >= time && !hasPlayers)
            {
                teams.End(team);
                next.Remove(team);
            }
            else if (now >= time && team.People.All(player => player.Room == null))
            {
                next[team] = now + shortestPause + morePause * Random.Shared.NextDouble();
                GoOn(team);
            }
        }
    }

    /// <summary>Somebody looks at the list of rooms.</summary>
    public void Renew()
    {
        while (next.Count < Count)
            next.Add(Open(), clock.GetUtcNow() + longest * (.3 + .7 * Random.Shared.NextDouble()));
    }

    Team Open()
    {
        var guests = Free().Take(2 + Random.Shared.Next(MostAtFirst - 1)).ToList();
        var team = teams.Host(guests[0], PVPMODE.Custom, new TeamOPSetting
        {
            Name = guests[0].Name, Visible = true, InviteAuthority = 1, SubMode = (uint)modes[next.Count % modes.Length], Workshop = new(), LockGroups = { false, false, false },
        });
        foreach (var guest in guests.Skip(1))
            SitDown(team, guest);
        return team;
    }

    /// <summary>Who doesn't sit in a room already.</summary>
    IEnumerable<CastMember> Free() => CastList.Pick(CastList.All.Count, Random.Shared.Next()).Where(member => teams.All.All(team => team.Find(member.Id) == null));

    void GoOn(Team team)
    {
        if (team.Players.Count() < tables.MostOf(PVPMODE.Custom))
        {
            if (Free().FirstOrDefault() is { } guest)
                SitDown(team, guest);
            return;
        }
        if (!team.IsReady || matches.Prepare(team) is not { } begin)
            return;
        foreach (var member in team.Members.Where(member => member.Account != null))
            member.IsReady = false; // who wants another match gets ready again
        begin();
    }

    static void SitDown(Team team, CastMember guest)
    {
        var member = new TeamMember(guest.Id, null, guest) { Slot = team.FirstFreeSlot(), IsReady = true };
        team.Notify(CSMsgID.NtfPlayerJoinTeam, new CSNtfPlayerJoinTeam { TeamId = team.Id, Id = member.Id, Slot = member.Slot });
        team.Members.Add(member);
        team.Notify(CSMsgID.NtfTeamReady, new CSNtfTeamReady { Id = member.Id, IsReady = true });
    }
}
