using Mirevo.LocalServer.Accounts;
using Mirevo.LocalServer.Cups;
using Mirevo.LocalServer.Routing;
using Msg;

namespace Mirevo.LocalServer.Tests;

public sealed class CupTests
{
    const uint Candy = 1000, Donuts = 1001, EntryPoints = 4101;

    /// <summary>At noon there is a cup to sign up for, and a room that begins it.</summary>
    [Fact]
    public void ACupCanBeEntered()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var login);
        var cup = Find(anna, kind: 5);
        Assert.Contains(login.Marquee.Items, news => news.Id == (uint)cup.Id);
        Assert.Equal(RESULT.Success, SignUp(anna, cup).ErrCode);
        Assert.Equal((uint)cup.Id, PlayedMatches.WaitFor(anna, CSMsgID.NtfRemoveMarquee).RemoveMarquee.Id);
        Assert.Equal(RESULT.TournamentAlreadyEnrolled, SignUp(anna, cup).ErrCode);
        var room = Meet(anna, cup);
        Assert.Equal((RESULT.Success, JOINTEAMTYPE.Tournament), (room.ErrCode, room.JoinTeam.JoinType));
        using var again = server.Connect("anna", out login);
        Assert.DoesNotContain(login.Marquee.Items, news => news.Id == (uint)cup.Id); // nobody needs to be asked twice
    }

    [Fact]
    public void WhoWaitsInACupRoomIsBusyForOthers()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        using var ben = server.Connect("ben", out var benLogin);
        var cup = Find(ben, kind: 5);
        SignUp(ben, cup);
        Meet(ben, cup);
        Assert.Equal(RESULT.TournamentPvpRunning, Invite());
        ben.Ask(CSMsgID.ReqLeaveTeam);
        Assert.DoesNotContain(ben.TakeEarly(), static news => news.Id == CSMsgID.NtfInviteJoinTeam);

        Assert.Equal(RESULT.Success, Invite());
        PlayedMatches.WaitFor(ben, CSMsgID.NtfInviteJoinTeam);

        RESULT Invite() => anna.Ask(CSMsgID.ReqInviteJoinTeam,
            new() { InviteJoinTeam = new() { Ids = { benLogin.Id }, Mode = PVPMODE.Mirevo } }).ErrCode;
    }

    /// <summary>
    /// Ben comes later, into the same group. The match begins when he is ready, too; then the first four meet the best of the other groups.
    /// </summary>
    [Fact]
    public void AGroupPlaysWhenAllAreReady()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var login);
        using var ben = server.Connect("ben", out _);
        var cup = Find(anna, kind: 5);
        SignUp(anna, cup);
        SignUp(ben, cup);
        Meet(anna, cup);
        server.Clock.Advance(15);
        Assert.Contains(login.Id, Meet(ben, cup).JoinTeam.Ids);
        Assert.DoesNotContain(anna.TakeEarly(), news => news.Id == CSMsgID.NtfPvp);
        Pass(server, ben, seconds: 8);
        Assert.Equal(RESULT.TournamentPvpRunning, ben.Ask(CSMsgID.ReqPvpMatchCancel).ErrCode); // the others have come for it, too
        var (_, battle) = PlayedMatches.TakeSeat(server, anna, login.Id, isFromCupRoom: true);
        using (battle)
        {
            PlayedMatches.WaitFor(ben, CSMsgID.NtfPvp);
            using var carl = server.Connect("carl", out var watcher);
            var first = carl.Ask(CSMsgID.ReqGetRecommendPvp, new() { GetRecommendPvp = new() { Type = OBSERVELISTTYPE.ObserveTournament } })
                .GetRecommendPvp.Recommends[0];
            Assert.Equal(cup.Id, first.Tournament?.TournamentID);
            Assert.Equal(RESULT.Success,
                carl.Ask(CSMsgID.ReqObserve, new() { Observe = new() { PvpId = first.PvpId, PlayerId = first.PlayerInfo.Id } }).ErrCode);
            using var watching = server.Connect();
            var entry = watching.Ask(CSMsgID.ReqObserveLogin,
                new() { ObserveLogin = new() { PvpId = first.PvpId, PlayerId = watcher.Id, OpenId = "carl" } }).ObserveLogin;
            Assert.Equal((true, first.Tournament!.TNClassRound), (entry.IsTournamentPvp, entry.TNClassRound));
            PlayedMatches.Watch(server, anna, battle);
        }

        var now = Until(anna, cup, now => now.RankInfo.Count > 0);
        var place = now.RankInfo.Values.Single();
        Assert.InRange(place, 1u, 8u);
        Assert.Equal(place > 4, now.Out);
        var groups = PlayedMatches.WaitFor(anna, CSMsgID.NtfRoundEnd).TournamentRoundEnd.Groups.Values;
        Assert.Equal([8, 8], groups.Select(group => group.Players.Count));
        Assert.Equal(place <= 4, groups.Any(group => group.Players.ContainsKey(login.Id)));
    }

    /// <summary>Anna's room is open already when Ben signs up. He takes the seat of one of the cast, and they play one match.</summary>
    [Fact]
    public void WhoSignsUpLaterSitsDownWithTheOthers()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        using var ben = server.Connect("ben", out _);
        var cup = Find(anna, kind: 5);
        SignUp(anna, cup);
        var before = Meet(anna, cup).JoinTeam.Ids;
        SignUp(ben, cup);
        var room = Meet(ben, cup).JoinTeam;
        Assert.Equal((8, 7), (room.Ids.Count, room.Ids.Intersect(before).Count()));
        anna.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        var told = anna.TakeEarly();
        Assert.Equal(before.Except(room.Ids), told.Where(static news => news.Id == CSMsgID.NtfPlayerLeaveTeam)
            .Select(static news => news.Body.PlayerLeaveTeam.Id));
        var groups = new[] { told, ben.TakeEarly() }
            .Select(news => GroupOf(Latest(news, cup)).Order());
        Assert.All(groups, group => Assert.Equal(room.Ids.Order(), group));
        Pass(server, ben, seconds: 10);
        PlayedMatches.WaitFor(anna, CSMsgID.NtfPvp);
        PlayedMatches.WaitFor(ben, CSMsgID.NtfPvp);
    }

    /// <summary>Otherwise the player would meet the same group again, while its match runs. Who goes on is no secret.</summary>
    [Fact]
    public void WhoMissesAMatchHasLostIt()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var missing);
        using var ben = server.Connect("ben", out var login);
        var cup = Find(anna, kind: 5);
        SignUp(anna, cup);
        SignUp(ben, cup);
        Meet(anna, cup);
        Meet(ben, cup);
        anna.Ask(CSMsgID.ReqLeaveTeam);
        for (var time = 0; time < 32; time++)
        {
            Pass(server, ben, seconds: 10);
            anna.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        }
        using var battle = PlayedMatches.TakeSeat(server, ben, login.Id, isFromCupRoom: true).Item2;
        var told = anna.TakeEarly();
        Assert.Contains(told.SelectMany(static news => news.Body.Mails), static mail => mail.Title == "Mail_CupMissed");
        var now = Latest(told.TakeWhile(static news => news.Id != CSMsgID.NtfTournamentOut), cup);
        Assert.Equal((true, false, 0u), (now.Out, now.Battle, now.RankInfo.Values.Single()));
        Assert.Equal(RESULT.TournamentGotOut, Meet(anna, cup).ErrCode);
        Assert.DoesNotContain(server.Log, static line => line.Contains("Exception"));
        var group = GroupOf(Latest(ben.TakeEarly(), cup)); // names who plays in her place
        Assert.Equal((8, false), (group.Count, group.Contains(missing.Id)));
        PlayedMatches.Watch(server, anna, battle);
        Assert.Equal([8, 8],
            PlayedMatches.WaitFor(anna, CSMsgID.NtfRoundEnd).TournamentRoundEnd.Groups.Values.Select(static group => group.Players.Count));
    }

    /// <summary>The others don't wait for somebody who isn't there, and nothing is lost by that.</summary>
    [Fact]
    public void WhoWasAwayPlaysTheRoundLater()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        var ben = server.Connect("ben", out _);
        var cup = Find(anna, kind: 5);
        SignUp(anna, cup);
        SignUp(ben, cup);
        var others = Meet(anna, cup);
        var drawn = Latest(anna.TakeEarly(), cup).Classes[0].Groups.Values.SelectMany(static group => group.Players.Keys).ToList();
        ben.Dispose();
        Pass(server, anna, seconds: 20);
        var begin = PlayedMatches.WaitFor(anna, CSMsgID.NtfTngameEnd).TNGameEnd.NextGameStartTime;
        Assert.InRange(begin, 1, (long)others.JoinTeam.RoomInfo.GameStartTime - 60); // nobody is waited for any more
        PlayedMatches.WaitFor(anna, CSMsgID.NtfPvp);
        using var back = server.Connect("ben", out var login);
        Assert.False(Until(back, cup, static _ => true).Out);
        var room = Meet(back, cup);
        Assert.Equal([login.Id], SeatsOf(room).Intersect(drawn)); // nobody plays the round twice
        Assert.Equal((RESULT.Success, 8), (room.ErrCode, room.JoinTeam.RoomInfo.MaxPlayerCount));
        Assert.Empty(SeatsOf(room).Intersect(SeatsOf(others))); // they still play
        Pass(server, back, seconds: 10);
        PlayedMatches.WaitFor(back, CSMsgID.NtfPvp);

        static IEnumerable<string> SeatsOf(CSRspBody room) => room.JoinTeam.RoomInfo.PlayerDatas.Select(static player => player.Id);
    }

    /// <summary>Ben is in another match, and can't come. He has missed nothing by that.</summary>
    [Fact]
    public void WhoPlaysSomethingElsePlaysTheRoundLater()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out _);
        using var ben = server.Connect("ben", out var login);
        var cup = Find(anna, kind: 5);
        SignUp(anna, cup);
        SignUp(ben, cup);
        var (_, battle) = PlayedMatches.Enter(server, ben, login.Id);
        using (battle)
        {
            Meet(anna, cup);
            Pass(server, anna, seconds: 20);
            PlayedMatches.WaitFor(anna, CSMsgID.NtfPvp);
            ben.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            Assert.DoesNotContain(ben.TakeEarly(), static news => news.Id is CSMsgID.NtfTournamentOut or CSMsgID.NtfMails);
        }
    }

    /// <summary>One of Anna's group has gone to play with Ben. Somebody else comes, whom her list names, too.</summary>
    [Fact]
    public void AGroupNamesWhoPlaysInIt()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var login);
        using var ben = server.Connect("ben", out _);
        var cup = Find(anna, kind: 5);
        SignUp(anna, cup);
        var gone = Meet(anna, cup).JoinTeam.Ids.First(id => id != login.Id);
        anna.Ask(CSMsgID.ReqLeaveTeam);
        ben.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.Custom, Setting = new() } });
        ben.Ask(CSMsgID.ReqInviteJoinTeam, new() { InviteJoinTeam = new() { Ids = { gone }, Mode = PVPMODE.Custom } });
        Pass(server, ben, seconds: 10);
        Assert.Equal(gone, PlayedMatches.WaitFor(ben, CSMsgID.NtfPlayerJoinTeam).PlayerJoinTeam.Id);
        ben.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.Custom } });
        PlayedMatches.WaitFor(ben, CSMsgID.NtfPvp);

        var room = Meet(anna, cup).JoinTeam.Ids;
        var group = GroupOf(Latest(anna.TakeEarly(), cup));
        Assert.Equal((8, false), (room.Count, room.Contains(gone)));
        Assert.Equal(room.Order(), group.Order());
    }

    /// <summary>Else one could watch them somewhere else while they sit in the room.</summary>
    [Fact]
    public void WhoPlaysSomewhereIsNotDrawn()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var login);
        var cup = Find(anna, kind: 5);
        SignUp(anna, cup);
        var free = PlayedMatches.FreeCast(anna);
        Assert.Equal([login.Id], Meet(anna, cup).JoinTeam.Ids.Except(free));
    }

    /// <summary>Else the player's team couldn't begin a match for as long as the cup's lasts.</summary>
    [Fact]
    public void AFriendInATeamIsNotDrawn()
    {
        var friend = "";
        foreach (var hasTeam in (bool[])[false, true]) // all else is the same
        {
            using var server = new ServerFixture(withConfig: true);
            using var anna = server.Connect("anna", out _);
            using var ben = server.Connect("ben", out var login);
            if (hasTeam)
            {
                anna.Ask(CSMsgID.ReqInviteJoinTeam, new() { InviteJoinTeam = new() { Ids = { friend }, Mode = PVPMODE.Mirevo } });
                anna.Ask(CSMsgID.ReqPvp, new() { Pvp = new() }); // so the friend comes at once
                anna.Ask(CSMsgID.ReqPvpMatchCancel);
            }
            var cup = Find(ben, kind: 5);
            SignUp(ben, cup);
            var group = Meet(ben, cup).JoinTeam.Ids;
            if (!hasTeam)
                friend = group.First(id => id != login.Id);
            Assert.Equal(!hasTeam, group.Contains(friend));
        }
    }

    /// <summary>The others have played on without her. She doesn't meet those again whom she has beaten.</summary>
    [Fact]
    public void WhoIsOutStaysOut()
    {
        using var server = new ServerFixture(withConfig: true);
        var early = server.Connect("anna", out var login);
        var cup = Find(early, kind: 5);
        SignUp(early, cup);
        var beaten = Meet(early, cup).JoinTeam.Ids;
        early.Dispose();
        server.Change("anna", save => save.Cups[cup.Id].Round++);
        using var anna = server.Connect("anna", out _);
        var room = Meet(anna, cup).JoinTeam;
        Assert.Equal(8, room.Ids.Count);
        Assert.Equal([login.Id], room.Ids.Intersect(beaten));
    }

    /// <summary>Anna waits for Ben, who hears of it. Their match still begins on the day of the cup.</summary>
    [Fact]
    public void NoRoomOutlivesItsCup()
    {
        const int Hour = 3600;
        using var server = new ServerFixture(withConfig: true);
        CSDTTournament cup;
        using (var early = server.Connect("anna", out _))
        using (var friend = server.Connect("ben", out _))
        {
            cup = Find(early, kind: 5);
            SignUp(early, cup);
            SignUp(friend, cup);
        }
        server.Clock.Sleep(12 * Hour - 90);
        var today = server.Clock.GetLocalNow().Date;
        using var anna = server.Connect("anna", out _);
        using var ben = server.Connect("ben", out _);
        Assert.Equal(RESULT.Success, Meet(anna, cup).ErrCode);
        var call = PlayedMatches.WaitFor(ben, CSMsgID.NtfMarquee).Marquee;
        Assert.Contains("Marquee_Awaited", call.Content);
        for (var visit = 0; visit < 3; visit++)
        {
            anna.Ask(CSMsgID.ReqLeaveTeam);
            Meet(anna, cup);
        }
        ben.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        Assert.DoesNotContain(ben.TakeEarly(), static news => news.Id == CSMsgID.NtfMarquee); // one call is enough for a minute
        for (var second = 0; second < 89; second++)
        {
            server.Clock.Advance(1);
            Assert.All([anna, ben], static client => client.Ask(CSMsgID.ReqHeart, new() { Heart = new() }));
        }
        Assert.Contains(anna.TakeEarly(), static news => news.Id == CSMsgID.NtfPvp);
        var told = ben.TakeEarly();
        var calls = told.Select(static news => news.Body.Marquee).Where(static news => news?.Content.Contains("Marquee_Awaited") == true);
        Assert.Equal(calls.Select(static news => news.Id).Prepend(call.Id),
            told.Select(static news => news.Body.RemoveMarquee?.Id).OfType<uint>());
        Assert.Equal(today, server.Clock.GetLocalNow().Date);
    }

    /// <summary>The client stands in the lobby then, whatever it was ready for before.</summary>
    [Fact]
    public void WhoLogsInAgainEntersTheRoomAgain()
    {
        using var server = new ServerFixture(withConfig: true);
        using var before = server.Connect("anna", out var login);
        using var ben = server.Connect("ben", out _);
        var cup = Find(before, kind: 5);
        SignUp(before, cup);
        SignUp(ben, cup);
        Meet(before, cup);
        using var anna = server.Connect("anna", out _);
        Assert.DoesNotContain(login.Id, Meet(ben, cup).JoinTeam.Ids);
        Pass(server, ben, seconds: 20);
        Assert.DoesNotContain(ben.TakeEarly(), static news => news.Id == CSMsgID.NtfPvp);
        Meet(anna, cup);
        Pass(server, ben, seconds: 10);
        PlayedMatches.WaitFor(anna, CSMsgID.NtfPvp);
        PlayedMatches.WaitFor(ben, CSMsgID.NtfPvp);
    }

    /// <summary>Out as the fourth, the player meets those who are still in the match, and the best of the other groups.</summary>
    [Fact]
    public void TheNextRoundNeedntWaitForTheEndOfTheMatch()
    {
        using var server = new ServerFixture(withConfig: true);
        var parts = new Wiring(server.Options);
        using var thread = new ServerThread("Cups", static _ => { });
        using var writer = parts.Get<SaveWriter>();
        parts.Add(thread);
        parts.Add(new Addresses("", ""));
        parts.Add<IStateStore>(new FileStore(server.Options.DataFolder, writer));
        parts.Add<IReadOnlyList<Feature>>([]);
        var (draw, cup) = (parts.Get<CupDraw>(), parts.Get<CupCalendar>().Current.Single(cup => cup.TournamentId % 10 == 5));
        var anna = parts.Get<AccountList>().Enter("anna", "", out _);
        var groups = CupBook.CastOf(cup.TournamentId, 31).Prepend(anna.Id).Chunk(8).ToList();
        anna.Change(() =>
        {
            var refusal = parts.Get<CupSignUp>().Enter(anna.Save, cup.TournamentId, cup.TournamentClassIds[0], []);
            var state = CupBook.StateOf(anna.Save.Cups[cup.TournamentId], cup.TournamentClassIds[0]);
            foreach (var (number, group) in groups.Index())
                state.Groups.Add((uint)number + 1,
                    new CSDTBattleGroup { Players = { group.ToDictionary(id => id, _ => anna.Save.Cups[cup.TournamentId].Round) } });
            return refusal;
        });
        parts.Get<CupBook>().Check(anna.Save, cup.TournamentId, inRoom: true, out var kind);
        string[] places = [.. groups[0][1..4], anna.Id, .. groups[0][4..]];
        var result = new CSDTPvpCampResult { Camp = { places.Select((id, rank) => new CSDTCampData
            { Rank = (uint)rank, PlayerStat = { new CSDTPvpPlayerStat { Id = id, IsDeath = rank >= 3 } } }) } };
        anna.Change(() =>
        {
            parts.Get<CupBook>().Count(anna.Save, cup.TournamentId, kind.CupGame, place: 4);
            return RESULT.Success;
        });
        thread.Post(() => draw.Leave([anna], kind, result));
        SpinWait.SpinUntil(() => thread.Ask(() => anna.Save.Cups[cup.TournamentId].Classes[0].Groups.Count > 4), 60_000);
        var entry = anna.Save.Cups[cup.TournamentId];
        Assert.Equal(6, entry.Classes[0].Groups.Count);
        Assert.Superset(places.Take(4).ToHashSet(), entry.Classes[0].Groups[(uint)entry.GroupIdx].Players.Keys.ToHashSet());
    }

    /// <summary>Whoever is out can still see who goes on, and who wins.</summary>
    [Fact]
    public void TheCastPlaysOnAlone()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var login);
        var cup = Find(anna, kind: 5);
        SignUp(anna, cup);
        Meet(anna, cup);
        Pass(server, anna, seconds: 12);
        var (_, battle) = PlayedMatches.TakeSeat(server, anna, login.Id, isFromCupRoom: true);
        using (battle)
            battle.Ask(CSMsgID.ReqLeaveGameEarly, new() { LeaveGameEarly = new() });
        var now = Until(anna, cup, now => now.Out);
        Assert.Equal(-1, PlayedMatches.WaitFor(anna, CSMsgID.NtfTngameEnd).TNGameEnd.NextGameStartTime);
        Assert.Equal(cup.Id, PlayedMatches.WaitFor(anna, CSMsgID.NtfTournamentOut).TournamentOut.Id);
        List<CSDTRecommendPvpInfo> next = [];
        SpinWait.SpinUntil(
            () => (next =
                [.. anna.Ask(CSMsgID.ReqGetRecommendPvp, new() { GetRecommendPvp = new() { Type = OBSERVELISTTYPE.ObserveTournament } })
            .GetRecommendPvp.Recommends.Where(match => match.Tournament?.TournamentID == cup.Id)]).Count > 0, 60_000);
        Assert.All(next, match => Assert.Equal(now.Round + 1, match.Tournament.TNClassRound));
        Assert.NotEmpty(next);

        var rounds = HearUntil(told => Rounds(told).Count() >= 2);
        Assert.Equal([(now.Round, 2), (now.Round + 1, 1)], Rounds(rounds).Select(round => (round.RoundId, round.Groups.Count)));
        var end = HearUntil(told => told.Exists(IsDecided));
        Assert.Contains(end, static news => news.Id == CSMsgID.NtfMarquee && news.Body.Marquee.Content.Contains("Marquee_Won_Season"));
        Assert.Contains(end, IsDecided);

        bool IsDecided((CSMsgID Id, CSNtfBody Body) news) => news.Id == CSMsgID.NtfCurrentTournaments
            && news.Body.CurrentTournament.Tournaments[cup.Id].Status == TOURNAMENTSTATUS.End;

        // The next round, or the end of the last one, is due after half an hour; the cast plays it in real time.
        List<(CSMsgID Id, CSNtfBody Body)> HearUntil(Predicate<List<(CSMsgID Id, CSNtfBody Body)>> isDone)
        {
            List<(CSMsgID Id, CSNtfBody Body)> told = [];
            var step = 0;
            SpinWait.SpinUntil(() =>
            {
                server.Clock.Advance(step++ < 40 ? 50 : 1);
                anna.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
                told.AddRange(anna.TakeEarly());
                return isDone(told);
            }, 60_000);
            return told;
        }

        static IEnumerable<CSNtfTournamentRoundEnd> Rounds(List<(CSMsgID Id, CSNtfBody Body)> told) =>
            told.Where(static news => news.Id == CSMsgID.NtfRoundEnd).Select(static news => news.Body.TournamentRoundEnd);
    }

    /// <summary>The list and the groups are of the same people, and each group can be compared.</summary>
    [Fact]
    public void WhoHasSignedUpIsKnown()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var login);
        var cup = Find(anna, kind: 5);
        SignUp(anna, cup);
        var all = anna.Ask(CSMsgID.ReqGetEnrollPlayers,
            new() { GetEnrollPlayers = new() { TournamentId = cup.Id } }).GetEnrollPlayers.Players.Keys;
        Assert.Equal((32, true), (all.Count, all.Contains(login.Id)));
        Meet(anna, cup);
        var now = Until(anna, cup, now => now.Classes[0].Groups.Count > 0);
        Assert.All(now.Classes[0].Groups.Values, group => Assert.Subset(all.ToHashSet(), group.Players.Keys.ToHashSet()));
        var ranks = anna.Ask(CSMsgID.ReqGetNumRank,
            new() { GetNumRank = new() { Type = RANKTYPE.Tournament, TournamentId = cup.Id, GroupIndex = (uint)now.GroupIdx } }).GetNumRank;
        Assert.Equal(now.Classes[0].Groups[(uint)now.GroupIdx].Players.Keys.Order(), ranks.Items.Select(item => item.Id).Order());
    }

    /// <summary>Players who are online hear of it, each time once.</summary>
    [Fact]
    public void CupsEndAndBegin()
    {
        const int Hour = 3600, Heartbeat = 50;
        using var server = new ServerFixture(withConfig: true);
        server.Clock.Sleep(9.9 * Hour); // it is shortly before ten in the evening
        using var anna = server.Connect("anna", out _);
        var today = Find(anna, kind: 5).Id;
        List<(CSMsgID Id, CSNtfBody Body)> told = [];
        for (var time = 0; time < 2.5 * Hour; time += Heartbeat)
        {
            server.Clock.Advance(Heartbeat);
            anna.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            told.AddRange(anna.TakeEarly());
        }
        Assert.Equal(today, Heard(CSMsgID.NtfEnrollEnd).TournamentEnrollEnd.Tournaments.Single().Id);
        Assert.Equal(today, Heard(CSMsgID.NtfTournamentEnd).TournamentEnd.TournamentId);
        var next = Heard(CSMsgID.NtfTournamentBegin).TournamentBegin.NewTournaments.Single();
        Assert.Equal((5ul, 32), (next.Id % 10, next.Classes.Values.Single()));
        Assert.Equal([next.Id], Heard(CSMsgID.NtfEnrollBegin).TournamentEnrollBegin.Tournaments);

        CSNtfBody Heard(CSMsgID id) => told.Single(news => news.Id == id).Body;
    }

    /// <summary>Clients see the same conditions, but they aren't trusted. The player is Gold in the season that counts.</summary>
    [Theory]
    [InlineData("", RESULT.Success)]
    [InlineData("for Copper", RESULT.TournamentCupIsHigh)]
    [InlineData("for the best", RESULT.TournamentCupIsLow)]
    [InlineData("elsewhere", RESULT.TournamentWrongRegion)]
    [InlineData("in the evening", RESULT.Success, RESULT.TournamentRoundBeyondTime)]
    public void ACupIsNotForEverybody(string limit, RESULT signUp, RESULT room = RESULT.Success)
    {
        using var server = new ServerFixture(withConfig: true);
        server.ChangeTable<TournamentClassInfo>("tournamentclass", divisions =>
        {
            var lantern = divisions.Datas.Single(row => row.TournamentClassId == 50);
            (lantern.RankMinLimit, lantern.RankMaxLimit) = (limit == "for the best" ? 30u : 0, limit == "for Copper" ? 3u : 0);
            lantern.RankValidSeasons.Add(1);
        });
        server.ChangeTable<TournamentInfo>("tournament",
            cups => cups.Datas.Single(row => row.TournamentId == 5).TournamentZoneId = limit == "elsewhere" ? 9u : 0);
        if (limit == "in the evening")
            server.ChangeTable<TournamentRoundInfo>("tournamentround",
                rounds => rounds.Datas.Single(row => row.TournamentRoundId == 501).ActivationTimeRanges[0].StartTime = "2026-01-01 18:00:00");
        server.Change("anna", save => save.Stat.SeasonInfo[1] = new CSDTRankSeasonInfo { Id = 1, MaxMMR = 900, MaxTMMR = 900 });
        using var anna = server.Connect("anna", out _);
        var cup = Find(anna, kind: 5);
        Assert.Equal(signUp, SignUp(anna, cup).ErrCode);
        if (signUp == RESULT.Success)
            Assert.Equal(room, Meet(anna, cup).ErrCode);
    }

    [Fact]
    public void WhoeverIsShortOfCandyPaysInDonuts()
    {
        using var server = new ServerFixture(withConfig: true);
        Own("anna", donuts: 5);
        Own("ben", donuts: 4);
        using var anna = server.Connect("anna", out _);
        using var ben = server.Connect("ben", out _);
        var week = Find(anna, kind: 1);
        Assert.Equal((Donuts, 5u), SignUp(anna, week).EnrollTournament.Consumes.Select(part => (part.Id, part.Count)).Single());
        Assert.Equal(RESULT.TournamentTicketNotSatisfied, SignUp(ben, week).ErrCode);

        void Own(string account, uint donuts) => server.Change(account, save =>
            (save.Items.Single(item => item.Id == Candy).Count, save.Items.Single(item => item.Id == Donuts).Count) = (49, donuts));
    }

    [Fact]
    public void AnEntryHasItsPriceAndCollectsPoints()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", Candy, 60);
        using var anna = server.Connect("anna", out var login);
        var cups = PlayedMatches.WaitFor(anna, CSMsgID.NtfCurrentTournaments).CurrentTournament.Tournaments.Values;
        var (week, month) = (cups.First(cup => cup.Id % 10 == 1), cups.First(cup => cup.Id % 10 == 4));
        Assert.Equal(RESULT.TournamentTicketNotSatisfied, SignUp(anna, month).ErrCode);
        Assert.Equal((Candy, 50u), SignUp(anna, week).EnrollTournament.Consumes.Select(part => (part.Id, part.Count)).Single());
        var (_, battle) = PlayedMatches.Enter(server, anna, login.Id, cup: week.Id);
        using (battle)
        {
            var result = PlayedMatches.Watch(server, anna, battle).First(news => news.Id == CSMsgID.NtfPvpStatus).Body.PvpStatus;
            Assert.Equal(week.Id, result.TournamentId);
        }

        var now = Until(anna, week, now => now.RankInfo.Count > 0);
        var (place, points) = (now.RankInfo.Values.Single(), now.Points[EntryPoints]);
        Assert.Equal(new uint[] { 10, 8, 6, 5, 4, 3, 2, 1 }[place - 1], points);
        var step = new CSReqBody { TournamentPointAward = new() { Id = week.Id, AwardId = 11, Num = 5 } };
        Assert.Equal(points < 5 ? RESULT.TournamentPointNoEnough : RESULT.Success, anna.Ask(CSMsgID.ReqTournamentPointAward, step).ErrCode);
        Assert.NotEqual(RESULT.Success, anna.Ask(CSMsgID.ReqTournamentPointAward, step).ErrCode);
    }

    /// <summary>The first four of a match play the next one, up to the final. Then the player can begin anew.</summary>
    [Fact]
    public void AnEntryLeadsThroughAllRounds()
    {
        using var server = new ServerFixture(withConfig: true);
        var parts = new Wiring(server.Options);
        using var writer = parts.Get<SaveWriter>();
        parts.Add<IStateStore>(new FileStore(server.Options.DataFolder, writer));
        var (book, week) = (parts.Get<CupBook>(), parts.Get<CupCalendar>().Current.Single(cup => cup.TournamentId % 10 == 1));
        var save = new LocalSave { Id = "anna", Base = new() };
        save.Give([new Award { Id = Candy, Count = 50 }]);
        Assert.Equal(RESULT.Success, parts.Get<CupSignUp>().Enter(save, week.TournamentId, week.TournamentClassIds[0], []));
        foreach (var place in (int[])[4, 1, 8])
        {
            Assert.Equal(RESULT.Success, book.Check(save, week.TournamentId, inRoom: false, out var match));
            book.Count(save, week.TournamentId, match.CupGame, place);
        }
        var entry = save.Cups[week.TournamentId];
        Assert.Equal([4u, 1, 8], entry.RankInfo.OrderBy(round => round.Key).Select(round => round.Value));
        Assert.Equal((false, 5 + 10 + 1u), (entry.Out, entry.Points[EntryPoints]));
        Assert.NotEqual(RESULT.Success, book.Check(save, week.TournamentId, inRoom: false, out _));
        List<Award> rest = [];
        Assert.Equal(RESULT.Success, book.Leave(save, week.TournamentId, rest));
        Assert.Equal(150, rest.Sum(award => award.Count));
    }

    /// <summary>A match runs while the month ends, and with it all its cups. After a final nothing is missing.</summary>
    [Theory]
    [InlineData(2, false)]
    [InlineData(0, true)]
    public void AMatchCountsBeyondTheEndOfTheMonth(int roundsBefore, bool isCutOff)
    {
        using var server = new ServerFixture(withConfig: true);
        var today = server.Clock.GetLocalNow();
        server.Clock.Sleep((long)(new DateTime(today.Year, today.Month, 1).AddMonths(1) - today.DateTime).TotalSeconds - 8 * 3600);
        var parts = new Wiring(server.Options);
        using var writer = parts.Get<SaveWriter>();
        parts.Add<IStateStore>(new FileStore(server.Options.DataFolder, writer));
        var (book, cup) = (parts.Get<CupBook>(), parts.Get<CupCalendar>().Current.Single(static cup => cup.TournamentId % 10 == 5));
        var save = parts.Get<AccountList>().Enter("anna", "", out _).Save;
        book.BeginMonth(save);
        parts.Get<CupSignUp>().Enter(save, cup.TournamentId, cup.TournamentClassIds[0], []);
        for (var round = 0; round < roundsBefore; round++)
        {
            book.Check(save, cup.TournamentId, inRoom: true, out var match);
            book.Count(save, cup.TournamentId, match.CupGame, place: 1);
        }
        book.Check(save, cup.TournamentId, inRoom: true, out var last);
        server.Clock.Sleep(9 * 3600);
        book.BeginMonth(save);
        Assert.NotEmpty(book.Count(save, cup.TournamentId, last.CupGame, place: 1));
        Assert.Equal(isCutOff ? null : cup.TournamentId, book.WonBy(save, cup.TournamentId)?.TournamentId);
        Assert.Equal(isCutOff, book.IsCutOff(save, cup.TournamentId));
    }

    /// <summary>
    /// Two play the rounds apart, and both come first in all of them. In the weekly cup everybody has a final of their own.
    /// </summary>
    [Theory]
    [InlineData(5, 1, 2)]
    [InlineData(5, 2, 2, "Jollyboat")] // one of the cast has beaten somebody in the final before
    [InlineData(1, 1, 1)]
    public void ACupWithGroupsHasOneWinner(uint kind, uint first, uint second, string? winnerBefore = null)
    {
        using var server = new ServerFixture(withConfig: true);
        var parts = new Wiring(server.Options);
        using var writer = parts.Get<SaveWriter>();
        parts.Add<IStateStore>(new FileStore(server.Options.DataFolder, writer));
        var (book, cup) = (parts.Get<CupBook>(), parts.Get<CupCalendar>().Current.Single(cup => cup.TournamentId % 10 == kind));
        if (winnerBefore != null)
            parts.Get<AccountList>().Enter("carl", "", out _).Save.CupWinners[cup.TournamentId] = winnerBefore;
        List<uint> places = [];
        foreach (var name in new[] { "anna", "ben" })
        {
            var save = parts.Get<AccountList>().Enter(name, "", out _).Save;
            Assert.Equal(RESULT.Success, parts.Get<CupSignUp>().Enter(save, cup.TournamentId, cup.TournamentClassIds[0], []));
            while (book.Check(save, cup.TournamentId, inRoom: kind == 5, out var match) == RESULT.Success)
                book.Count(save, cup.TournamentId, match.CupGame, place: 1);
            places.AddRange(save.Cups[cup.TournamentId].RankInfo.OrderBy(static round => round.Key).Select(static round => round.Value));
            Assert.Equal(places[^1] == 1, book.WonBy(save, cup.TournamentId) != null);
        }
        Assert.Equal([1, 1, first, 1, 1, second], places);
    }

    /// <summary>Opponents are searched for once in a round. All its other matches are played with the same ones.</summary>
    [Fact]
    public void WhoMeetsInARoundStaysTogether()
    {
        using var server = new ServerFixture(withConfig: true);
        server.Give("anna", Candy, 60);
        server.ChangeTable<TournamentRoundInfo>("tournamentround",
            rounds => rounds.Datas.Single(round => round.TournamentRoundId == 101).TournamentGamesIds.Add(1012));
        server.ChangeTable<TournamentGamesInfo>("tournamentgame", games =>
        {
            var second = games.Datas.Single(game => game.TournamentGamesId == 1011).Clone();
            second.TournamentGamesId = 1012;
            games.Datas.Add(second);
        });
        server.Restart();
        using var anna = server.Connect("anna", out var login);
        var week = Find(anna, kind: 1);
        SignUp(anna, week);
        Assert.Equal(RESULT.TournamentRoundInvaild, Meet(anna, week).ErrCode);
        var (_, battle) = PlayedMatches.Enter(server, anna, login.Id, cup: week.Id);
        using (battle)
            PlayedMatches.Watch(server, anna, battle);

        var now = Until(anna, week, now => now.Classes[0].Groups.Count > 0);
        Assert.Equal((0, false, false), (now.RankInfo.Count, now.Out, now.LastGameId == 0));
        Assert.Equal(RESULT.TournamentRoundInvaild, anna.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { TournamentId = week.Id } }).ErrCode);
        Assert.Equal(now.Classes[0].Groups[(uint)now.GroupIdx].Players.Keys.Order(), Meet(anna, week).JoinTeam.Ids.Order());
    }

    /// <summary>What the points of the old entry have reached comes by mail, without what is collected already.</summary>
    [Fact]
    public void NothingIsLostWithANewEntry()
    {
        using var server = new ServerFixture(withConfig: true);
        using (var visitor = server.Connect("visitor", out _))
        {
            var week = Find(visitor, kind: 1).Id;
            server.Change("anna", save => save.Cups[week] = new CSDTTournament
            {
                Id = week, Enroll = true, Out = true, JoinCount = 1, Points = { [EntryPoints] = 19 }, PointAwardGet = { 5 },
            });
        }
        using var anna = server.Connect("anna", out _);
        var again = new CSReqBody { ChallengeAgain = new() { TournamentId = Find(anna, kind: 1).Id } };
        Assert.Equal(RESULT.Success, anna.Ask(CSMsgID.ReqChallengeAgain, again).ErrCode);
        Assert.Equal(RESULT.TournamentNotEnroll, anna.Ask(CSMsgID.ReqChallengeAgain, again).ErrCode);
        var mails = anna.TakeEarly().Where(news => news.Id == CSMsgID.NtfMails).SelectMany(news => news.Body.Mails);
        var award = Assert.Single(Assert.Single(mails, mail => mail.Title == "Mail_CupRest").Awards);
        Assert.Equal((Candy, 100u), (award.Id, award.Count));
    }

    /// <summary>Also a week later, while the player was away.</summary>
    [Fact]
    public void NothingIsLostWithTheEndOfACup()
    {
        const int Week = 7 * 24 * 3600;
        using var server = new ServerFixture(withConfig: true);
        using (var visitor = server.Connect("visitor", out _))
        {
            var week = Find(visitor, kind: 1).Id;
            server.Change("anna",
                save => save.Cups[week] = new CSDTTournament { Id = week, Enroll = true, Points = { [EntryPoints] = 5 } });
        }
        server.Clock.Sleep(Week);
        for (var login = 0; login < 2; login++)
        {
            using var anna = server.Connect("anna", out _);
            Until(anna, null, static _ => true);
            var mails = PlayedMatches.WaitFor(anna, CSMsgID.NtfMails).Mails;
            Assert.Equal(50u, Assert.Single(mails, mail => mail.Title == "Mail_CupRest").Awards.Single().Count);
        }
    }

    /// <summary>While the player was away, and only once.</summary>
    [Fact]
    public void TheMonthEndsWithAMail()
    {
        const int Month = 31 * 24 * 3600;
        using var server = new ServerFixture(withConfig: true);
        server.Change("anna", save =>
        {
            save.Cups[save.CupMonth] = new CSDTTournament { Id = save.CupMonth, JoinCount = 1 };
            save.CupPoints = 5000;
        });
        server.Clock.Sleep(Month);
        for (var login = 0; login < 2; login++)
        {
            using var anna = server.Connect("anna", out _);
            Assert.Equal(0u, PlayedMatches.WaitFor(anna, CSMsgID.NtfCurrentTournaments).CurrentTournament.Points.Values.Single());
            var mail = PlayedMatches.WaitFor(anna, CSMsgID.NtfMails).Mails.Single(mail => mail.Title == "Mail_Cup");
            Assert.Equal(("1", 1500u), (mail.Dict["$place"], mail.Awards.First(award => award.Id == Candy).Count));
        }
    }

    /// <summary>At midnight the new month begins for one player after the other. Their places are still those of the old one.</summary>
    [Fact]
    public void ThePlacesOfAMonthAreTheSameForEverybody()
    {
        using var server = new ServerFixture(withConfig: true);
        foreach (var (index, name) in new[] { "anna", "ben" }.Index())
            server.Change(name, save =>
            {
                save.Cups[save.CupMonth] = new CSDTTournament { Id = save.CupMonth, JoinCount = 1 };
                save.CupPoints = 5000 - (uint)index;
            });
        var today = server.Clock.GetLocalNow();
        server.Clock.Sleep((long)(new DateTime(today.Year, today.Month, 1).AddMonths(1) - today.DateTime).TotalSeconds - 60);
        using var anna = server.Connect("anna", out _);
        using var ben = server.Connect("ben", out _);
        foreach (var client in new[] { anna, ben })
            Until(client, null, static _ => true);
        for (var seconds = 0; seconds < 70; seconds += 10)
        {
            server.Clock.Advance(10);
            Assert.All([anna, ben], static client => client.Ask(CSMsgID.ReqHeart, new() { Heart = new() }));
        }
        Assert.Equal(["1", "2"], new[] { anna, ben }.Select(static client => client.TakeEarly().SelectMany(static news => news.Body.Mails)
            .Single(static mail => mail.Title == "Mail_Cup").Dict["$place"]));
    }

    static void Pass(ServerFixture server, BareClient client, int seconds)
    {
        for (var second = 0; second < seconds; second++)
        {
            server.Clock.Advance(1);
            client.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        }
    }

    static CSDTTournament Find(BareClient client, uint kind) => Until(client, null, now => now.Id % 10 == kind);

    /// <summary>How far the player is, as soon as the server tells it like this.</summary>
    static CSDTTournament Until(BareClient client, CSDTTournament? cup, Predicate<CSDTTournament> isSo)
    {
        while (true)
            foreach (var now in PlayedMatches.WaitFor(client, CSMsgID.NtfCurrentTournaments).CurrentTournament.Tournaments.Values)
                if ((cup == null || now.Id == cup.Id) && isSo(now))
                    return now;
    }

    /// <summary>The last that the server has told of it.</summary>
    static CSDTTournament Latest(IEnumerable<(CSMsgID Id, CSNtfBody Body)> told, CSDTTournament cup) =>
        told.Last(static news => news.Id == CSMsgID.NtfCurrentTournaments).Body.CurrentTournament.Tournaments[cup.Id];

    /// <summary>Who is in the player's own.</summary>
    static ICollection<string> GroupOf(CSDTTournament now) => now.Classes[0].Groups[(uint)now.GroupIdx].Players.Keys;

    static CSRspBody SignUp(BareClient client, CSDTTournament cup) =>
        client.Ask(CSMsgID.ReqTournamentEnroll,
            new() { EnrollTournament = new() { TournamentId = cup.Id, ClassId = cup.Classes[0].ClassId } });

    static CSRspBody Meet(BareClient client, CSDTTournament cup)
    {
        var room =
            client.Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = new() { JoinType = JOINTEAMTYPE.Tournament, TournamentID = cup.Id } });
        client.Ask(CSMsgID.ReqTeamReady, new() { TeamReady = new() { IsReady = true } });
        return room;
    }
}
