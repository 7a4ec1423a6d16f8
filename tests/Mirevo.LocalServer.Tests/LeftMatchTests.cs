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
}
