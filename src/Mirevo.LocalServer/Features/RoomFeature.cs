namespace Mirevo.LocalServer.Features;

/// <summary>Custom rooms: settings, seats and computer players. A change counts when everybody in the room is told.</summary>
sealed class RoomFeature(TeamList teams, Tables tables, CastRoomFeature castRooms, ShownMatches shown) : Feature
{
    const int LongestName = 40, MostBytes = 1000;

    public override void Register(Router router)
    {
        router.On<CSReqSetTeamMode, CSRspSetTeamMode>(MakeRoom);
        router.On<CSReqSearchTeam, CSRspSearchTeam>(Search);
        router.On<CSReqOBTeamInfo, CSRspOBTeamInfo>((_, request, response) =>
        {
            castRooms.Renew(request.MapID);
            response.BaseInfo.Add(
                teams.All.Where(team => team is { IsRoom: true, Setting.Visible: true }
                    && (request.MapID == 0 || team.Setting.Workshop?.MapId == request.MapID)).Select(Describe));
            return RESULT.Success;
        });
        router.On<CSReqAddAiToTeam, CSRspAddAiToTeam>(AddComputerPlayer);
        router.On<CSReqTeamOP, Nothing>(Operate);
    }

    public static bool IsProper(TeamOPSetting setting) =>
        (setting.Name == "" || Texts.IsHeading(setting.Name, LongestName)) && (setting.Pwd == "" || Texts.IsPlain(setting.Pwd, LongestName))
        && Stakes.IsProper(setting.Bounty) && setting.CalculateSize() <= MostBytes;

    RESULT MakeRoom(Account account, CSReqSetTeamMode request, CSRspSetTeamMode response)
    {
        if (teams.Of(account) is not { } team || team.Captain != account.Id || request.Setting == null || !IsProper(request.Setting))
            return RESULT.Fail;
        if (team.Members.Count(member => !member.IsAi) > tables.MostOf(request.Mode))
            return RESULT.TeamPlayersFull;
        teams.Switch(team, request.Mode, request.Setting);
        account.Lobby!.AfterResponse += team.TellMode;
        account.Lobby.AfterResponse += team.AskAgain;
        return RESULT.Success;
    }

    RESULT Search(Account account, CSReqSearchTeam request, CSRspSearchTeam response)
    {
        if (teams.Find(request.TeamId) is not { IsRoom: true } team)
            return RESULT.Success; // without a room in the response
        response.BaseInfo = Describe(team);
        response.Captain = team.Captain;
        response.PlayerNum = (uint)response.BaseInfo.CompetotperNum;
        return RESULT.Success;
    }

    TeamBaseInfo Describe(Team team) => new()
    {
        Name = team.Find(team.Captain)?.Name ?? "",
        TeamId = team.Id,
        Mode = team.Mode,
        CompetotperNum = team.Players.Count(),
        CompetotperTotalNum = (int)Seats,
        HasPwd = team.Setting.Pwd != "",
        SubMode = (int)team.Setting.SubMode,
        WSSetting = team.Setting.Workshop ?? new(), // clients hide rooms without it
        Bounty = team.Setting.Bounty,
        BountyTotal = team.Stakes.Values.Sum(),
    };

    uint Seats => tables.Modes.Datas.FirstOrDefault(row => row.Mode == PVPMODE.Custom)?.PlayerNum ?? 8;

    /// <summary>A negative slot leaves the choice to the server.</summary>
    RESULT AddComputerPlayer(Account account, CSReqAddAiToTeam request, CSRspAddAiToTeam response)
    {
        if (teams.Of(account) is not { HasComputerPlayers: true } team || team.Captain != account.Id)
            return RESULT.Fail;
        var slot = request.Slot < 0 ? team.FirstFreeSlot() : (uint)request.Slot;
        if (slot >= Seats || team.Members.Any(member => member.IsAt(TEAMGROUP.TypeCompetotpr, slot)))
            return RESULT.TeamPlayersFull;
        var cast = shown.Free().First(cast => team.Members.All(member => member.Cast != cast));
        var player = new TeamMember($"AI_{cast.Number}", null, cast) { Slot = slot, IsReady = true };
        team.Members.Add(player);
        team.Notify(CSMsgID.NtfPlayerJoinTeam, new CSNtfPlayerJoinTeam { TeamId = team.Id, Id = player.Id, IsAI = true, Slot = slot });
        return RESULT.Success;
    }

    RESULT Operate(Account account, CSReqTeamOP request, Nothing response)
    {
        if (request.OP is not { } change || teams.Of(account) is not { } team
            || !team.IsRoom && change is not { Type: TEAMOP.Setting, Setting.Workshop.MapId: not 0 })
            return RESULT.Fail; // a team that is no room has nothing but its map
        change.PID = account.Id;
        var news = new CSNtfTeamOP { OP = change };
        var played = (team.Setting.SubMode, team.Setting.Workshop);
        var isCaptain = team.Captain == account.Id;
        var isDone = change.Type switch
        {
            TEAMOP.SelfSwitchGroup => change.SelfChangeGroup is { } to && Move(team, account.Id, to.GroupId, to.Slot),
            TEAMOP.BetOnBounty => change.BetOnBounty is { } stake && team.TryStake(account, stake.Num),
            TEAMOP.Setting => isCaptain && change.Setting is { } setting && Set(team, setting),
            TEAMOP.ChangeName => isCaptain && change.ChangeName is { } name && Rename(team, name.Name),
            TEAMOP.Appointleader => isCaptain && change.AppointLeader is { } leader && Appoint(team, leader.Pid),
            TEAMOP.SwitchGroup => isCaptain && change.ChangeGroup is { } to && Move(team, to.Pid, to.GroupId, to.Slot),
            TEAMOP.SwitchSlot => isCaptain && change.SwitchSlot is { } seats && Swap(team, seats),
            TEAMOP.RefreshSlot => isCaptain && Shuffle(team, news),
            _ => false,
        };
        if (!isDone)
            return RESULT.Fail;
        account.Lobby!.AfterResponse += () => team.Notify(CSMsgID.NtfTeamOp, news);
        if (change.Type == TEAMOP.Setting)
            account.Lobby.AfterResponse += played.Equals((team.Setting.SubMode, team.Setting.Workshop)) ? team.StakeForCast : team.AskAgain;
        return RESULT.Success;
    }

    bool Set(Team team, TeamOPSetting setting)
    {
        if (!IsProper(setting))
            return false;
        teams.Set(team, setting);
        if (!team.HasComputerPlayers)
            team.Members.FindAll(static member => member.IsAi).ForEach(team.KickOff);
        return true;
    }

    static bool Rename(Team team, string name)
    {
        if (!Texts.IsHeading(name, LongestName))
            return false;
        team.Setting.Name = name;
        return true;
    }

    static bool Appoint(Team team, string id)
    {
        if (team.Find(id) is not { Account: not null } next)
            return false;
        var captain = team.Find(team.Captain)!;
        captain.IsReady = false;
        team.HandOver(captain, next);
        return true;
    }

    bool Move(Team team, string id, int group, int slot)
    {
        if (team.Find(id) is not { } member || !HasSeat(team, member, group, slot))
            return false;
        var to = (TEAMGROUP)group;
        if (to == TEAMGROUP.TypeCompetotpr && team.Members.Any(other => other.IsAt(to, (uint)slot)))
            return false;
        (member.Group, member.Slot) = (to, (uint)slot);
        return true;
    }

    /// <summary>Whether the group is open in this room, has the seat, and may take the member. Computer players only play.</summary>
    /// <param name="leaving">Makes room for the member.</param>
    bool HasSeat(Team team, TeamMember member, int group, int slot, TeamMember? leaving = null)
    {
        if (group == (int)TEAMGROUP.TypeCompetotpr)
            return slot >= 0 && slot < Seats;
        return slot == 0 && member.Cast == null
            && team.Members.Count(other => other != member && other != leaving && (int)other.Group == group)
                < tables.PlacesFor(team, (TEAMGROUP)group);
    }

    bool Swap(Team team, TeamOPSwitchSlot seats)
    {
        var (one, two) = (team.Find(seats.PlayerOne), team.Find(seats.PlayerTwo));
        if (!IsThere(team, one, seats.GroupOne, seats.SlotOne) || !IsThere(team, two, seats.GroupTwo, seats.SlotTwo) || one == two
            || one != null && !HasSeat(team, one, seats.GroupTwo, seats.SlotTwo, leaving: two)
            || two != null && !HasSeat(team, two, seats.GroupOne, seats.SlotOne, leaving: one))
            return false;
        if (one != null)
            (one.Group, one.Slot) = ((TEAMGROUP)seats.GroupTwo, (uint)seats.SlotTwo);
        if (two != null)
            (two.Group, two.Slot) = ((TEAMGROUP)seats.GroupOne, (uint)seats.SlotOne);
        return true;
    }

    /// <summary>Null says that the seat is free.</summary>
    static bool IsThere(Team team, TeamMember? member, int group, int slot) =>
        member?.IsAt((TEAMGROUP)group, (uint)slot) ?? !team.Members.Any(other => other.IsAt((TEAMGROUP)group, (uint)slot));

    /// <summary>Among the seats that are taken, so that none has to be told free.</summary>
    static bool Shuffle(Team team, CSNtfTeamOP news)
    {
        var players = team.Players.ToArray();
        var slots = players.Select(player => player.Slot).ToArray();
        Random.Shared.Shuffle(slots);
        for (var i = 0; i < players.Length; i++)
            players[i].Slot = slots[i];
        news.SlotPlayers.Add(players.Select(player => player.Describe()));
        return true;
    }
}
