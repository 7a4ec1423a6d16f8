using Google.Protobuf;
using Mirevo.LocalServer.Cast;
using Mirevo.LocalServer.Guilds;
using Msg;

namespace Mirevo.LocalServer.Tests;

public class GuildTests
{
    const string GuildOfTheCast = "10001", OfTheCast = "10040";

    [Fact]
    public void AGuildGrowsFromItsFounder()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        Assert.Equal("", PlayedMatches.WaitFor(anna, CSMsgID.NtfGuildInfo).GuildInfo.GuildID);
        Assert.Equal(RESULT.GuildNotJoin, anna.Ask(CSMsgID.ReqGuildHome, new() { GuildHome = new() }).ErrCode);
        var guild = Found(anna, "Teapots", limited: true).GuildCreate.Info;
        Assert.Equal(RESULT.GuildNameExists, Found(ben, "teapots").ErrCode);

        Assert.Equal(RESULT.Success, Apply(ben, guild.ID));
        Assert.Equal(RESULT.GuildAlreadyApply, Apply(ben, guild.ID));
        Assert.Equal(benLogin.Id, PlayedMatches.WaitFor(anna, CSMsgID.NtfGuildApplicantChange).ApplicantChange.Applicants[0].Player);
        anna.Ask(CSMsgID.ReqGuildApprove, new() { GuildApprove = new() { ID = { benLogin.Id, benLogin.Id } } });
        Assert.True(PlayedMatches.WaitFor(ben, CSMsgID.NtfGuildJoin).GuildJoin is { Limit: true });

        Assert.DoesNotContain(anna.Ask(CSMsgID.ReqGuildRecommendPlayer, new() { GuildRecommendPlayers = new() }).GuildRecommendPlayers.List,
            player => player.GuildInfo != null);
        anna.Ask(CSMsgID.ReqGuildInvite, new() { GuildInvite = new() { Players = { OfTheCast } } });
        server.Clock.Advance(5);
        Assert.Equal(OfTheCast, PlayedMatches.WaitFor(ben, CSMsgID.NtfGuildMemberChange).MemberChange.Player[0]);
        ben.Ask(CSMsgID.ReqGuildChat, new() { GuildChat = new() { Content = "Hello!" } });
        Assert.Equal("Teapots", PlayedMatches.WaitFor(anna, CSMsgID.NtfGuildChat).GuildChat.Chat.Player.GuildInfo.Name);

        anna.Dispose();
        server.Restart();
        using var again = server.Connect("anna", out _);
        Assert.Equal(guild.ID, PlayedMatches.WaitFor(again, CSMsgID.NtfGuildInfo).GuildInfo.GuildID);
        var home = again.Ask(CSMsgID.ReqGuildHome, new() { GuildHome = new() }).GuildHome;
        Assert.Equal([annaLogin.Id, benLogin.Id, OfTheCast], home.Extra.Members.Select(member => member.Player));
        Assert.Equal((3, 0, 3), (home.Info.MemberCount, home.Extra.Players.Count, home.Extra.Logs.Count));
    }

    [Fact]
    public void RolesDecideWhoMayDoWhat()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        using var carl = server.Connect("carl", out var carlLogin);
        var guild = Found(anna, "Teapots").GuildCreate.ID;
        Assert.Equal((RESULT.Success, RESULT.Success), (Apply(ben, guild), Apply(carl, guild)));

        CSReqBody Role(string id, GUILDROLETYPE role) => new() { GuildRole = new() { ID = id, Role = role } };
        var steps = new (BareClient Who, CSMsgID What, CSReqBody Request, RESULT Result)[]
        {
            (ben, CSMsgID.ReqGuildSetRole, Role(carlLogin.Id, GUILDROLETYPE.Officer), RESULT.GuildNoRight),
            (anna, CSMsgID.ReqGuildSetRole, Role(benLogin.Id, GUILDROLETYPE.Vice), RESULT.Success),
            (anna, CSMsgID.ReqGuildSetRole, Role(carlLogin.Id, GUILDROLETYPE.Vice), RESULT.GuildAppointLimit),
            (ben, CSMsgID.ReqGuildSetRole, Role(carlLogin.Id, GUILDROLETYPE.Officer), RESULT.Success),
            (ben, CSMsgID.ReqGuildSetRole, Role(carlLogin.Id, GUILDROLETYPE.Owner), RESULT.GuildNoRight),
            (ben, CSMsgID.ReqGuildModify, new() { GuildModify = new() { Notice = "Tea at five" } }, RESULT.Success),
            (ben, CSMsgID.ReqGuildModify, new() { GuildModify = new() { Name = "Coffeepots" } }, RESULT.GuildNoRight),
            (anna, CSMsgID.ReqGuildModify, new() { GuildModify = new() { Name = "TEAPOTS" } }, RESULT.GuildLackDiamond), // no other's name
            (carl, CSMsgID.ReqGuildKickoff, new() { GuildKickoff = new() { ID = { benLogin.Id } } }, RESULT.GuildNoRight),
            (ben, CSMsgID.ReqGuildKickoff, new() { GuildKickoff = new() { ID = { annaLogin.Id } } }, RESULT.GuildNoRight),
            // Nobody of the own rank can be sent away either.
            (ben, CSMsgID.ReqGuildKickoff, new() { GuildKickoff = new() { ID = { benLogin.Id } } }, RESULT.GuildNoRight),
            (ben, CSMsgID.ReqGuildKickoff, new() { GuildKickoff = new() { ID = { carlLogin.Id } } }, RESULT.Success),
            (ben, CSMsgID.ReqGuildDismiss, new() { GuildDismiss = new() }, RESULT.GuildNoRight),
            (anna, CSMsgID.ReqGuildExit, new() { GuildExit = new() }, RESULT.Success),
            (anna, CSMsgID.ReqGuildApply, new() { GuildApply = new() { ID = guild } }, RESULT.GuildRejoinCd),
            (carl, CSMsgID.ReqGuildApply, new() { GuildApply = new() { ID = guild } }, RESULT.Success), // nobody waits who was sent away
        };
        foreach (var (who, what, request, result) in steps)
            Assert.Equal((what, result), (what, who.Ask(what, request).ErrCode));
        var home = ben.Ask(CSMsgID.ReqGuildHome, new() { GuildHome = new() }).GuildHome;
        Assert.Equal((benLogin.Id, "Tea at five", 2), (home.Info.Owner, home.Info.Notice, home.Info.MemberCount));
        server.Clock.Sleep(3600);
        using var back = server.Connect("anna", out _);
        Assert.Equal(RESULT.Success, Apply(back, guild));
    }

    [Fact]
    public void WhoFoundsAGuildNoLongerWaitsForAnother()
    {
        const string asksFirst = "10002";
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        Assert.Equal(RESULT.Success, Apply(anna, asksFirst));
        var own = Found(anna, "Teapots").GuildCreate.ID;
        server.Clock.Advance(5);
        Assert.Equal(own, anna.Ask(CSMsgID.ReqGuildHome, new() { GuildHome = new() }).GuildHome.Info.ID);
    }

    [Fact]
    public void WhoGotTheLastSeatsKeepsThem()
    {
        using var server = new ServerFixture(withConfig: true);
        var anna = server.Connect("anna", out _);
        var guild = Found(anna, "Teapots", limited: true).GuildCreate.ID;
        var request = new CSReqGuildApprove();
        for (var number = 0; number < 20; number++)
        {
            using var other = server.Connect($"guest{number}", out var login);
            Assert.Equal(RESULT.Success, Apply(other, guild));
            request.ID.Add(login.Id);
        }
        Assert.Equal(RESULT.GuildMemberFull, anna.Ask(CSMsgID.ReqGuildApprove, new() { GuildApprove = request }).ErrCode);
        anna.Dispose();
        server.Restart();
        using var again = server.Connect("anna", out _);
        Assert.Equal(20, again.Ask(CSMsgID.ReqGuildHome, new() { GuildHome = new() }).GuildHome.Info.MemberCount);
    }

    /// <summary>Members of the cast play too: after two days a guild has activity without the player.</summary>
    [Fact]
    public void TheCastContributes()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        Assert.Equal(RESULT.Success, anna.Ask(CSMsgID.ReqGuildApply, new() { GuildApply = new() { ID = GuildOfTheCast } }).ErrCode);
        server.Clock.Advance(2 * 86400);
        anna.Dispose();
        using var again = server.Connect("anna", out _);
        Assert.Contains(again.Ask(CSMsgID.ReqGuildHome, new() { GuildHome = new() }).GuildHome.Extra.Members,
            member => member.ActiveScore > 0);
    }

    /// <summary>Whoever recruits gets an applicant. The guild wants only the best: those whose level is 49 or 50.</summary>
    [Fact]
    public void RecruitingBringsSomebodyWhoFits()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        var id = Found(anna, "Teapots", limited: true).GuildCreate.ID;
        const int HighestRank = 20;
        anna.Ask(CSMsgID.ReqGuildModify,
            new() { GuildModify = new() { RequirePermit = GUILDPERMITTYPE.GuildpermitLimit, RequireCup = HighestRank } });
        Assert.Equal(RESULT.Success,
            anna.Ask(CSMsgID.ReqWorldInvite,
                new() { WorldInvite = new() { Content = "Join us", GuildID = id, Type = INVITETYPE.InviteGuild } }).ErrCode);
        server.Clock.Advance(30);
        var applicant = anna.Ask(CSMsgID.ReqGuildHome, new() { GuildHome = new() }).GuildHome.Extra.Players[0].Player;
        Assert.InRange(CastList.Find(applicant)!.Score, 3800u, uint.MaxValue);
    }

    /// <summary>The client marks who was invited by this news only, after a new login and for other officers.</summary>
    [Fact]
    public void OfficersHearWhoWasInvited()
    {
        using var server = new ServerFixture(withConfig: true);
        var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        ben.Ask(CSMsgID.ReqUsernameSet, new() { UserNameSet = new() { UserName = "Ben" } });
        Found(anna, "Teapots", limited: true);
        var candidates = anna.Ask(CSMsgID.ReqGuildRecommendPlayer, new() { GuildRecommendPlayers = new() }).GuildRecommendPlayers.List;
        Assert.Equal(benLogin.Id, candidates[0].Id); // people come before the cast
        ben.Ask(CSMsgID.ReqAddBlacklist, new() { AddBlacklist = new() { Id = annaLogin.Id } });
        anna.Ask(CSMsgID.ReqGuildInvite, new() { GuildInvite = new() { Players = { benLogin.Id } } });
        Assert.Empty(Invited(anna));
        ben.Ask(CSMsgID.ReqRemoveBlacklist, new() { RemoveBlacklist = new() { Id = annaLogin.Id } });
        anna.Ask(CSMsgID.ReqGuildInvite, new() { GuildInvite = new() { Players = { benLogin.Id } } });
        Assert.Equal([benLogin.Id], Invited(anna));
        ben.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        Assert.Single(ben.TakeEarly(), news => news.Id == CSMsgID.NtfGuildNewInvite);
        anna.Dispose();
        using var again = server.Connect("anna", out _);
        again.Ask(CSMsgID.ReqGuildHome, new() { GuildHome = new() });
        Assert.Equal([benLogin.Id], Invited(again));

        static IEnumerable<string> Invited(BareClient officer)
        {
            officer.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            return officer.TakeEarly().Where(news => news.Id == CSMsgID.NtfGuildInviteeChange)
                .SelectMany(news => news.Body.InviteeChange.Applicants).Select(player => player.Player);
        }
    }

    [Fact]
    public void AGuildFollowsItsLeader()
    {
        using var server = new ServerFixture(withConfig: true);
        var anna = server.Connect("anna", out _);
        using var ben = server.Connect("ben", out var benLogin);
        var guild = Found(anna, "Teapots").GuildCreate.ID;
        Apply(ben, guild);
        anna.Ask(CSMsgID.ReqUsernameSet, new() { UserNameSet = new() { UserName = "Tilda" } });
        Assert.Equal("Tilda", PlayedMatches.WaitFor(ben, CSMsgID.NtfGuildAttrChange).GuildAttrChange.Attr.OwnerName);
        Assert.Equal("Tilda", ben.Ask(CSMsgID.ReqGuildInfo, new() { GuildInfo = new() { IDs = { guild } } }).GuildInfo.Info[0].OwnerName);

        anna.Dispose();
        Assert.True(SpinWait.SpinUntil(() => server.OpenLinks == 1, 60_000));
        server.Host.DeleteAccount("anna");
        var home = ben.Ask(CSMsgID.ReqGuildHome, new() { GuildHome = new() }).GuildHome;
        Assert.Equal((benLogin.Id, 1, "Tilda"), (home.Info.Owner, home.Info.MemberCount, home.Extra.Logs[^2].Para["$player"]));
    }

    /// <summary>Also if they are away.</summary>
    [Fact]
    public void LettersTellWhatTheGuildHasDecided()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var guild = Found(anna, "Teapots", limited: true).GuildCreate.ID;
        foreach (var isRejected in (bool[])[true, false])
        {
            Assert.Equal(RESULT.Success, Apply(ben, guild));
            anna.Ask(CSMsgID.ReqGuildApprove, new() { GuildApprove = new() { ID = { benLogin.Id }, IsReject = isRejected } });
        }
        anna.Ask(CSMsgID.ReqGuildSetRole, new() { GuildRole = new() { ID = benLogin.Id, Role = GUILDROLETYPE.Owner } });
        ben.Ask(CSMsgID.ReqGuildDismiss, new() { GuildDismiss = new() });
        Assert.Equal(["Mail_GuildRefused", "Mail_GuildLeader"], LettersTo(ben));
        Assert.Equal(["Mail_GuildOver"], LettersTo(anna));

        static IEnumerable<string> LettersTo(BareClient player)
        {
            player.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            return player.TakeEarly().SelectMany(news => news.Body.Mails).Where(mail => mail.Dict.Values.Contains("Teapots"))
                .Select(mail => mail.Title);
        }
    }

    /// <summary>Calls for players stay in the chat, and lead to a guild by its id.</summary>
    [Fact]
    public void NoGuildInheritsTheIdOfAnother()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        using var ben = server.Connect("ben", out _);
        var ended = Found(anna, "Teapots").GuildCreate.ID;
        anna.Ask(CSMsgID.ReqGuildDismiss, new() { GuildDismiss = new() });
        Assert.NotEqual(ended, Found(ben, "Kettles").GuildCreate.ID);
    }

    /// <summary>Also for members who haven't been here since.</summary>
    [Fact]
    public void ActivityBeginsAnewEachWeek()
    {
        using var server = new ServerFixture(withConfig: true);
        using (var anna = server.Connect("anna", out _))
        using (var ben = server.Connect("ben", out _))
            Apply(ben, Found(anna, "Teapots").GuildCreate.ID);
        server.Change("anna", _ =>
        {
            var file = Path.Combine(server.Options.DataFolder, "guilds", "book.save");
            var book = GuildBook.Parser.ParseFrom(File.ReadAllBytes(file));
            foreach (var member in book.Guilds[^1].Extra.Members)
                member.ActiveScore = 9;
            File.WriteAllBytes(file, book.ToByteArray());
        });
        Assert.Equal([9, 9], Scores());
        server.Clock.Advance(7 * 86400);
        Assert.Equal([0, 0], Scores());

        IEnumerable<int> Scores()
        {
            using var ben = server.Connect("ben", out _);
            return ben.Ask(CSMsgID.ReqGuildHome, new() { GuildHome = new() }).GuildHome.Extra.Members.Select(member => member.ActiveScore);
        }
    }

    /// <summary>What the windows don't offer can still be asked for.</summary>
    [Fact]
    public void GuildsHaveOnlyWhatCanBeChosen()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        var requests = new CSReqGuildCreate[]
        {
            new() { Name = "Teapots", Sign = 7 },
            new() { Name = "Teapots", Tags = { 7 } },
            new() { Name = "Teapots", Country = "Atlantis" },
            new() { Name = "Teapots", RequireCup = 1000 },
            new() { Name = "Teapots", Language = new('a', 7800) },
        };
        Assert.All(requests,
            request => Assert.NotEqual(RESULT.Success, anna.Ask(CSMsgID.ReqGuildCreate, new() { GuildCreate = request }).ErrCode));
    }

    static CSRspBody Found(BareClient client, string name, bool limited = false) =>
        client.Ask(CSMsgID.ReqGuildCreate, new() { GuildCreate = new() { Name = name, RequirePermit = limited } });

    static RESULT Apply(BareClient client, string guild) =>
        client.Ask(CSMsgID.ReqGuildApply, new() { GuildApply = new() { ID = guild } }).ErrCode;
}
