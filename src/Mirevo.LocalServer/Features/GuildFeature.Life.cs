namespace Mirevo.LocalServer.Features;

/// <summary>The cast in guilds: its members play, greet newcomers, want to join, and invite.</summary>
sealed partial class GuildFeature
{
    const int MostMatchesADay = 4, MostScore = 8, SecondsOfDay = 86400;

    /// <summary>What has happened longer ago is forgotten.</summary>
    const int LongestAbsence = 14 * SecondsOfDay;

    /// <summary>After so many matches a guild wants the player.</summary>
    const uint MatchesUntilInvitation = 3;
    static readonly TimeSpan _timeToGreet = TimeSpan.FromSeconds(3), _timeToRead = TimeSpan.FromSeconds(8);

    /// <summary>When players come to a new guild.</summary>
    static readonly TimeSpan[] _firstApplicants = [TimeSpan.FromSeconds(20), TimeSpan.FromSeconds(45)];

    /// <summary>Calls for players in the chat. One of the cast reads it.</summary>
    /// <returns>Why it isn't allowed; null if it is.</returns>
    public RESULT? Recruit(Account account)
    {
        if (guilds.Of(account.Id) is not { } guild)
            return RESULT.GuildNotJoin;
        if (!May(guild.Find(account.Id)!, GUILDRIGHTTYPE.Recruit))
            return RESULT.GuildNoRight;
        thread.PostLater(() => SendApplicant(guild), _timeToRead, clock);
        return null;
    }

    /// <summary>
    /// Counts the matches that the cast has played since somebody looked last. They follow from the day, so they need no timer.
    /// </summary>
    void CatchUp(Guild guild)
    {
        var (now, week) = (Calendar.Now(clock), Calendar.ThisWeek(clock).Begin);
        var since = guild.LivedUntil == 0 || guild.Extra.Members.All(member => CastList.Find(member.Player) != null)
            ? now : Math.Max(guild.LivedUntil, now - LongestAbsence);
        var isNewWeek = guild.LivedUntil < week;
        guild.LivedUntil = now;
        foreach (var member in guild.Extra.Members)
        {
            if (isNewWeek)
                member.ActiveScore = 0; // also of people who have not been here since
            if (CastList.Find(member.Player) is not { } player)
                continue;
            for (var day = since / SecondsOfDay; day <= now / SecondsOfDay; day++)
            {
                var random = new Random((int)(day * 1000 + player.Number));
                for (var left = random.Next(MostMatchesADay + 1); left > 0; left--)
                {
                    var (time, score) = (day * SecondsOfDay + random.Next(SecondsOfDay), random.Next(MostScore) + 1);
                    if (time <= since || time > now)
                        continue;
                    Grow(guild, score);
                    if (time >= week)
                        member.ActiveScore += score;
                }
            }
        }
    }

    void Grow(Guild guild, int score)
    {
        guild.Info.Exp += score;
        if (LevelOf(guild) is { GuildExp: > 0 } level && guild.Info.Exp >= level.GuildExp
            && tables.GuildLevels.Datas.Any(row => row.GuildLevel > level.GuildLevel))
        {
            guild.Info.Exp -= level.GuildExp;
            guild.Info.Level++;
        }
    }

    void Greet(Guild guild, Account newcomer)
    {
        if (guild.Extra.Members.Select(member => CastList.Find(member.Player)).FirstOrDefault(member => member != null) is { } friend)
            thread.PostLater(() => Publish(guild, friend.Id, CastLine.For("hello", friend).To(newcomer)), _timeToGreet, clock);
    }

    /// <summary>Somebody of the cast who has no guild wants to join.</summary>
    void SendApplicant(Guild guild)
    {
        if (guilds.Find(guild.Id) != guild || IsFull(guild) || CastList.Pick(CastList.All.Count, Random.Shared.Next())
            .FirstOrDefault(member => guilds.Of(member.Id) == null && tables.CupOf(member.Score) >= guild.Info.RequireCup
                && guild.Extra.Players.All(player => player.Player != member.Id)) is not { } candidate)
            return;
        if (guild.Info.RequirePermit)
            Await(guild, candidate.Id);
        else
            Join(guild, candidate.Id, wasAsked: false);
        guilds.Store();
    }

    void InviteAfterMatches(Account account)
    {
        if (account.Save.Stat.CompetitionCnt != MatchesUntilInvitation || guilds.Of(account.Id) != null
            || guilds.All.FirstOrDefault(guild => CastList.Find(guild.Info.Owner) != null && !IsFull(guild)) is not { } host)
            return;
        Offer(host, account.Id);
        Tell(account.Id, CSMsgID.NtfGuildNewInvite, new CSNtfGuildNewInvite { Info = host.Info });
        guilds.Store();
    }
}
