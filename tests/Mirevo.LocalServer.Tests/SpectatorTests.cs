using Mirevo.BattleCore;
using Msg;

namespace Mirevo.LocalServer.Tests;

public class SpectatorTests
{
    [Fact]
    public void MatchesOfTheCastCanBeWatched()
    {
        using var server = new ServerFixture(withConfig: true);
        using var lobby = server.Connect("anna", out var login);
        var list = lobby.Ask(CSMsgID.ReqGetRecommendPvp, new() { GetRecommendPvp = new() { Mode = -1, MaxCup = 99 } }).GetRecommendPvp.Recommends;
        var match = list.First(match => match.Mode == PVPMODE.Mirevo);
        using var link = server.Connect();
        var enter = new CSReqObserveLogin { PvpId = match.PvpId, PlayerId = login.Id };
        Assert.Equal(RESULT.AuthenticFail, link.Ask(CSMsgID.ReqObserveLogin, new() { ObserveLogin = enter }).ErrCode);
        lobby.Ask(CSMsgID.ReqObserve, new() { Observe = new() { PvpId = match.PvpId, PlayerId = match.PlayerInfo.Id } });
        var entry = link.Ask(CSMsgID.ReqObserveLogin, new() { ObserveLogin = enter }).ObserveLogin;
        link.ChangeKey(entry.TcpKey);
        Assert.Contains(entry.Players, player => player.Id == match.PlayerInfo.Id);
        Assert.Equal(match.StartTime, entry.CreateTime);

        PlayedMatches.Send(link, new ClientRequest(RequestKind.Join));
        server.Clock.Advance(0.1);
        Assert.NotEmpty(PlayedMatches.WaitFor(link, CSMsgID.NtfPassThrough).PassThrough.Data);
        Assert.All([lobby, link], asker => Assert.Equal(1u, asker.Ask(CSMsgID.ReqGetObserveInfo, new() { GetObserveInfo = new() { PvpIds = { match.PvpId } } }).GetObserveInfo.Info[0].ObserveCount));
        Assert.Equal(RESULT.Fail, link.Ask(CSMsgID.ReqSetMsgrPos, new() { SetMessengerPos = new() { Pos = new() } }).ErrCode);
        Assert.Equal(RESULT.Success, link.Ask(CSMsgID.ReqQuitObserve, new() { QuitObserve = new() }).ErrCode);
    }

    /// <summary>The player who leaves ends the match for nobody else.</summary>
    [Fact]
    public void WhoWatchesAPlayerSeesTheRestWithoutThem()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var (_, playing) = PlayedMatches.Enter(server, anna, annaLogin.Id);
        using var _ = playing;
        var list = ben.Ask(CSMsgID.ReqGetRecommendPvp, new() { GetRecommendPvp = new() { Type = OBSERVELISTTYPE.ObserveFollow, Ids = { annaLogin.Id } } });
        var match = list.GetRecommendPvp.Recommends.Single().PvpId;
        ben.Ask(CSMsgID.ReqObserve, new() { Observe = new() { PvpId = match, PlayerId = annaLogin.Id } });
        using var watching = server.Connect();
        var entry = watching.Ask(CSMsgID.ReqObserveLogin, new() { ObserveLogin = new() { PvpId = match, PlayerId = benLogin.Id } }).ObserveLogin;
        watching.ChangeKey(entry.TcpKey);
        watching.Ask(CSMsgID.ReqHeart, new() { Heart = new() });

        playing.Ask(CSMsgID.ReqLeaveGameEarly, new() { LeaveGameEarly = new() });
        Assert.NotEqual(RoundPhase.GameOver, server.Host.NextPhase());
        playing.Dispose();
        Assert.NotEqual(RoundPhase.GameOver, server.Host.NextPhase());
    }

    [Fact]
    public void PlayersDecideWhoWatchesThem()
    {
        using var server = new ServerFixture(withConfig: true);
        using var anna = server.Connect("anna", out var annaLogin);
        using var ben = server.Connect("ben", out var benLogin);
        var (_, battle) = PlayedMatches.Enter(server, anna, annaLogin.Id);
        using var playing = battle;
        var list = ben.Ask(CSMsgID.ReqGetRecommendPvp, new() { GetRecommendPvp = new() { Type = OBSERVELISTTYPE.ObserveFollow, Ids = { annaLogin.Id } } });
        var match = list.GetRecommendPvp.Recommends.Single().PvpId;
        RESULT Watch() => ben.Ask(CSMsgID.ReqObserve, new() { Observe = new() { PvpId = match, PlayerId = annaLogin.Id } }).ErrCode;
        void Allow(OBSERVEPRIVILEGE who) => anna.Ask(CSMsgID.ReqObservePrivilegeSet, new() { SetObservePrivilege = new() { ObservePrivilege = who } });

        using (var thief = server.Connect()) // the number of the list opens no player's seat
            Assert.Equal(RESULT.PvpNotExist, thief.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = match, Id = annaLogin.Id } }).ErrCode);
        Assert.Equal(RESULT.Success, Watch());
        Allow(OBSERVEPRIVILEGE.ObserveNone);
        Assert.Equal(RESULT.DoNotObserve, Watch());
        Allow(OBSERVEPRIVILEGE.ObserveMutualFollow);
        ben.Ask(CSMsgID.ReqFollowPlayer, new() { FollowPlayer = new() { Id = annaLogin.Id } });
        Assert.Equal(RESULT.DoNotObserve, Watch());
        anna.Ask(CSMsgID.ReqFollowPlayer, new() { FollowPlayer = new() { Id = benLogin.Id } });
        Assert.Equal(RESULT.Success, Watch());
    }
}
