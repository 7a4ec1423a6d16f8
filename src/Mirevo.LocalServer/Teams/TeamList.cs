using System.Security.Cryptography;

namespace Mirevo.LocalServer.Teams;

/// <summary>The teams of the lobby. A player is in one at a time.</summary>
sealed class TeamList
{
    readonly Dictionary<uint, Team> _teams = [];

    /// <summary>Six digits, and others at every start: a client that returns to its old team must not land in a stranger's.</summary>
    uint _lastId = (uint)RandomNumberGenerator.GetInt32(100_000, 900_000);

    /// <summary>
    /// Somebody comes or goes, or something else is to be played. Raised before it happens, with the people whom it concerns and the id of
    /// whoever does it.
    /// </summary>
    public event Action<IReadOnlyCollection<Account>, string>? Changing;

    public IReadOnlyCollection<Team> All => _teams.Values;

    public Team? Find(uint id) => _teams.GetValueOrDefault(id);

    /// <summary>People who could still come. The cast leaves them a seat.</summary>
    public int CountGuests(AccountList accounts, Team team) =>
        accounts.All.Count(other => other is { Lobby: not null, IsPlaying: false } && Of(other) != team);

    /// <summary>Whether somebody of the cast or a player sits in any of them.</summary>
    public bool Has(string id) => _teams.Values.Any(team => team.Find(id) != null);

    public Team? Of(Account account) => _teams.Values.FirstOrDefault(team => team.Find(account.Id) != null);

    public Team Create(Account captain, PVPMODE mode, TeamOPSetting? setting)
    {
        Leave(captain);
        Changing?.Invoke([captain], captain.Id);
        var team = new Team(++_lastId, mode, setting) { Captain = captain.Id };
        team.Members.Add(new TeamMember(captain.Id, captain, null)
        {
            IsReady = true,
            // Whoever opens a room with onlookers wants to arrange it first.
            Group = team is { IsRoom: true, Setting.TeamType: TEAMTYPE.Observer } ? TEAMGROUP.TypeObserver : TEAMGROUP.TypeCompetotpr,
        });
        _teams.Add(team.Id, team);
        return team;
    }

    /// <summary>Somebody of the cast opens a room or a team.</summary>
    public Team Host(CastMember captain, PVPMODE mode, TeamOPSetting? setting)
    {
        var team = new Team(++_lastId, mode, setting) { Captain = captain.Id };
        team.Members.Add(new TeamMember(captain.Id, null, captain) { IsReady = true });
        _teams.Add(team.Id, team);
        return team;
    }

    /// <summary>Without a captain: something else begins the match.</summary>
    public Team Gather(PVPMODE mode, IEnumerable<CastMember> cast)
    {
        var team = new Team(++_lastId, mode, null);
        team.Members.AddRange(cast.Select(member => new TeamMember(member.Id, null, member)));
        _teams.Add(team.Id, team);
        return team;
    }

    public void End(Team team) => _teams.Remove(team.Id);

    /// <summary>Tells the others. Who was in another team leaves it.</summary>
    public void Join(Team team, TeamMember member)
    {
        if (member.Account != null)
            Leave(member.Account);
        Changing?.Invoke([.. team.People, .. member.Account is { } account ? [account] : Array.Empty<Account>()], member.Id);
        if (member.Group == TEAMGROUP.TypeCompetotpr)
            member.Slot = team.FirstFreeSlot();
        team.Notify(CSMsgID.NtfPlayerJoinTeam,
            new CSNtfPlayerJoinTeam { TeamId = team.Id, Id = member.Id, Slot = member.Slot, GroupId = member.Group });
        team.Members.Add(member);
    }

    /// <summary>The cast never has to think.</summary>
    public void SitDown(Team team, CastMember guest)
    {
        Join(team, new TeamMember(guest.Id, null, guest) { IsReady = true });
        team.Notify(CSMsgID.NtfTeamReady, new CSNtfTeamReady { Id = guest.Id, IsReady = true });
        team.StakeForCast();
    }

    public void Switch(Team team, PVPMODE mode, TeamOPSetting setting)
    {
        Changing?.Invoke([.. team.People], team.Captain);
        team.Switch(mode, setting);
    }

    /// <summary>Another map, or other rules.</summary>
    public void Set(Team team, TeamOPSetting setting)
    {
        Changing?.Invoke([.. team.People], team.Captain);
        if (!Equals(team.Setting.Bounty, setting.Bounty))
            team.Stakes.Clear();
        team.Setting = setting;
    }

    public void Leave(Account account)
    {
        if (Of(account) is { } team)
            Remove(team, team.Find(account.Id)!);
    }

    /// <summary>Tells the others. Without people the team ends.</summary>
    public void Remove(Team team, TeamMember member)
    {
        Changing?.Invoke([.. team.People], member.Id);
        team.Members.Remove(member);
        team.Stakes.Remove(member.Id);
        if (!team.People.Any() && !team.IsHosted)
        {
            _teams.Remove(team.Id);
            return;
        }
        if (member.Id == team.Captain)
            team.HandOver(member, team.Members.First(static other => other.Account != null));
        team.Notify(CSMsgID.NtfPlayerLeaveTeam, new CSNtfPlayerLeaveTeam { TeamId = team.Id, Id = member.Id, Captain = team.Captain });
    }
}
