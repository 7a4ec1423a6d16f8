namespace Mirevo.LocalServer.Features;

/// <summary>Playing together: invitations, who is in and who is ready.</summary>
sealed class TeamFeature(TeamList teams, AccountList accounts, GuildFeature guilds, Searches searches, CupRooms cups, Tables tables,
    CastGuests guests, Invitations invitations, ShownMatches shown, People people, TimeProvider clock) : Feature
{
    const int LinesBetweenAnswers = 2;
    const int LongestInvitation = 2000;
    const int SecondsBetweenCalls = 30;

    /// <summary>A player who has lost the connection for so long no longer holds up the others.</summary>
    static readonly TimeSpan _patience = TimeSpan.FromSeconds(60);

    /// <summary>Who is away for so long doesn't lead any more, and isn't ready.</summary>
    static readonly TimeSpan _longestAbsence = TimeSpan.FromSeconds(30);

    readonly Dictionary<Account, DateTimeOffset> _gone = [];
    /// <summary>Of those who call for others in the chat.</summary>
    readonly Pauses _pauses = new(clock, SecondsBetweenCalls);
    readonly Pauses _chat = Pauses.ForTalk(clock);

    public override void Register(Router router)
    {
        router.On<CSReqTeamGame, CSRspTeamGame>(Create);
        router.On<CSReqJoinTeam, CSRspJoinTeam>(Join);
        router.On<Nothing, Nothing>(id: CSMsgID.ReqLeaveTeam, handle: (account, _, _) =>
        {
            teams.Leave(account);
            return RESULT.Success;
        });
        router.On<CSReqKickOffTeamPlayer, Nothing>(KickOff);
        router.On<CSReqInviteJoinTeam, CSRspInviteJoinTeam>(Invite);
        router.On<CSReqRejectJoinTeam, CSRspRejectJoinTeam>((account, request, response) =>
        {
            invitations.Refuse(account, accounts.Find(request.Id), CSMsgID.NtfRejectJoinTeam, request.NotReceive);
            response.Id = request.Id;
            return RESULT.Success;
        });
        router.On<CSReqWorldInvite, CSRspWorldInvite>(InviteAll);
        router.On<CSReqTeamReady, CSRspTeamReady>(SetReady);
        router.On<CSReqTeamMsg, Nothing>(Say);
        router.On<CSReqSwitchModeInTeam, CSRspSwitchModeInTeam>(SwitchMode);
    }

    public override void Tick()
    {
        var now = clock.GetUtcNow();
        foreach (var (team, account) in teams.All.SelectMany(team => team.People.Select(account => (team, account))).ToList())
        {
            if (account.Lobby != null || account.IsPlaying)
                _gone.Remove(account);
            else if (!_gone.TryAdd(account, now) && now - _gone[account] >= _patience)
            {
                _gone.Remove(account);
                teams.Remove(team, team.Find(account.Id)!);
                continue;
            }
            if (IsSilent(account, now))
                GoOnWithout(team, account, now);
        }
    }

    bool IsSilent(Account account, DateTimeOffset now) =>
        !account.IsPlaying && (account.Lobby?.Hangs ?? now - _gone.GetValueOrDefault(account, now) > _longestAbsence);

    void GoOnWithout(Team team, Account silent, DateTimeOffset now)
    {
        if (team.Captain == silent.Id && team.People.FirstOrDefault(other => !IsSilent(other, now)) is { } next)
        {
            team.HandOver(team.Find(silent.Id)!, team.Find(next.Id)!);
            team.Notify(CSMsgID.NtfTeamOp, new CSNtfTeamOP
                { OP = new TeamOP { Type = TEAMOP.Appointleader, PID = silent.Id, AppointLeader = new() { Pid = next.Id } } });
        }
        if (team.Captain != silent.Id && team.Find(silent.Id) is { IsReady: true })
            team.SetReady(silent.Id, false);
    }

    RESULT Create(Account account, CSReqTeamGame request, CSRspTeamGame response)
    {
        if (request.Setting != null && !RoomFeature.IsProper(request.Setting))
            return RESULT.Fail;
        var team = teams.Create(account, request.Mode, request.Setting);
        response.TeamId = team.Id;
        response.VoiceId = team.VoiceId;
        response.Setting = team.Setting;
        account.Lobby!.AfterResponse += team.StakeForCast;
        return RESULT.Success;
    }

    RESULT Join(Account account, CSReqJoinTeam request, CSRspJoinTeam response)
    {
        if (request.JoinType == JOINTEAMTYPE.Tournament)
            return cups.Enter(account, request, response);
        if (teams.Find(request.TeamId) is not { } team)
            return RESULT.TeamDismissed;
        if (team.Find(account.Id) is not { } member)
        {
            if (team.Setting.Pwd != "" && !team.Invited.Contains(account.Id) && request.Pwd != team.Setting.Pwd)
                return RESULT.TeamPwdErr;
            if (team.Refuses(account))
                return RESULT.NoMatchRoomMember;
            if (team.People.Any(other => other.IsPlaying))
                return RESULT.TeamPvping;
            if (team.People.Append(account).Any(other => searches.Of(other) != null))
                return RESULT.TeamMatching; // else the newcomer would be in a match without being ready
            if (tables.FreeGroup(team) is not { } group)
                return RESULT.TeamPlayersFull;
            member = new TeamMember(account.Id, account, null) { Group = group };
            teams.Join(team, member);
        }
        else
            account.Lobby!.AfterResponse += member.HearAgain;
        response.TeamId = team.Id;
        response.VoiceId = team.VoiceId;
        response.Mode = team.Mode;
        response.Captain = team.Captain;
        response.Setting = team.Setting;
        response.BetData = team.Describe();
        response.JoinType = request.JoinType;
        response.IsFriend = request.IsFriend;
        response.SelfSlot = member.Slot;
        response.Ids.Add(team.Members.Select(other => other.Id));
        response.ReadyIds.Add(team.Members.Where(other => other.IsReady).Select(other => other.Id));
        if (team.IsRoom)
            response.SlotPlayers.Add(team.Members.Select(other => other.Describe()));
        return RESULT.Success;
    }

    RESULT KickOff(Account account, CSReqKickOffTeamPlayer request, Nothing response)
    {
        if (teams.Of(account) is not { } team || team.Captain != account.Id || team.Find(request.Id) is not { } member
            || member.Account == account)
            return RESULT.Fail;
        if (searches.Of(account) != null)
            return RESULT.TeamMatching;
        team.KickOff(member);
        return RESULT.Success;
    }

    RESULT Invite(Account account, CSReqInviteJoinTeam request, CSRspInviteJoinTeam response)
    {
        var team = teams.Of(account);
        var mode = request.Mode == PVPMODE.Custom ? PVPMODE.Mirevo : request.Mode; // the player has just left a room
        if (team == null ? tables.MostOf(mode) < 2 : tables.FreeGroup(team) == null)
            return RESULT.TeamPlayersFull;
        if (team?.MayInvite(account) == false)
            return RESULT.Fail;
        if (searches.Of(account) != null)
            return RESULT.TeamMatching;
        var invited = request.Ids.Distinct().ToLookup(id => accounts.Find(id) is { } guest ? WhyNot(account, guest) : RESULT.Success);
        if (invited.Count > 0 && !invited.Contains(RESULT.Success))
            return invited.First().Key;
        team ??= teams.Create(account, mode, new() { Workshop = request.Workshop });
        foreach (var id in invited[RESULT.Success])
        {
            if (CastList.Find(id) is { } friend)
                guests.Ask(team, friend, host: account);
            else if (accounts.Find(id) is { } other && !other.Save.Blocked.ContainsKey(account.Id))
                Invite(account, other, team);
        }
        response.TeamId = team.Id;
        response.VoiceId = team.VoiceId;
        response.Mode = team.Mode;
        return RESULT.Success;
    }

    RESULT WhyNot(Account host, Account guest) =>
        cups.Holds(guest) ? RESULT.TournamentPvpRunning : invitations.Check(host, guest);

    void Invite(Account host, Account guest, Team team)
    {
        team.Invite(guest, host);
        invitations.Send(host, guest, $"{team.Id}", CSMsgID.NtfInviteJoinTeam,
            new CSNtfInviteJoinTeam { Id = host.Id, TeamId = team.Id, Mode = team.Mode, Workshop = team.Setting.Workshop });
    }

    RESULT InviteAll(Account account, CSReqWorldInvite request, CSRspWorldInvite response)
    {
        if (!Texts.IsPlain(request.Content, LongestInvitation)
            || request.Type == INVITETYPE.InviteTeam && teams.Of(account)?.MayInvite(account) == false
            || !_pauses.TryBegin(account.Id, CHATTYPE.Invite, out var next))
            return RESULT.Fail;
        if (request.Type == INVITETYPE.InviteGuild && guilds.Recruit(account) is { } refusal)
            return refusal;
        var line = new CSDTWorldChat
        {
            BaseInfo = People.Brief(people.Find(account.Id)!),
            Content = request.Content,
            WSSetting = request.WSSetting,
            Timestamp = Calendar.Now(clock),
        };
        line.BaseInfo.ObservePvpId = (account.Room ?? account.Watched)?.WatchId ?? 0; // players know it by another number
        foreach (var other in accounts.All.Where(other => !other.Save.Blocked.ContainsKey(account.Id)))
            other.NotifyChat(CSMsgID.NtfWorldInvite, new CSNtfWorldInvite { WorldInvite = line, Type = request.Type });
        if (request.Type == INVITETYPE.InviteTeam && teams.Of(account) is { } team && teams.CountGuests(accounts, team) == 0)
            guests.Ask(team, shown.Free()[0]);
        response.NextSendTime = next;
        return RESULT.Success;
    }

    RESULT SetReady(Account account, CSReqTeamReady request, CSRspTeamReady response)
    {
        if (teams.Of(account) is not { } team)
            return RESULT.TeamDismissed;
        team.SetReady(account.Id, request.IsReady);
        return RESULT.Success;
    }

    RESULT Say(Account account, CSReqTeamMsg request, Nothing response)
    {
        if (teams.Of(account) is not { } team || !Texts.IsLine(request.Msg, request.Emotion))
            return RESULT.Fail;
        if (!_chat.TryBegin(account.Id, CHATTYPE.Team, out _))
            return RESULT.WorldChatSilence;
        var line = new CSNtfTeamMsg
        {
            Id = account.Id, Msg = request.Msg, Emotion = request.Emotion,
            Timestamp = team.Find(account.Id)!.TimeOfLine(Calendar.Now(clock)),
        };
        foreach (var member in team.Members)
            member.Hear(line);
        if (team.Members.Find(member => member.Cast != null)?.Cast is { } friend && ++team.Lines % LinesBetweenAnswers == 0)
            guests.Reply(team, friend, request.Msg);
        return RESULT.Success;
    }

    RESULT SwitchMode(Account account, CSReqSwitchModeInTeam request, CSRspSwitchModeInTeam response)
    {
        if (teams.Of(account) is not { } team || team.Captain != account.Id || request.NewMode == PVPMODE.Custom)
            return RESULT.Fail;
        if (team.Members.Count(member => !member.IsAi) > tables.MostOf(request.NewMode))
            return RESULT.TeamPlayersFull;
        var wasRoom = team.IsRoom;
        teams.Switch(team, request.NewMode, new());
        account.Lobby!.AfterResponse += wasRoom
            ? team.TellMode
            : () => team.Notify(CSMsgID.NtfSwitchModeInTeam, new CSNtfSwitchModeInTeam { NewMode = team.Mode, TeamID = team.Id });
        account.Lobby.AfterResponse += team.AskAgain;
        return RESULT.Success;
    }
}
