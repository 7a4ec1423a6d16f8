using Mirevo.BattleCore;
using Mirevo.LocalServer.Accounts;
using Mirevo.LocalServer.Battles;
using Mirevo.LocalServer.Cast;
using Mirevo.LocalServer.Routing;
using Mirevo.LocalServer.Teams;
using Msg;

namespace Mirevo.LocalServer.Tests;

public class SpectatorTests
{
    [Fact]
    public void MatchesOfTheCastCanBeWatched()
    {
        using var server = new ServerFixture(withConfig: true);
        using var lobby = server.Connect("anna", out var login);
        var list =
            lobby.Ask(CSMsgID.ReqGetRecommendPvp, new() { GetRecommendPvp = new() { Mode = -1, MaxCup = 99 } }).GetRecommendPvp.Recommends;
        var match = list.First(match => match.Mode == PVPMODE.Mirevo);
        using var link = server.Connect();
        var enter = new CSReqObserveLogin { PvpId = match.PvpId, PlayerId = login.Id };
        Assert.Equal(RESULT.AuthenticFail, link.Ask(CSMsgID.ReqObserveLogin, new() { ObserveLogin = enter }).ErrCode);
        lobby.Ask(CSMsgID.ReqObserve, new() { Observe = new() { PvpId = match.PvpId, PlayerId = match.PlayerInfo.Id } });
        Assert.Equal(RESULT.AuthenticFail, link.Ask(CSMsgID.ReqObserveLogin, new() { ObserveLogin = enter }).ErrCode); // could be anybody
        enter.OpenId = "anna";
        using var older = server.Connect(); // counts no more
        Assert.Equal(RESULT.Success, older.Ask(CSMsgID.ReqObserveLogin, new() { ObserveLogin = enter }).ErrCode);
        var entry = link.Ask(CSMsgID.ReqObserveLogin, new() { ObserveLogin = enter }).ObserveLogin;
        link.ChangeKey(entry.TcpKey);
        Assert.Contains(entry.Players, player => player.Id == match.PlayerInfo.Id);
        Assert.Equal(match.StartTime, entry.CreateTime);
        Assert.True(older.IsClosed());

        PlayedMatches.Send(link, new ClientRequest(RequestKind.Join));
        server.Clock.Advance(0.1);
        Assert.NotEmpty(PlayedMatches.WaitFor(link, CSMsgID.NtfPassThrough).PassThrough.Data);
        Assert.All([lobby, link],
            asker =>
                Assert.Equal(match.ObserveCount + 1,
                    asker.Ask(CSMsgID.ReqGetObserveInfo,
                        new() { GetObserveInfo = new() { PvpIds = { match.PvpId } } }).GetObserveInfo.Info[0].ObserveCount));
        Assert.Equal(RESULT.Fail, link.Ask(CSMsgID.ReqSetMsgrPos, new() { SetMessengerPos = new() { Pos = new() } }).ErrCode);
        Assert.Equal(RESULT.Success, link.Ask(CSMsgID.ReqQuitObserve, new() { QuitObserve = new() }).ErrCode);
    }

    /// <summary>Of two that were asked for, the later one counts; none counts that doesn't exist, or while one plays.</summary>
    [Fact]
    public void OneMatchIsWatchedAtATime()
    {
        using var server = new ServerFixture(withConfig: true);
        using var lobby = server.Connect("anna", out var login);
        var list =
            lobby.Ask(CSMsgID.ReqGetRecommendPvp, new() { GetRecommendPvp = new() { Mode = -1, MaxCup = 99 } }).GetRecommendPvp.Recommends;
        Assert.Equal([RESULT.Success, RESULT.Success, RESULT.PvpNotExist], ((ulong[])[list[0].PvpId, list[1].PvpId, 7]).Select(Ask));
        Assert.Equal([RESULT.AuthenticFail, RESULT.Success], list.Take(2).Select(match => Enter(match.PvpId)));
        var (_, playing) = PlayedMatches.Enter(server, lobby, login.Id);
        using (playing)
            Assert.Equal(RESULT.TeamPvping, Ask(list[0].PvpId));

        RESULT Ask(ulong match) => lobby.Ask(CSMsgID.ReqObserve, new() { Observe = new() { PvpId = match } }).ErrCode;

        RESULT Enter(ulong match)
        {
            using var link = server.Connect();
            var enter = new CSReqObserveLogin { PvpId = match, PlayerId = login.Id, OpenId = "anna" };
            return link.Ask(CSMsgID.ReqObserveLogin, new() { ObserveLogin = enter }).ErrCode;
        }
    }

    /// <summary>The player who leaves ends the match for nobody else. Whoever follows one of the cast finds it, too.</summary>
    [Fact]
    public void WhoWatchesAPlayerSeesTheRestWithoutThem()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var (_, playing) = PlayedMatches.Enter(server, anna, annaLogin.Id);
        using var _ = playing;
        var list = ben.Ask(CSMsgID.ReqGetRecommendPvp,
            new() { GetRecommendPvp = new() { Type = OBSERVELISTTYPE.ObserveFollow, Ids = { annaLogin.Id } } });
        var match = list.GetRecommendPvp.Recommends.Single().PvpId;
        ben.Ask(CSMsgID.ReqObserve, new() { Observe = new() { PvpId = match, PlayerId = annaLogin.Id } });
        using var watching = server.Connect();
        var entry = watching.Ask(CSMsgID.ReqObserveLogin,
            new() { ObserveLogin = new() { PvpId = match, PlayerId = benLogin.Id, OpenId = "ben" } }).ObserveLogin;
        watching.ChangeKey(entry.TcpKey);
        watching.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        list = ben.Ask(CSMsgID.ReqGetRecommendPvp, new() { GetRecommendPvp = new() { Type = OBSERVELISTTYPE.ObserveFollow,
            Ids = { entry.Players.First(static player => player.IsRobot).Id } } });
        Assert.Equal(match, list.GetRecommendPvp.Recommends.Single().PvpId);

        playing.Ask(CSMsgID.ReqLeaveGameEarly, new() { LeaveGameEarly = new() });
        Assert.NotEqual(RoundPhase.GameOver, server.Host.NextPhase());
        playing.Dispose();
        Assert.NotEqual(RoundPhase.GameOver, server.Host.NextPhase());
    }

    /// <summary>Those who stand on a board leave it before the next fight.</summary>
    [Fact]
    public void WhoComesToWatchSeesWhereAvatarsHaveGone()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var (_, playing) = PlayedMatches.Enter(server, anna, annaLogin.Id);
        using var _ = playing;
        var match = ben.Ask(CSMsgID.ReqGetRecommendPvp, new() { GetRecommendPvp = new() { Type = OBSERVELISTTYPE.ObserveFollow,
            Ids = { annaLogin.Id } } }).GetRecommendPvp.Recommends.Single().PvpId;
        ben.Ask(CSMsgID.ReqObserve, new() { Observe = new() { PvpId = match, PlayerId = annaLogin.Id } });

        Walk(-5, 4);
        Assert.Equal(["-5 4"], Told());
        Visit(2);
        Assert.Equal(["to 2"], Told());
        Walk(5, -3);
        Assert.Equal(["to 2", "5 -3"], Told());
        Visit(0);
        Assert.Empty(Told());
        Walk(5, 1);
        Walk(1, -2);
        Assert.Empty(Told());

        void Walk(float x, float y) =>
            playing.Ask(CSMsgID.ReqSetMsgrPos, new() { SetMessengerPos = new() { Pos = new() { X = x, Y = y } } });

        void Visit(int host) => playing.Ask(CSMsgID.ReqVisitPlayer, new() { VisitPlayer = new() { DestPlayerIndex = host } });

        string[] Told()
        {
            using var link = server.Connect();
            link.ChangeKey(link.Ask(CSMsgID.ReqObserveLogin,
                new() { ObserveLogin = new() { PvpId = match, PlayerId = benLogin.Id, OpenId = "ben" } }).ObserveLogin.TcpKey);
            link.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            return [.. link.TakeEarly().Select(static news => news.Body).Select(static news =>
                news.VisitPlayer is { } visit ? $"to {visit.DestPlayerIndex}"
                : news.PvpUpdateMessengerPos is { Pos: var place } ? $"{place.X} {place.Y}" : "").Where(static news => news != "")];
        }
    }

    /// <summary>Without an answer the client tries again.</summary>
    [Fact]
    public void WatchersGoOnWhenTheServerWasAway()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        PlayedMatches.Enter(server, anna, annaLogin.Id).Item2.Dispose();
        var ofAnna = ben.Ask(CSMsgID.ReqGetRecommendPvp,
            new() { GetRecommendPvp = new() { Type = OBSERVELISTTYPE.ObserveFollow, Ids = { annaLogin.Id } } });
        ulong[] matches = [ofAnna.GetRecommendPvp.Recommends.Single().PvpId, Shown(ben)[0].PvpId];
        foreach (var match in matches)
        {
            server.Restart();
            Assert.Null(Enter(match)); // before the lobby
            using var benAgain = server.Connect("ben", out _);
            if (match == matches[0])
                Assert.Null(Enter(match)); // before her
            using var annaAgain = server.Connect("anna", out _);
            Assert.Equal(RESULT.Success, Enter(match));
        }

        RESULT? Enter(ulong match)
        {
            using var link = server.Connect();
            try
            {
                return link.Ask(CSMsgID.ReqObserveLogin,
                    new() { ObserveLogin = new() { PvpId = match, PlayerId = benLogin.Id, OpenId = "ben" } }).ErrCode;
            }
            catch (IOException)
            {
                return null;
            }
        }
    }

    [Fact]
    public void PlayersDecideWhoWatchesThem()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var (_, battle) = PlayedMatches.Enter(server, anna, annaLogin.Id);
        using var playing = battle;
        var list = ben.Ask(CSMsgID.ReqGetRecommendPvp,
            new() { GetRecommendPvp = new() { Type = OBSERVELISTTYPE.ObserveFollow, Ids = { annaLogin.Id } } });
        var match = list.GetRecommendPvp.Recommends.Single().PvpId;
        RESULT Watch() => ben.Ask(CSMsgID.ReqObserve, new() { Observe = new() { PvpId = match, PlayerId = annaLogin.Id } }).ErrCode;
        void Allow(OBSERVEPRIVILEGE who) =>
            anna.Ask(CSMsgID.ReqObservePrivilegeSet, new() { SetObservePrivilege = new() { ObservePrivilege = who } });

        using (var thief = server.Connect()) // the number of the list opens no player's seat
            Assert.Equal(RESULT.PvpNotExist,
                thief.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = match, Id = annaLogin.Id } }).ErrCode);
        Assert.Equal(RESULT.Success, Watch());
        Allow(OBSERVEPRIVILEGE.ObserveNone);
        Assert.Equal(RESULT.DoNotObserve, Watch());
        Allow(OBSERVEPRIVILEGE.ObserveMutualFollow);
        ben.Ask(CSMsgID.ReqFollowPlayer, new() { FollowPlayer = new() { Id = annaLogin.Id } });
        Assert.Equal(RESULT.DoNotObserve, Watch());
        anna.Ask(CSMsgID.ReqFollowPlayer, new() { FollowPlayer = new() { Id = benLogin.Id } });
        Assert.Equal(RESULT.Success, Watch());
    }

    /// <summary>The refusal looks like that of a team.</summary>
    [Fact]
    public void AnInvitationToWatchSaysWhatAndCanBeRefused()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        anna.Ask(CSMsgID.ReqInviteObserve, new()
        {
            InviteObserve = new() { Ids = { benLogin.Id }, PvpId = 7, TNClassRound = 3, WSSetting = new() { MapId = 5 } },
        });
        var invitation = PlayedMatches.WaitFor(ben, CSMsgID.NtfInviteObserve).InviteObserve;
        Assert.Equal((annaLogin.Id, 3ul, 5ul), (invitation.Inviter, invitation.TNClassRound, (ulong)invitation.WSSetting.MapId));
        var answer = ben.Ask(CSMsgID.ReqRejectObserve, new() { RejectJoinTeam = new() { Id = annaLogin.Id } });
        Assert.Equal(annaLogin.Id, answer.RejectJoinTeam.Id);
        Assert.Equal(benLogin.Id, PlayedMatches.WaitFor(anna, CSMsgID.NtfRejectObserve).RejectJoinTeam.Id);
    }

    [Theory]
    [InlineData(CSMsgID.ReqInviteJoinTeam, CSMsgID.NtfInviteJoinTeam, CSMsgID.ReqRejectJoinTeam, CSMsgID.NtfRejectJoinTeam)]
    [InlineData(CSMsgID.ReqInviteObserve, CSMsgID.NtfInviteObserve, CSMsgID.ReqRejectObserve, CSMsgID.NtfRejectObserve)]
    public void NobodyIsDisturbed(CSMsgID invite, CSMsgID invitation, CSMsgID refuse, CSMsgID refusal)
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var guests = Enumerable.Repeat(benLogin.Id, 100);
        Assert.Equal((0, 0), Play(invites: 0)); // nothing to refuse
        Assert.Equal((1, 1), Play(invites: 2));
        server.Clock.Advance(28.5);
        Assert.Equal((0, 0), Play(invites: 0));
        Assert.All([CSMsgID.ReqInviteJoinTeam, CSMsgID.ReqInviteObserve], // his program would drop both
            kind => Assert.Equal(RESULT.RealationStarInvited, Invite(kind)));
        server.Clock.Advance(40);
        Assert.Equal((1, 1), Play(invites: 1));
        server.Clock.Advance(40);
        ben.Ask(CSMsgID.ReqAddBlacklist, new() { AddBlacklist = new() { Id = annaLogin.Id } });
        Assert.Equal((0, 0), Play(invites: 1));
        ben.Dispose();
        while (server.OpenLinks > 1)
            Thread.Sleep(1);
        Assert.Equal(RESULT.PvpCancelByOffline, Invite(invite));

        RESULT Invite(CSMsgID kind) => anna.Ask(kind,
            new() { InviteJoinTeam = new() { Ids = { guests } }, InviteObserve = new() { Ids = { guests } } }).ErrCode;

        (int Invitations, int Refusals) Play(int invites)
        {
            for (; invites > 0; invites--)
                Assert.Equal(RESULT.Success, Invite(invite));
            for (var time = 0; time < 2; time++)
                ben.Ask(refuse, new() { RejectJoinTeam = new() { Id = annaLogin.Id } });
            server.Clock.Advance(1);
            anna.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            return (ben.TakeEarly().Count(news => news.Id == invitation), anna.TakeEarly().Count(news => news.Id == refusal));
        }
    }

    [Fact]
    public void AnOnlookerInvitesEverybodyToTheWatchedMatch()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        using var ben = server.Connect("ben", out _);
        var match = anna.Ask(CSMsgID.ReqGetRecommendPvp, new() { GetRecommendPvp = new() { Mode = -1, MaxCup = 99 } })
            .GetRecommendPvp.Recommends[0];
        anna.Ask(CSMsgID.ReqObserve, new() { Observe = new() { PvpId = match.PvpId, PlayerId = match.PlayerInfo.Id } });
        anna.Ask(CSMsgID.ReqWorldInvite, new() { WorldInvite = new() { Content = "{}", Type = INVITETYPE.InviteObserve } });
        Assert.Equal(match.PvpId, PlayedMatches.WaitFor(ben, CSMsgID.NtfWorldInvite).WorldInvite.WorldInvite.BaseInfo.ObservePvpId);
    }

    /// <summary>Cups draw their groups themselves.</summary>
    [Fact]
    public void NobodyOfTheCastPlaysTwoMatchesAtOnce()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        string[] rivals = [.. RivalsOf(anna, annaLogin.Id), .. RivalsOf(ben, benLogin.Id)];
        Assert.Equal(14, rivals.Distinct().Count());
        for (var seconds = 0; seconds < 4 * 60; seconds += 20) // then the match ends without them
        {
            Assert.DoesNotContain(PlayedMatches.FreeCast(anna), rivals.Contains);
            var matches = Matches(new() { Type = OBSERVELISTTYPE.ObserveFollow, Ids = { rivals } });
            Assert.InRange(matches.Except(Matches(new() { Type = OBSERVELISTTYPE.ObserveTournament })).Distinct().Count(), 0, 2);
            server.Clock.Advance(20);
        }
        anna.Ask(CSMsgID.ReqInviteJoinTeam, new() { InviteJoinTeam = new() { Ids = { rivals[^1] }, Mode = PVPMODE.Mirevo } });
        server.Clock.Advance(4);
        Assert.Equal(rivals[^1], PlayedMatches.WaitFor(anna, CSMsgID.NtfRejectJoinTeam).RejectJoinTeam.Id);

        IEnumerable<string> RivalsOf(BareClient lobby, string id)
        {
            lobby.Ask(CSMsgID.ReqPvp, new() { Pvp = new() });
            server.Clock.Advance(3);
            var match = PlayedMatches.WaitFor(lobby, CSMsgID.NtfPvp).Pvp.PvpId;
            using var battle = server.Connect();
            return battle.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = match, Id = id } }).PvpLogin.Players
                .Select(player => player.Id).Where(player => player != id);
        }

        IEnumerable<ulong> Matches(CSReqGetRecommendPvp request) =>
            anna.Ask(CSMsgID.ReqGetRecommendPvp, new() { GetRecommendPvp = request })
            .GetRecommendPvp.Recommends.Select(match => match.PvpId).Where(match => match != 0);
    }

    /// <summary>Says hello, counts as an onlooker, and goes when nobody else is there.</summary>
    [Fact]
    public void AFriendOfTheCastComesAlong()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var login);
        var free = PlayedMatches.FreeCast(anna)[0];
        var match = Shown(anna)[0];
        using (var watching = Watch(server.Port, anna, login.Id))
        {
            anna.Ask(CSMsgID.ReqInviteObserve, new() { InviteObserve = new() { Ids = { free }, PvpId = match.PvpId } });
            server.Clock.Advance(6);
            var line = PlayedMatches.WaitFor(watching, CSMsgID.NtfPvpChat).PvpChat;
            Assert.Equal((free, true), (line.Id, line.IsWatcher));
            Assert.Equal(PLAYERSTATUS.Observe, StatusOf(free));
            var counts = anna.Ask(CSMsgID.ReqGetObserveInfo, new() { GetObserveInfo = new() { PvpIds = { match.PvpId } } });
            Assert.Equal(match.ObserveCount + 2, counts.GetObserveInfo.Info[0].ObserveCount);
            watching.Ask(CSMsgID.ReqQuitObserve, new() { QuitObserve = new() });
        }
        Assert.Equal(PLAYERSTATUS.Hall, StatusOf(free));

        PLAYERSTATUS StatusOf(string id) => anna.Ask(CSMsgID.ReqPlayersStatusInfo, new() { PlayersStatusInfo = new() { Ids = { id } } })
            .PlayersStatusInfo.Info[0].PlayerStatus;
    }

    [Fact]
    public void TournamentMatchesCanBeWatched()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        Assert.NotEmpty(CupMatches(anna));
    }

    /// <summary>Something is going on at every hour, and begins when it was announced. Cups at the same time have other names.</summary>
    [Fact]
    public void CupsOfTheCastNeverEnd()
    {
        using var server = new ServerFixture(withConfig: true);
        for (var minutes = 0; minutes < 90; minutes += 15)
        {
            using var anna = server.Connect("anna", out _);
            var matches = CupMatches(anna);
            var announced = anna.Ask(CSMsgID.ReqThirdPvpInfo, new() { GetThirdPvpInfo = new() }).GetThirdPvpInfo.Info;
            Assert.NotEmpty(matches);
            Assert.All(matches,
                match => Assert.Contains(announced, news => news.ID == match.ThirdPvpID && news.PvpStartTime == match.StartTime));
            Assert.Equal(announced.Count, announced.DistinctBy(news => (news.Title, news.Content)).Count());
            server.Clock.Advance(15 * 60);
        }
    }

    /// <summary>The shortest of twenty took 23 minutes.</summary>
    [Fact]
    public void ShownMatchesLastAsLongAsMatchesDo()
    {
        using var server = new ServerFixture(withConfig: true);
        var anna = server.Connect("anna", out _);
        var match = Shown(anna).Where(shown => shown.Mode == PVPMODE.Mirevo).MaxBy(shown => shown.StartTime)!;
        anna.Dispose();
        server.Clock.Advance(match.StartTime + 20 * 60 - server.Clock.GetUtcNow().ToUnixTimeSeconds());
        using var again = server.Connect("anna", out _);
        Assert.Equal(RESULT.Success,
            again.Ask(CSMsgID.ReqGetObserveInfo,
                new() { GetObserveInfo = new() { PvpIds = { match.PvpId } } }).GetObserveInfo.Info[0].Result);
    }

    /// <summary>When the server begins again, others have time than at the beginning of the matches.</summary>
    [Fact]
    public void TheCastPlaysOnWithTheSamePlayers()
    {
        using var server = new ServerFixture(withConfig: true);
        Assert.Equal(PlayersWithout(CastList.All.Take(CastList.All.Count / 2)), PlayersWithout([]));

        List<string> PlayersWithout(IEnumerable<CastMember> busy)
        {
            var parts = new Wiring(server.Options);
            using var thread = new ServerThread("Tables", static _ => { });
            parts.Add(thread);
            parts.Add<IReadOnlyList<Feature>>([]);
            using var writer = parts.Get<SaveWriter>();
            parts.Add<IStateStore>(new FileStore(server.Options.DataFolder, writer));
            parts.Get<TeamList>().Gather(PVPMODE.Mirevo, busy);
            return
            [
                .. parts.Get<ShownMatches>().Current.SelectMany(static match => match.Participants).Select(static seat => seat.Cast!.Id),
            ];
        }
    }

    /// <summary>The client stops the clock of its boxes, and shows the result, when it hears this.</summary>
    [Fact]
    public void WhoWatchesToTheEndHearsHowItEnded()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var login);
        using var watching = Watch(server.Port, anna, login.Id);
        while (server.Host.NextPhase() != RoundPhase.GameOver)
        {
        }
        PlayedMatches.WaitFor(watching, CSMsgID.NtfPvpEnd);
        anna.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        watching.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        Assert.Contains(anna.TakeEarly().Concat(watching.TakeEarly()), news => news.Body.PvpStatus is { Observer: true });
    }

    [Fact]
    public void TimeOfWatchingOpensABoxOnce()
    {
        using var server = new ServerFixture(withConfig: true);
        using var host =
            new LocalServerHost(server.Options with { QuickMatches = false, DataFolder = server.Options.DataFolder + "-slow" });
        using var anna = new BareClient(host.Port);
        var login = anna.Login("anna", host.RunToken);
        Assert.NotEmpty(login.ObserveTasks);
        var box = new CSReqBody { GetObserveAward = new() { Id = login.ObserveTasks[0].Id } };
        Assert.NotEqual(RESULT.Success, anna.Ask(CSMsgID.ReqGetObserveTaskAward, box).ErrCode);
        using (var watching = Watch(host.Port, anna, login.Id))
        {
            for (var seconds = 0; seconds <= 5 * 60; seconds += 10)
            {
                server.Clock.Advance(10);
                Assert.All([anna, watching], link => link.Ask(CSMsgID.ReqHeart, new() { Heart = new() }));
            }
            watching.Ask(CSMsgID.ReqQuitObserve, new() { QuitObserve = new() });
        }
        Assert.NotEmpty(anna.Ask(CSMsgID.ReqGetObserveTaskAward, box).GetObserveAward.Awards);
        Assert.NotEqual(RESULT.Success, anna.Ask(CSMsgID.ReqGetObserveTaskAward, box).ErrCode);
    }

    static IList<CSDTRecommendPvpInfo> Shown(BareClient client) =>
        client.Ask(CSMsgID.ReqGetRecommendPvp, new() { GetRecommendPvp = new() { Mode = -1, MaxCup = 99 } }).GetRecommendPvp.Recommends;

    static BareClient Watch(int port, BareClient lobby, string id)
    {
        var match = Shown(lobby)[0].PvpId;
        lobby.Ask(CSMsgID.ReqObserve, new() { Observe = new() { PvpId = match } });
        var link = new BareClient(port);
        link.ChangeKey(link.Ask(CSMsgID.ReqObserveLogin,
            new() { ObserveLogin = new() { PvpId = match, PlayerId = id, OpenId = "anna" } }).ObserveLogin.TcpKey);
        link.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        return link;
    }

    /// <summary>Earlier rounds are played first, beside the server.</summary>
    static IReadOnlyList<CSDTRecommendPvpInfo> CupMatches(BareClient client)
    {
        IReadOnlyList<CSDTRecommendPvpInfo> matches = [];
        SpinWait.SpinUntil(
            () => (matches = client.Ask(CSMsgID.ReqGetRecommendPvp,
                new() { GetRecommendPvp = new() { Type = OBSERVELISTTYPE.ObserveTournament } }).GetRecommendPvp.Recommends).Count > 0,
                    60_000);
        return matches;
    }
}
