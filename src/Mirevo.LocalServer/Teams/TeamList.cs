using System.Security.Cryptography;

namespace Mirevo.LocalServer.Teams;

/// <summary>The teams of the lobby. A player is in one at a time.</summary>
sealed class TeamList
{
    readonly Dictionary<uint, Team> teams = [];

    /// <summary>Six digits, and others at every start: a client that returns to its old team must not land in a stranger's.</summary>
    uint lastId = (uint)RandomNumberGenerator.GetInt32(100_000, 900_000);

    public IReadOnlyCollection<Team> All => teams.Values;

    public Team? Find(uint id) => teams.GetValueOrDefault(id);

    /// <summary>People who could still come. The cast leaves them a seat.</summary>
    public int CountGuests(AccountList accounts, Team team) =>
        accounts.All.Count(other => other is { Lobby: not null, IsPlaying: false } && Of(other) != team);

    public Team? Of(Account account) => teams.Values.FirstOrDefault(team => team.Find(account.Id) != null);

    public Team Create(Account captain, PVPMODE mode, TeamOPSetting? setting)
    {
        Leave(captain);
        var team = new Team(++lastId, mode, setting) { Captain = captain.Id };
        team.Members.Add(new TeamMember(captain.Id, captain, null)
        {
            IsReady = true,
            // Whoever opens a room with onlookers wants to arrange it first.
            Group = team is { IsRoom: true, Setting.TeamType: TEAMTYPE.Observer } ? TEAMGROUP.TypeObserver : TEAMGROUP.TypeCompetotpr,
        });
        teams.Add(team.Id, team);
        return team;
    }

    /// <summary>Somebody of the cast opens a room or a team.</summary>
    public Team Host(CastMember captain, PVPMODE mode, TeamOPSetting? setting)
    {
        var team = new Team(++lastId, mode, setting) { Captain = captain.Id };
        team.Members.Add(new TeamMember(captain.Id, null, captain) { IsReady = true });
        teams.Add(team.Id, team);
        return team;
    }

    /// <summary>Without a captain: something else begins the match.</summary>
    public Team Gather(PVPMODE mode, IEnumerable<CastMember> cast)
    {
        var team = new Team(++lastId, mode, null);
        team.Members.AddRange(cast.Select(member => new TeamMember(member.Id, null, member)));
        teams.Add(team.Id, team);
        return team;
    }

    public void End(Team team) => teams.Remove(team.Id);

    public void Leave(Account account)
    {
        if (Of(account) is { } team)
            Remove(team, team.Find(account.Id)!);
    }

    /// <summary>Tells the others. Without people the team ends.</summary>
    public void Remove(Team team, TeamMember member)
    {
        team.Members.Remove(member);
        team.Stakes.Remove(member.Id);
        if (!team.People.Any() && !team.IsHosted)
        {
            teams.Remove(team.Id);
            return;
        }
        if (member.Id == team.Captain)
            team.Captain = team.People.First().Id;
        team.Notify(CSMsgID.NtfPlayerLeaveTeam, new CSNtfPlayerLeaveTeam { TeamId = team.Id, Id = member.Id, Captain = team.Captain });
    }
}
