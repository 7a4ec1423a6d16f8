using Mirevo.BattleCore;
using Msg;

namespace Mirevo.LocalServer.Tests;

public class JournalTests
{
    const int RoundsBefore = 12;

    /// <summary>The end of the server costs nothing, even if it came in the midst of an entry.</summary>
    [Theory]
    [InlineData()]
    [InlineData((byte)20, (byte)8, (byte)1)]
    public void AMatchGoesOnAfterTheServerHasEnded(params byte[] halfEntry)
    {
        using var server = new ServerFixture(withConfig: true);
        var lobby = server.Connect("anna", out var login);
        var candy = login.Items.Single(item => item.Id == 1000).Count;
        var (pvp, battle) = PlayedMatches.Enter(server, lobby, login.Id);
        PlayedMatches.Send(battle, new(RequestKind.Join), new(RequestKind.Ready), new(RequestKind.Command, 0, Command.Buy(0)));
        for (var phase = 0; phase < RoundsBefore; phase++)
            server.Host.NextPhase();
        var before = battle.Ask(CSMsgID.ReqBattleCampresult).BattleCampResult;
        server.Stop();
        File.AppendAllBytes(Journal(server), halfEntry);
        server.Clock.Advance(600); // the match takes no part in these
        server.Start();

        using (var hasty = server.Connect()) // the battle link comes back before the lobby's: no answer, so it tries again
            Assert.ThrowsAny<IOException>(
                () => hasty.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = pvp.PvpId, Id = login.Id } }));
        using (var stranger = server.Connect("ben", out _))
        {
            stranger.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            Assert.DoesNotContain(stranger.TakeEarly(), news => news.Id == CSMsgID.NtfPvpReconnect);
        }
        using var back = server.Connect("anna", out _);
        Assert.Equal(pvp.PvpId, PlayedMatches.WaitFor(back, CSMsgID.NtfPvpReconnect).PvpReconnect.PvpId);
        server.Clock.Advance(5); // it waits for its player
        using var again = server.Connect();
        var entry = again.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = pvp.PvpId, Id = login.Id } }).PvpLogin;
        again.ChangeKey(entry.TcpKey);
        Assert.NotEqual(0, entry.GameStartTime);
        Assert.InRange(server.Clock.GetUtcNow().ToUnixTimeSeconds() - entry.CreateTime, 0, 60);
        Assert.Equal(before, again.Ask(CSMsgID.ReqBattleCampresult).BattleCampResult);

        var told = PlayedMatches.Watch(server, back, again);
        var status = Assert.Single(told, news => news.Id == CSMsgID.NtfPvpStatus).Body.PvpStatus;
        // It stays until the rewards are stored.
        Assert.True(SpinWait.SpinUntil(() => Journals(server).Length == 0, 60_000), "The journal is still there.");
        back.Dispose();
        using var later = server.Connect("anna", out login);
        Assert.Equal(candy + status.Money, login.Items.Single(item => item.Id == 1000).Count);
    }

    /// <summary>Their links come back in any order. Whoever is first takes the match from nobody.</summary>
    [Fact]
    public void BothComeBackAfterTheServerHasEnded()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var (annas, bens) = PlayedMatches.Meet(anna, annaLogin.Id, ben, benLogin.Id);
        using (var playing = PlayedMatches.Open(server, annas))
            PlayedMatches.Send(playing, new(RequestKind.Join), new(RequestKind.Ready));
        server.Restart();

        using var annaReturns = server.Connect("anna", out _);
        using (var hasty = server.Connect())
            Assert.ThrowsAny<IOException>(() => hasty.Ask(CSMsgID.ReqPvpLogin, bens)); // no answer, so it tries again
        using var benReturns = server.Connect("ben", out _);
        using var plays = PlayedMatches.Open(server, bens);
        plays.Ask(CSMsgID.ReqLeaveGameEarly, new() { LeaveGameEarly = new() });
        using var late = server.Connect();
        Assert.Equal(RESULT.PvpNotExist, late.Ask(CSMsgID.ReqPvpLogin, bens).ErrCode);
    }

    [Fact]
    public void AMatchWaitsForWhoStillPlaysAndNotForWhoHasLeft()
    {
        using var server = new ServerFixture(withConfig: true, change: options => options with { QuickMatches = false });
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var (annas, bens) = PlayedMatches.Meet(anna, annaLogin.Id, ben, benLogin.Id);
        using (var annaPlays = PlayedMatches.Open(server, annas))
            annaPlays.Ask(CSMsgID.ReqLeaveGameEarly, new() { LeaveGameEarly = new() });
        server.Restart();
        using var annaReturns = server.Connect("anna", out _);
        using (var late = server.Connect())
            Assert.Equal(RESULT.PvpNotExist, late.Ask(CSMsgID.ReqPvpLogin, annas).ErrCode);
        server.Clock.Advance(400);
        using var benReturns = server.Connect("ben", out _);
        using var plays = PlayedMatches.Open(server, bens);
        Assert.Equal(RoundPhase.BuildFormation, server.Host.NextPhase());
    }

    /// <summary>The journal goes on where it was, also when somebody was out before.</summary>
    [Fact]
    public void NothingIsLostWhenTheServerEndsAgain()
    {
        using var server = new ServerFixture(withConfig: true, change: options => options with { QuickMatches = false });
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var (annas, bens) = PlayedMatches.Meet(anna, annaLogin.Id, ben, benLogin.Id);
        server.Clock.Advance(1);
        using (var annaPlays = PlayedMatches.Open(server, annas))
            annaPlays.Ask(CSMsgID.ReqLeaveGameEarly, new() { LeaveGameEarly = new() });
        for (var round = 1; round <= 3; round++)
        {
            using var lobby = server.Connect("ben", out _);
            using var plays = PlayedMatches.Open(server, bens);
            server.Clock.Advance(1);
            while (server.Host.NextPhase() != RoundPhase.AfterBattle)
            {
            }
            var played = plays.Ask(CSMsgID.ReqBattleCampresult).BattleCampResult.CampData.SelectMany(static camp => camp.PlayerStat);
            Assert.Equal((uint)round, played.Single(player => player.Id == benLogin.Id).Round);
            server.Restart();
        }
    }

    [Theory]
    [InlineData("other rules")]
    [InlineData("empty")]
    [InlineData("damaged")]
    public void AMatchThatCannotGoOnCountsForNobody(string fault)
    {
        using var server = new ServerFixture(withConfig: true);
        var lobby = server.Connect("anna", out var login);
        PlayedMatches.Enter(server, lobby, login.Id);
        server.Stop();
        var journal = File.ReadAllBytes(Journal(server));
        if (fault == "other rules")
            File.AppendAllText(Directory.GetFiles(Path.Combine(server.Options.ConfigFolder!, "battleConfig"), "*.json")[0], " ");
        else
            File.WriteAllBytes(Journal(server), fault == "empty" ? [] : [.. journal.Take(40), 0xFF, 0xFF, 0xFF, .. journal.Skip(60)]);
        server.Start();
        using var back = server.Connect("anna", out _);
        Assert.Equal(RESULT.Success, back.Ask(CSMsgID.ReqPvp, new() { Pvp = new() }).ErrCode);
        Assert.DoesNotContain(back.TakeEarly(), news => news.Id == CSMsgID.NtfPvpReconnect);
    }

    /// <summary>Over the weekend, but not into another season.</summary>
    [Fact]
    public void AMatchWaitsForItsPlayerForAWeek()
    {
        using var server = new ServerFixture(withConfig: true);
        PlayedMatches.Enter(server, server.Connect("anna", out var login), login.Id);
        foreach (var isThere in (bool[])[true, false])
        {
            server.Stop();
            server.Clock.Sleep(4 * 86400);
            server.Start();
            Assert.Equal(isThere, Journals(server).Length > 0);
        }
        using var back = server.Connect("anna", out _);
        Assert.Equal("Server_MatchLost", PlayedMatches.WaitFor(back, CSMsgID.NtfForbidInfo).ForbidInfo.Content);
    }

    [Fact]
    public void AMatchOfYesterdayWaitsHoweverLongAgoItBegan()
    {
        using var server = new ServerFixture(withConfig: true);
        PlayedMatches.Enter(server, server.Connect("anna", out var login), login.Id);
        for (var visit = 0; visit < 3; visit++)
        {
            server.Stop();
            server.Clock.Sleep(5 * 86400);
            server.Start();
            using var back = server.Connect("anna", out _);
            PlayedMatches.WaitFor(back, CSMsgID.NtfPvpReconnect);
        }
    }

    [Fact]
    public void ALostMatchGivesEverybodyTheTicketBack()
    {
        const int TrophyHunt = 103, Champions = 3;
        const uint Ticket = 1133;
        using var server = new ServerFixture(withConfig: true);
        foreach (var name in new[] { "anna", "ben" })
            server.Give(name, Ticket, 1);
        using (var anna = server.Connect("anna", out var annaLogin))
        using (var ben = server.Connect("ben", out var benLogin))
            PlayedMatches.Meet(anna, annaLogin.Id, ben, benLogin.Id,
                new() { Workshop = new() { MapId = TrophyHunt, SubMapId = Champions } });
        server.Stop();
        File.WriteAllBytes(Journal(server), []);
        server.Start();
        foreach (var name in new[] { "anna", "ben", "anna", "ben" })
        {
            using var back = server.Connect(name, out var login);
            back.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            var isTold = back.TakeEarly().Exists(static news => news.Id == CSMsgID.NtfForbidInfo);
            var returned = back.Ask(CSMsgID.ReqGetMailAward, new() { GetMailAward = new() }).GetMailAward?.Awards ?? [];
            var isFirst = !login.Items.Any(item => item.Id == Ticket);
            var tickets = returned.Where(award => award.Id == Ticket).Sum(award => award.Count);
            Assert.Equal((name, isFirst, isFirst ? 1 : 0), (name, isTold, tickets));
        }
    }

    static string Journal(ServerFixture server) => Assert.Single(Journals(server));

    static string[] Journals(ServerFixture server) => Directory.GetFiles(Path.Combine(server.Options.DataFolder, "matches"));

    [Fact]
    public void WhoHasLeftIsNotPaidAgainAfterARestart()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var (_, playing) = PlayedMatches.Enter(server, anna, annaLogin.Id);
        using var _ = playing;
        PlayedMatches.Send(playing, new(RequestKind.Join), new(RequestKind.Ready));
        var list = ben.Ask(CSMsgID.ReqGetRecommendPvp,
            new() { GetRecommendPvp = new() { Type = OBSERVELISTTYPE.ObserveFollow, Ids = { annaLogin.Id } } });
        var match = list.GetRecommendPvp.Recommends.Single().PvpId;
        ben.Ask(CSMsgID.ReqObserve, new() { Observe = new() { PvpId = match, PlayerId = annaLogin.Id } });
        using var watching = server.Connect(); // so the match goes on without her
        watching.ChangeKey(watching.Ask(CSMsgID.ReqObserveLogin,
            new() { ObserveLogin = new() { PvpId = match, PlayerId = benLogin.Id, OpenId = "ben" } }).ObserveLogin.TcpKey);
        watching.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        playing.Ask(CSMsgID.ReqLeaveGameEarly, new() { LeaveGameEarly = new() });
        server.Restart();
        using (server.Connect("anna", out var once))
        {
            Assert.Equal(1u, once.Stat.CompetitionCnt);
            server.Host.NextPhase();
            server.Clock.Advance(400);
            server.Restart();
        }
        using var later = server.Connect("anna", out var end);
        Assert.Equal(1u, end.Stat.CompetitionCnt);
    }
}
