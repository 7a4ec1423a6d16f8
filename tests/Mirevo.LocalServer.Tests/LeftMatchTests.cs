using Mirevo.BattleCore;
using Msg;

namespace Mirevo.LocalServer.Tests;

public class LeftMatchTests
{
    /// <summary>Until players may give up.</summary>
    const int PhasesBefore = 4 * 4 + 1;

    [Fact]
    public void WhoIsOutAndHasLeftMayPlayAgain()
    {
        using var server = new ServerFixture(withConfig: true);
        using var lobby = server.Connect("anna", out var login);
        var (_, battle) = PlayedMatches.Enter(server, lobby, login.Id);
        PlayedMatches.Send(battle, new ClientRequest(RequestKind.Join), new ClientRequest(RequestKind.Ready));
        var told = new List<(CSMsgID Id, CSNtfBody Body)>();
        while (told.All(news => news.Id != CSMsgID.NtfPvpStatus))
        {
            server.Host.NextPhase();
            battle.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            told.AddRange(battle.TakeEarly());
        }
        Assert.DoesNotContain(told, news => news.Id == CSMsgID.NtfPvpEnd);
        battle.Dispose();

        // The server hears of it in its own time.
        var again = RESULT.TeamPvping;
        for (var tries = 0; again == RESULT.TeamPvping && tries < 1200; tries++)
        {
            Thread.Sleep(50);
            again = lobby.Ask(CSMsgID.ReqPvp, new() { Pvp = new() }).ErrCode;
        }
        Assert.Equal(RESULT.Success, again);
    }

    /// <summary>The client just closes its link to the match. That must not keep the player from anything, or lead back there.</summary>
    [Fact]
    public void WhoIsOutAndHasLeftWatchesTheFriendWhoPlaysOn()
    {
        using var server = new ServerFixture(withConfig: true, change: options => options with { QuickMatches = false });
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var (annas, bens) = PlayedMatches.Meet(anna, annaLogin.Id, ben, benLogin.Id);
        using var annaPlays = PlayedMatches.Open(server, annas);
        using (var benPlays = PlayedMatches.Open(server, bens))
        {
            foreach (var battle in (BareClient[])[annaPlays, benPlays])
                PlayedMatches.Send(battle, new(RequestKind.Join), new(RequestKind.Ready));
            PlayedMatches.Send(annaPlays, new ClientRequest(RequestKind.Command, 0, new(CommandKind.SetTrusteeship, 1))); // else both lose
            while (benPlays.TakeEarly().All(news => news.Id != CSMsgID.NtfPvpStatus))
            {
                PlayedMatches.Send(benPlays, new ClientRequest(RequestKind.Command, 0, new(CommandKind.Surrender, 1)));
                server.Host.NextPhase();
                benPlays.Ask(CSMsgID.ReqHeart, new() { Heart = new() }); // what has happened so far is told before the answer
            }
        }

        Assert.True(SpinWait.SpinUntil(() => StatusOf(benLogin.Id) == PLAYERSTATUS.Hall, 60_000), "Ben still seems to play.");
        var match = ben.Ask(CSMsgID.ReqGetRecommendPvp,
            new() { GetRecommendPvp = new() { Type = OBSERVELISTTYPE.ObserveFollow, Ids = { annaLogin.Id } } }).GetRecommendPvp.Recommends;
        Assert.Equal(RESULT.Success, ben.Ask(CSMsgID.ReqObserve,
            new() { Observe = new() { PvpId = match.Single().PvpId, PlayerId = annaLogin.Id } }).ErrCode);

        Assert.False(IsLedBack("ben"), "Ben is led back after a lost connection.");
        server.Restart();
        Assert.False(IsLedBack("ben"), "Ben is led back after the server has ended.");
        Assert.True(IsLedBack("anna"), "Anna can't play on.");

        bool IsLedBack(string account)
        {
            using var lobby = server.Connect(account, out _);
            lobby.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            return lobby.TakeEarly().Any(news => news.Id == CSMsgID.NtfPvpReconnect);
        }

        PLAYERSTATUS StatusOf(string id) => Assert.Single(anna.Ask(CSMsgID.ReqPlayersStatusInfo,
            new() { PlayersStatusInfo = new() { Ids = { id } } }).PlayersStatusInfo.Info).PlayerStatus;
    }

    /// <summary>Neither a lost connection nor the end of the server means that the player has gone to the lobby.</summary>
    [Fact]
    public void WhoIsOutMayLookOnWhateverBreaksOff()
    {
        using var server = new ServerFixture(withConfig: true, change: options => options with { QuickMatches = false });
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var (annas, bens) = PlayedMatches.Meet(anna, annaLogin.Id, ben, benLogin.Id);
        using var annaPlays = PlayedMatches.Open(server, annas);
        using (var benPlays = PlayedMatches.Open(server, bens))
        {
            PlayedMatches.Send(annaPlays, new(RequestKind.Join), new(RequestKind.Ready),
                new(RequestKind.Command, 0, new(CommandKind.SetTrusteeship, 1)));
            PlayedMatches.Send(benPlays, new(RequestKind.Join), new(RequestKind.Ready));
            while (benPlays.TakeEarly().All(news => news.Id != CSMsgID.NtfPvpStatus))
            {
                server.Host.NextPhase();
                benPlays.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
            }
        }
        using var looksOn = PlayedMatches.Open(server, bens);
        server.Restart();
        using (server.Connect("anna", out _))
            server.Restart();
        using var benReturns = server.Connect("ben", out _);
        using var looksOnAgain = server.Connect();
        Assert.Equal(RESULT.Success, looksOnAgain.Ask(CSMsgID.ReqPvpLogin, bens).ErrCode);
    }

    /// <summary>When nobody watches any more, the rest is played at once; the server may end meanwhile.</summary>
    [Fact]
    public void AMatchThatEndsWhileTheServerStopsCounts()
    {
        using var server = new ServerFixture(withConfig: true, allEvents: true);
        using var lobby = server.Connect("anna", out var login);
        var (pvp, battle) = PlayedMatches.Enter(server, lobby, login.Id);
        using var _ = battle;
        Assert.Equal(RESULT.Success, battle.Ask(CSMsgID.ReqLeaveGameEarly, new() { LeaveGameEarly = new() }).ErrCode);
        server.Restart();
        using var again = server.Connect("anna", out var later);
        Assert.Equal(pvp.PvpId, Assert.Single(later.Extra.HistoryPvp).Key);
        Assert.Equal([PUNISHMENTBEHAVIOR.GiveUpAhead], later.Punishment.SelectMany(penalty => penalty.Triggers));
        Assert.Equal((login.Base.Exp, login.Extra.EvalWeekMoney), (later.Base.Exp, later.Extra.EvalWeekMoney)); // but earns nothing
    }

    /// <summary>The computer could win for somebody who has left.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void WhoLeavesFirstComesLast(int phasesPlayed)
    {
        using var server = new ServerFixture(withConfig: true, change: options => options with { QuickMatches = false });
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var (annas, bens) = PlayedMatches.Meet(anna, annaLogin.Id, ben, benLogin.Id);
        using var benPlays = PlayedMatches.Open(server, bens);
        using (var annaPlays = PlayedMatches.Open(server, annas))
        {
            for (var phase = 0; phase < phasesPlayed; phase++)
                server.Host.NextPhase();
            annaPlays.Ask(CSMsgID.ReqLeaveGameEarly, new() { LeaveGameEarly = new() });
        }
        var told = PlayedMatches.WaitFor(anna, CSMsgID.NtfPvpStatus).PvpStatus;
        Assert.True(told.LeaveInAdvance);
        if (phasesPlayed > 0)
            AssertLast(told.CampResult);
        while (server.Host.NextPhase() != RoundPhase.GameOver)
        {
        }
        AssertLast(PlayedMatches.WaitFor(anna, CSMsgID.NtfPvpEnd).PvpEnd.CampResult);

        void AssertLast(CSDTPvpCampResult result) =>
            Assert.Equal(annaLogin.Id, result.Camp.MaxBy(static camp => camp.Rank)!.PlayerStat.Single().Id);
    }

    [Fact]
    public void WhoIsLeftAloneHasWonEvenIfHeLeavesAtOnce()
    {
        using var server = new ServerFixture(withConfig: true, change: options => options with { QuickMatches = false });
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var (annas, bens) = PlayedMatches.Meet(anna, annaLogin.Id, ben, benLogin.Id, areAlone: true);
        using var annaPlays = PlayedMatches.Open(server, annas);
        using var benPlays = PlayedMatches.Open(server, bens);
        server.Host.NextPhase();
        annaPlays.Ask(CSMsgID.ReqLeaveGameEarly, new() { LeaveGameEarly = new() });
        benPlays.Ask(CSMsgID.ReqLeaveGameEarly, new() { LeaveGameEarly = new() });
        server.Restart();
        using var annaReturns = server.Connect("anna", out annaLogin);
        using var benReturns = server.Connect("ben", out benLogin);
        Assert.Equal((0u, 1u), (annaLogin.Stat.MvpCnt, benLogin.Stat.MvpCnt));
    }

    /// <summary>What a player's own wish ends is told before anything else can happen.</summary>
    [Fact]
    public void WhoGivesUpHasPlayedEvenIfTheServerStopsAtOnce()
    {
        using var server = new ServerFixture(withConfig: true);
        using var lobby = server.Connect("anna", out var login);
        var (_, battle) = PlayedMatches.Enter(server, lobby, login.Id);
        using var _ = battle;
        PlayedMatches.Send(battle, new(RequestKind.Join), new(RequestKind.Ready));
        for (var phase = 0; phase < PhasesBefore; phase++)
            server.Host.NextPhase();
        PlayedMatches.Send(battle, new ClientRequest(RequestKind.Command, 0, new(CommandKind.Surrender, 1)));
        server.Restart();
        using var again = server.Connect("anna", out var later);
        Assert.Equal(1u, later.Stat.CompetitionCnt);
    }

    /// <summary>The rest is played at once, while the results are still on the way to the screen.</summary>
    [Fact]
    public void WhoLeavesLastReadsHowTheOthersFared()
    {
        using var server = new ServerFixture(withConfig: true);
        using var lobby = server.Connect("anna", out var login);
        var (pvp, battle) = PlayedMatches.Enter(server, lobby, login.Id);
        PlayedMatches.Send(battle, new(RequestKind.Join), new(RequestKind.Ready));
        for (var phase = 0; phase < PhasesBefore; phase++)
            server.Host.NextPhase();
        PlayedMatches.Send(battle, new ClientRequest(RequestKind.Command, 0, new(CommandKind.Surrender, 1)));
        Assert.Equal(1, OutIn(PlayedMatches.WaitFor(battle, CSMsgID.NtfPvpStatus).PvpStatus.CampResult));
        battle.Dispose();
        var end = PlayedMatches.WaitFor(lobby, CSMsgID.NtfPvpEnd).PvpEnd;
        Assert.Equal((pvp.PvpId, 7), (end.PvpId, OutIn(end.CampResult)));

        static int OutIn(CSDTPvpCampResult result) => result.Camp.Count(camp => camp.PlayerStat.All(player => player.IsDeath));
    }
}
