namespace Mirevo.LocalServer.Features;

/// <summary>Guilds: founding and finding them, their settings, log and chat. The cast leads some, and answers after a moment.</summary>
sealed partial class GuildFeature(GuildList guilds, AccountList accounts, People people, Tables tables, Mailbox mailbox,
    ServerThread thread, TimeProvider clock) : Feature
{
    const int LongestName = 16, LongestLanguage = 16;
    const int KeptLines = 50;
    const int MostTags = 3;
    const int SecondsBetweenLines = 3;
    const int ScoreOfLast = 1;
    const int Places = 8;
    static readonly TimeSpan _timeToAnswer = TimeSpan.FromSeconds(4);

    readonly Pauses _pauses = new(clock, SecondsBetweenLines);
    readonly Invitations _invitations = new(tables, clock);

    GuildCommonInfo Rules => tables.GuildRules;

    public override void Register(Router router)
    {
        On<CSReqGuildCreate, CSRspGuildCreate>(Found);
        On<CSReqGuildList, CSRspGuildList>((account, request, response) =>
        {
            response.List.Add(guilds.All.Select(guild => For(account, guild)).Where(info => IsFrom(info, request.Country, request.Province))
                .OrderByDescending(info => info.Level).Take((int)Rules.OncePullList));
            response.ApplyList.Add(guilds.All.Where(guild => guild.Extra.Players.Any(player => player.Player == account.Id))
                .Select(guild => guild.Id));
            return RESULT.Success;
        });
        On<CSReqGuildInfo, CSRspGuildInfo>((account, request, response) =>
        {
            response.Info.Add(request.IDs.Distinct().Select(guilds.Find).OfType<Guild>().Select(guild => For(account, guild)));
            return RESULT.Success;
        });
        On<CSReqGuildApply, CSRspGuildApply>(Apply);
        On<CSReqGuildInviteList, CSRspGuildInviteList>((account, request, response) =>
        {
            response.List.Add(guilds.All.Where(guild => IsFrom(guild.Info, request.Country, request.Province)
                && guild.Invited.Any(player => player.Player == account.Id))
                .Select(guild => For(account, guild)));
            return RESULT.Success;
        });
        On<CSReqGuildRejectInvite, CSRspGuildRejectInvite>((account, request, _) =>
        {
            if (guilds.Find(request.GuildID) is { } guild)
                Withdraw(guild, account.Id);
            return RESULT.Success;
        });

        OnMember<CSReqGuildHome, CSRspGuildHome>((guild, account, _, response) =>
        {
            CatchUp(guild);
            (response.Info, response.Extra) = (For(account, guild), guild.Extra);
            if (guild.Invited.Count > 0)
                Tell(account.Id, CSMsgID.NtfGuildInviteeChange, new CSNtfGuildInviteeChange { Applicants = { guild.Invited } });
            return RESULT.Success;
        });
        OnMember<CSReqGuildModify, CSRspGuildModify>(Modify);
        OnMember<CSReqGuildChat, CSRspGuildChat>(Say);
        OnMember<CSReqGuildRecommendPlayers, CSRspGuildRecommendPlayers>(Recommend);
        OnMember<CSReqGuildInvite, CSRspGuildInvite>(Invite);
        OnMember<CSReqGuildApprove, CSRspGuildApprove>(Approve);
        OnMember<CSReqGuildSetRole, CSRspGuildSetRole>(SetRole);
        OnMember<CSReqGuildKickoff, CSRspGuildKickoff>(KickOff);
        OnMember<CSReqGuildExit, CSRspGuildExit>(Exit);
        OnMember<CSReqGuildDismiss, CSRspGuildDismiss>(Dismiss);

        void On<TRequest, TResponse>(Func<Account, TRequest, TResponse, RESULT> handle)
            where TRequest : class, IMessage, new()
            where TResponse : class, IMessage, new() => router.On<TRequest, TResponse>((account, request, response) =>
        {
            var result = handle(account, request, response);
            if (result == RESULT.Success)
                guilds.Store();
            return result;
        });

        void OnMember<TRequest, TResponse>(Func<Guild, Account, TRequest, TResponse, RESULT> handle)
            where TRequest : class, IMessage, new()
            where TResponse : class, IMessage, new() => On<TRequest, TResponse>((account, request, response) =>
            guilds.Of(account.Id) is { } guild ? handle(guild, account, request, response) : RESULT.GuildNotJoin);
    }

    public override void AfterLogin(Account account)
    {
        var guild = guilds.Of(account.Id);
        account.Notify(CSMsgID.NtfGuildInfo, new CSNtfGuildInfo
        {
            GuildID = guild?.Id ?? "",
            Role = guild?.Find(account.Id)!.Role ?? default,
            ExitTs = account.Save.GuildExit,
            Chats = { guild?.Chats ?? [] },
        });
    }

    public override void DayChanged(Account account, bool isNewWeek)
    {
        if (guilds.Of(account.Id) is { } guild && guild.Info.Owner == account.Id)
            thread.PostLater(() => SendApplicant(guild), _timeToRead, clock);
    }

    public override void Forget(Account account)
    {
        EndOffers(account.Id);
        if (guilds.Of(account.Id) is { } guild)
            Leave(guild, guild.Find(account.Id)!);
        guilds.Store();
    }

    /// <summary>Matches of its members make a guild grow.</summary>
    public override void MatchEnded(Account account, PlayedMatch match)
    {
        InviteAfterMatches(account);
        if (!match.Counts || guilds.Of(account.Id) is not { } guild)
            return;
        CatchUp(guild); // a new week may have begun
        var score = Places - 1 - match.Rank + ScoreOfLast;
        guild.Find(account.Id)!.ActiveScore += score;
        Grow(guild, score);
        guilds.Store();
    }

    RESULT Found(Account account, CSReqGuildCreate request, CSRspGuildCreate response)
    {
        if (RefusalFor(account) is { } refusal)
            return refusal;
        if (CheckName(request.Name) is { } fault)
            return fault;
        if (!IsNotice(request.Notice))
            return RESULT.DirtyWord;
        if (!IsOffered(request.Sign, request.Tags, request.RequireCup) || request.Language.Length > LongestLanguage
            || request.Country != "" && tables.Countries.Datas.All(row => row.Country != request.Country))
            return RESULT.Fail;
        if (Rules.CreateGuildConsume is { } price)
        {
            if (!account.Save.TryTake([price]))
                return RESULT.GuildLackDiamond;
            response.Consumes.Add(price);
        }
        var guild = new Guild
        {
            Info = new()
            {
                Name = request.Name,
                Sign = request.Sign,
                Notice = request.Notice,
                Tags = { request.Tags },
                Country = request.Country,
                Province = request.Province == 0 ? account.Save.Base.Province : request.Province,
                Language = request.Language,
                RequirePermit = request.RequirePermit,
                RequireCup = request.RequireCup,
                Level = 1,
            },
            Extra = new(),
        };
        guild.Add(account.Id, GUILDROLETYPE.Member);
        guild.Lead(guild.Extra.Members[0], account.Save.UsrName);
        guilds.Add(guild);
        EndOffers(account.Id);
        Note(guild, "Guild_Log_Founded", account.Id);
        foreach (var time in _firstApplicants)
            thread.PostLater(() => SendApplicant(guild), time, clock);
        (response.ID, response.Info) = (guild.Id, guild.Info);
        return RESULT.Success;
    }

    /// <summary>What is empty stays as it is. New names and logos cost something.</summary>
    RESULT Modify(Guild guild, Account account, CSReqGuildModify request, CSRspGuildModify response)
    {
        var (info, self) = (guild.Info, guild.Find(account.Id)!);
        var isLimited = request.RequirePermit != GUILDPERMITTYPE.GuildpermitNull;
        if (request.Name != "" && !May(self, GUILDRIGHTTYPE.ModifyName) || request.Sign > 0 && !May(self, GUILDRIGHTTYPE.ModifySign)
            || request.Notice != "" && !May(self, GUILDRIGHTTYPE.ModifyNotice)
            || request.Tags.Count > 0 && !May(self, GUILDRIGHTTYPE.ModifyTags)
            || isLimited && !May(self, GUILDRIGHTTYPE.ModifyPermit))
            return RESULT.GuildNoRight;
        if (request.Name != "" && request.Name != info.Name && CheckName(request.Name, guild) is { } fault)
            return fault;
        if (!IsNotice(request.Notice))
            return RESULT.DirtyWord;
        if (!IsOffered(request.Sign, request.Tags, request.RequireCup))
            return RESULT.Fail;
        if (request.Name != "" && Rules.GuildRenameConsume is { } rename)
            response.Consumes.Add(rename);
        if (request.Sign > 0 && Rules.ChangePatternConsume is { } logo)
            response.Consumes.Add(logo);
        if (!account.Save.TryTake(response.Consumes))
            return RESULT.GuildLackDiamond;

        if (request.Name != "")
            info.Name = request.Name;
        if (request.Sign > 0)
            info.Sign = request.Sign;
        if (request.Notice != "")
            info.Notice = request.Notice;
        if (isLimited)
            (info.RequirePermit, info.RequireCup) = (request.RequirePermit == GUILDPERMITTYPE.GuildpermitLimit, request.RequireCup);
        if (request.Tags.Count > 0)
        {
            info.Tags.Clear();
            info.Tags.Add(request.Tags);
        }
        var change = new GuildAttr
        {
            Name = request.Name,
            Sign = request.Sign,
            Notice = request.Notice,
            Tags = { request.Tags },
            RequirePermit = request.RequirePermit,
            RequireCup = request.RequireCup,
        };
        Tell(guild, CSMsgID.NtfGuildAttrChange, new CSNtfGuildAttrChange { Attr = change });
        return RESULT.Success;
    }

    RESULT Say(Guild guild, Account account, CSReqGuildChat request, CSRspGuildChat response)
    {
        if (!Texts.IsLine(request.Content, request.Emotion) || !_pauses.TryBegin(account.Id, CHATTYPE.Guild, out var next))
            return RESULT.Fail;
        Publish(guild, account.Id, request.Content, request.Emotion);
        response.NextSendTime = (uint)next;
        var occasion = CastLine.OccasionOf(request.Content);
        if (guild.Extra.Members.FirstOrDefault(member => CastList.Find(member.Player) != null) is { } friend
            && (occasion != null || Random.Shared.Next(2) == 0))
            thread.PostLater(
                () => Publish(guild, friend.Player, CastLine.For(occasion ?? "answer", CastList.Find(friend.Player)!).To(account)),
                _timeToAnswer, clock);
        return RESULT.Success;
    }

    void Publish(Guild guild, string speaker, string text, uint emotion = 0)
    {
        var line = new GuildChatInfo { Player = People.Brief(people.Find(speaker)!), Content = text, Emotion = emotion,
            Timestamp = Calendar.Now(clock) };
        guild.Chats.Add(line);
        if (guild.Chats.Count > KeptLines)
            guild.Chats.RemoveAt(0);
        guilds.Store();
        Tell(guild, CSMsgID.NtfGuildChat, new CSNtfGuildChat { Chat = line });
    }

    /// <param name="text">Key of the sentence that the members read.</param>
    void Note(Guild guild, string text, string player)
    {
        var log = new GuildLog { Key = text, Para = { ["$player"] = people.Find(player)?.UsrName ?? "" }, Ts = Calendar.Now(clock) };
        guild.Extra.Logs.Add(log);
        while (guild.Extra.Logs.Count > Rules.MaxLogStorage)
            guild.Extra.Logs.RemoveAt(0);
        Tell(guild, CSMsgID.NtfGuildNewLog, new CSNtfNewGuildLog { Logs = { log } });
    }

    /// <summary>Those who are members now. The one whose request it is hears the response first.</summary>
    void Tell(Guild guild, CSMsgID id, IMessage news)
    {
        foreach (var member in guild.Extra.Members)
            Tell(member.Player, id, news);
    }

    /// <summary>For whom the guild's news don't reach, or who may be away.</summary>
    void Write(Guild guild, string player, string key)
    {
        if (accounts.Find(player) is { } account)
            account.Change(() =>
            {
                mailbox.Send(account, key, values: new Dictionary<string, string> { ["$guild"] = guild.Info.Name });
                return RESULT.Success;
            });
    }

    void Tell(string player, CSMsgID id, IMessage news) => thread.Post(() => accounts.Find(player)?.Notify(id, news));

    bool May(GuildMember member, GUILDRIGHTTYPE right)
    {
        var rights = member.Role switch
        {
            GUILDROLETYPE.Vice => Rules.ViceAteventJurisdiction,
            GUILDROLETYPE.Officer => Rules.AteventJurisdiction,
            _ => Rules.MemberJurisdiction,
        };
        return member.Role == GUILDROLETYPE.Owner || rights.Split(',').Contains(((int)right).ToString());
    }

    /// <param name="own">Its name can be written in another way.</param>
    RESULT? CheckName(string name, Guild? own = null) =>
        !Texts.IsName(name, LongestName) || name.All(char.IsDigit) || name.Trim() != name ? RESULT.DirtyWord
        : guilds.All.Any(guild => guild != own && guild.Info.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) ? RESULT.GuildNameExists
        : null;

    bool IsNotice(string text) => text == "" || Texts.IsPlain(text, (int)Rules.MaxAnnouncement);

    /// <summary>What the windows offer to choose; 0 is no emblem.</summary>
    bool IsOffered(int sign, IList<int> tags, int cup) => (sign == 0 || IsTag(sign, kind: 1)) && tags.Count <= MostTags
        && tags.Distinct().Count() == tags.Count && tags.All(tag => IsTag(tag, kind: 2))
        && (cup == 0 || tables.Cups.Datas.Any(row => row.Cup == cup));

    bool IsTag(int id, int kind) => tables.GuildTags.Datas.Any(row => row.Id == id && row.PatternType == kind);

    GuildLevelData? LevelOf(Guild guild) => tables.GuildLevels.Datas.FirstOrDefault(row => row.GuildLevel == guild.Info.Level);

    /// <summary>What a guild of the cast says about itself is in the reader's language.</summary>
    static GuildBaseInfo For(Account reader, Guild guild)
    {
        if (!reader.ReadsChinese || Array.Find(CastList.Guilds, known => known.Notice == guild.Info.Notice) is not { Chinese: { } notice })
            return guild.Info;
        var info = guild.Info.Clone();
        info.Notice = notice;
        return info;
    }

    /// <summary>Without a country it is everywhere.</summary>
    static bool IsFrom(GuildBaseInfo guild, string country, uint province) =>
        country == "" || guild.Country == country && (province == 0 || guild.Province == province);
}
