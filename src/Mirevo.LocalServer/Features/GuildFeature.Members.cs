namespace Mirevo.LocalServer.Features;

/// <summary>Who belongs to a guild, and as what.</summary>
sealed partial class GuildFeature
{
    /// <summary>Why a player can't enter any guild now; null when nothing speaks against it.</summary>
    RESULT? RefusalFor(Account account) =>
        guilds.Of(account.Id) != null ? RESULT.GuildAlreadyJoin
        : account.Save.GuildExit > 0 && Calendar.Now(clock) < account.Save.GuildExit + Rules.RejoinCd ? RESULT.GuildRejoinCd
        : null;

    bool IsFull(Guild guild) => guild.Extra.Members.Count >= (LevelOf(guild)?.MaxMember ?? 0);

    RESULT Apply(Account account, CSReqGuildApply request, CSRspGuildApply response)
    {
        if (RefusalFor(account) is { } refusal)
            return refusal;
        if (guilds.Find(request.ID) is not { } guild)
            return RESULT.Fail;
        if (IsFull(guild))
            return RESULT.GuildMemberFull;
        var isInvited = request.IsInvite && guild.Invited.Any(player => player.Player == account.Id);
        if (!isInvited && tables.CupOf(account.Save.Stat.MMR) < guild.Info.RequireCup)
            return RESULT.GuildCupTooSmall;
        if (isInvited || !guild.Info.RequirePermit)
        {
            Join(guild, account.Id, wasAsked: false);
            return RESULT.Success;
        }
        if (guild.Extra.Players.Any(player => player.Player == account.Id))
            return RESULT.GuildAlreadyApply;
        var applicant = Await(guild, account.Id);
        if (CastList.Find(guild.Info.Owner) != null)
            thread.PostLater(() =>
            {
                if (guild.Extra.Players.Contains(applicant) && !IsFull(guild))
                    Join(guild, account.Id, wasAsked: true);
                guilds.Store();
            }, _timeToAnswer, clock);
        return RESULT.Success;
    }

    GuildApplicant Await(Guild guild, string player)
    {
        var applicant = new GuildApplicant { Player = player, Ts = Calendar.Now(clock) };
        guild.Extra.Players.Add(applicant);
        Tell(guild, CSMsgID.NtfGuildApplicantChange, new CSNtfGuildApplicantChange { Applicants = { applicant } });
        return applicant;
    }

    RESULT Approve(Guild guild, Account account, CSReqGuildApprove request, CSRspGuildApprove response)
    {
        if (!May(guild.Find(account.Id)!, GUILDRIGHTTYPE.Approve))
            return RESULT.GuildNoRight;
        foreach (var player in request.ID.Distinct().Where(id => guild.Extra.Players.Any(player => player.Player == id)).ToList())
        {
            if (request.IsReject)
            {
                Refuse(guild, player);
                Write(guild, player, "Mail_GuildRefused");
            }
            else if (IsFull(guild))
            {
                guilds.Store(); // those before have joined
                return RESULT.GuildMemberFull;
            }
            else
                Join(guild, player, wasAsked: true);
        }
        return RESULT.Success;
    }

    /// <param name="wasAsked">The guild had to approve.</param>
    void Join(Guild guild, string player, bool wasAsked)
    {
        EndOffers(player);
        CatchUp(guild); // until now without the newcomer
        Tell(guild, CSMsgID.NtfGuildMemberChange, new CSNtfGuildMemberChange { Player = { player } });
        guild.Add(player, GUILDROLETYPE.Member);
        Tell(player, CSMsgID.NtfGuildJoin, new CSNtfGuildJoin { GuildID = guild.Id, Limit = wasAsked });
        Note(guild, "Guild_Log_Joined", player);
        if (accounts.Find(player) is { } newcomer)
            Greet(guild, newcomer);
    }

    /// <summary>Whoever has a guild no longer waits for others.</summary>
    void EndOffers(string player)
    {
        foreach (var guild in guilds.All)
        {
            Refuse(guild, player);
            Withdraw(guild, player);
        }
    }

    void Refuse(Guild guild, string player)
    {
        if (Forget(guild.Extra.Players, player) is { } applicant)
            Tell(guild, CSMsgID.NtfGuildApplicantChange, new CSNtfGuildApplicantChange { Applicants = { applicant }, IsRemove = true });
    }

    /// <summary>Ends an invitation.</summary>
    void Withdraw(Guild guild, string player)
    {
        if (Forget(guild.Invited, player) is { } invited)
            Tell(guild, CSMsgID.NtfGuildInviteeChange, new CSNtfGuildInviteeChange { Applicants = { invited }, IsRemove = true });
    }

    /// <summary>The guild keeps it until the player joins one, or refuses.</summary>
    void Offer(Guild guild, string player)
    {
        if (guild.Invited.Any(other => other.Player == player))
            return;
        var invited = new GuildApplicant { Player = player, Ts = Calendar.Now(clock) };
        guild.Invited.Add(invited);
        Tell(guild, CSMsgID.NtfGuildInviteeChange, new CSNtfGuildInviteeChange { Applicants = { invited } });
    }

    static GuildApplicant? Forget(IList<GuildApplicant> players, string id)
    {
        var found = players.FirstOrDefault(player => player.Player == id);
        if (found != null)
            players.Remove(found);
        return found;
    }

    /// <summary>Whoever is in no guild yet: first the people who are here, then the cast.</summary>
    RESULT Recommend(Guild guild, Account account, CSReqGuildRecommendPlayers request, CSRspGuildRecommendPlayers response)
    {
        response.List.Add(accounts.All.Where(other => other is { Lobby: not null, Save.UsrName: not "" })
            .Select(other => People.Describe(other.Save))
            .Concat(CastList.Pick(CastList.All.Count, Random.Shared.Next()).Select(people.Describe))
            .Where(player => guilds.Of(player.Id) == null && (request.Country == "" || player.Country == request.Country))
            .Take((int)Rules.MaxRecommendPlayer));
        return RESULT.Success;
    }

    RESULT Invite(Guild guild, Account account, CSReqGuildInvite request, CSRspGuildInvite response)
    {
        if (!May(guild.Find(account.Id)!, GUILDRIGHTTYPE.Invite))
            return RESULT.GuildNoRight;
        if (IsFull(guild))
            return RESULT.GuildMemberFull;
        if (request.Players is not [var player] || people.Find(player) == null)
            return RESULT.Fail;
        if (guilds.Of(player) != null)
            return RESULT.GuildAlreadyJoin;
        response.ID = player;
        if (guild.Invited.Any(invited => invited.Player == player))
            return RESULT.Success;
        if (accounts.Find(player) is { } guest)
        {
            if (guest.Save.Blocked.ContainsKey(account.Id))
                return RESULT.Success; // nobody hears that he is blocked
            _invitations.Send(account, guest, guild.Id, CSMsgID.NtfGuildNewInvite, new CSNtfGuildNewInvite { Info = guild.Info });
        }
        Offer(guild, player);
        if (CastList.Find(player) != null)
            thread.PostLater(() =>
            {
                if (guilds.Find(guild.Id) == guild && guilds.Of(player) == null && !IsFull(guild))
                    Join(guild, player, wasAsked: false);
                guilds.Store();
            }, _timeToAnswer, clock);
        return RESULT.Success;
    }

    RESULT SetRole(Guild guild, Account account, CSReqGuildSetRole request, CSRspGuildSetRole response)
    {
        var self = guild.Find(account.Id)!;
        if (guild.Find(request.ID) is not { } member || member == self)
            return RESULT.Fail;
        if (request.Role == GUILDROLETYPE.Owner)
        {
            if (self.Role != GUILDROLETYPE.Owner)
                return RESULT.GuildNoRight;
            self.Role = GUILDROLETYPE.Member;
            HandOver(guild, member);
            TellRoles(guild, self, member);
            return RESULT.Success;
        }
        if (!MayGive(member.Role) || !MayGive(request.Role))
            return RESULT.GuildNoRight;
        var most = request.Role switch
        {
            GUILDROLETYPE.Vice => LevelOf(guild)?.MaxViceAtevent ?? 0,
            GUILDROLETYPE.Officer => LevelOf(guild)?.MaxManager ?? 0,
            _ => int.MaxValue,
        };
        if (guild.CountOf(request.Role) >= most)
            return RESULT.GuildAppointLimit;
        member.Role = request.Role;
        TellRoles(guild, member);
        return RESULT.Success;

        bool MayGive(GUILDROLETYPE role) => role switch
        {
            GUILDROLETYPE.Vice => May(self, GUILDRIGHTTYPE.AppointVice),
            GUILDROLETYPE.Officer => May(self, GUILDRIGHTTYPE.AppointOfficer),
            GUILDROLETYPE.Member => true,
            _ => false,
        };
    }

    void HandOver(Guild guild, GuildMember member)
    {
        guild.Lead(member, people.Find(member.Player)?.UsrName ?? "");
        Note(guild, "Guild_Log_Leads", member.Player);
        Write(guild, member.Player, "Mail_GuildLeader");
        TellLeader(guild);
    }

    /// <summary>A guild bears the name of its leader.</summary>
    public void NoteName(Account player)
    {
        if (guilds.Of(player.Id) is not { } guild || guild.Info.Owner != player.Id)
            return;
        guild.Info.OwnerName = player.Save.UsrName;
        TellLeader(guild);
        guilds.Store();
    }

    void TellLeader(Guild guild) => Tell(guild, CSMsgID.NtfGuildAttrChange,
        new CSNtfGuildAttrChange { Attr = new() { Owner = guild.Info.Owner, OwnerName = guild.Info.OwnerName } });

    void TellRoles(Guild guild, params GuildMember[] members) => Tell(guild, CSMsgID.NtfGuildRoleChange, new CSNtfGuildRoleChange
    {
        Infos = { members.Select(member => new GuildPlayerRole { Player = member.Player, Role = member.Role }) },
    });

    RESULT KickOff(Guild guild, Account account, CSReqGuildKickoff request, CSRspGuildKickoff response)
    {
        var self = guild.Find(account.Id)!;
        var members = request.ID.Distinct().Select(guild.Find).OfType<GuildMember>().ToList();
        if (!May(self, GUILDRIGHTTYPE.Kickoff) || members.Any(member => member.Role >= self.Role))
            return RESULT.GuildNoRight;
        foreach (var member in members)
        {
            Remove(guild, member, "Guild_Log_Removed");
            Tell(member.Player, CSMsgID.NtfGuildKickoff, new CSNtfGuildKickoff());
        }
        return RESULT.Success;
    }

    RESULT Exit(Guild guild, Account account, CSReqGuildExit request, CSRspGuildExit response)
    {
        Leave(guild, guild.Find(account.Id)!);
        account.Save.GuildExit = response.Ts = Calendar.Now(clock);
        return RESULT.Success;
    }

    /// <summary>A leader who goes leaves the guild to whoever stands next, or ends it.</summary>
    void Leave(Guild guild, GuildMember member)
    {
        Remove(guild, member, "Guild_Log_Left");
        if (member.Role != GUILDROLETYPE.Owner)
            return;
        if (guild.Extra.Members.OrderByDescending(other => other.Role).ThenByDescending(other => other.ActiveScore)
            .FirstOrDefault() is not { } next)
        {
            guilds.All.Remove(guild);
            return;
        }
        HandOver(guild, next);
        TellRoles(guild, next);
    }

    RESULT Dismiss(Guild guild, Account account, CSReqGuildDismiss request, CSRspGuildDismiss response)
    {
        if (guild.Info.Owner != account.Id)
            return RESULT.GuildNoRight;
        foreach (var member in guild.Extra.Members.Where(member => member.Player != account.Id))
        {
            Tell(member.Player, CSMsgID.NtfGuildKickoff, new CSNtfGuildKickoff());
            Write(guild, member.Player, "Mail_GuildOver");
        }
        guilds.All.Remove(guild);
        account.Save.GuildExit = Calendar.Now(clock);
        return RESULT.Success;
    }

    void Remove(Guild guild, GuildMember member, string log)
    {
        guild.Remove(member);
        Tell(guild, CSMsgID.NtfGuildMemberChange, new CSNtfGuildMemberChange { Player = { member.Player }, IsRemove = true });
        Note(guild, log, member.Player);
    }
}
