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

    /// <summary>Whoever recruits gets an applicant.</summary>
    [Fact]
    public void RecruitingBringsSomebody()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        var id = Found(anna, "Teapots", limited: true).GuildCreate.ID;
        Assert.Equal(RESULT.Success,
            anna.Ask(CSMsgID.ReqWorldInvite,
                new() { WorldInvite = new() { Content = "Join us", GuildID = id, Type = INVITETYPE.InviteGuild } }).ErrCode);
        server.Clock.Advance(30);
        Assert.NotEmpty(anna.Ask(CSMsgID.ReqGuildHome, new() { GuildHome = new() }).GuildHome.Extra.Players);
    }

    /// <summary>The client marks who was invited by this news only, after a new login and for other officers.</summary>
    [Fact]
    public void OfficersHearWhoWasInvited()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        Found(anna, "Teapots", limited: true);
        anna.Ask(CSMsgID.ReqGuildInvite, new() { GuildInvite = new() { Players = { OfTheCast } } });
        anna.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        Assert.Contains(anna.TakeEarly(), news => news.Id == CSMsgID.NtfGuildInviteeChange);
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
        };
        Assert.All(requests,
            request => Assert.NotEqual(RESULT.Success, anna.Ask(CSMsgID.ReqGuildCreate, new() { GuildCreate = request }).ErrCode));
    }

    static CSRspBody Found(BareClient client, string name, bool limited = false) =>
        client.Ask(CSMsgID.ReqGuildCreate, new() { GuildCreate = new() { Name = name, RequirePermit = limited } });

    static RESULT Apply(BareClient client, string guild) =>
        client.Ask(CSMsgID.ReqGuildApply, new() { GuildApply = new() { ID = guild } }).ErrCode;
}
