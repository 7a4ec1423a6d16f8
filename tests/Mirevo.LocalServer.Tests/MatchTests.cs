using Msg;

namespace Mirevo.LocalServer.Tests;

public class MatchTests
{
    [Fact]
    public void TheStartButtonLeadsIntoABattle()
    {
        using var server = new ServerFixture(withBattles: true);
        using var lobby = server.Connect("anna", out var login);
        var (pvp, battle) = Enter(server, lobby, login.Id);
        using (battle)
        {
            Assert.Equal($"127.0.0.1:{server.Port}", pvp.PvpTCPSvrAddr);
            var move = new CSReqSetMessengerPos { Pos = new() { X = 3, Y = 4 } };
            Assert.True(battle.Ask(CSMsgID.ReqSetMsgrPos, new() { SetMessengerPos = move }).SetMessengerPos.Success);
            Assert.Equal(move.Pos, WaitFor(battle, CSMsgID.NtfPvpUpdateMsgrPos).PvpUpdateMessengerPos.Pos);
            battle.Ask(CSMsgID.ReqLoadingProgress, new() { LoadingProgress = new() { Progress = 40 } });
            Assert.Equal(40u, WaitFor(battle, CSMsgID.NtfLoadingProgress).LoadingProgress.Progress);
            Assert.Equal(8, battle.Ask(CSMsgID.ReqBattleCampresult).BattleCampResult.CampData.Count);
            Assert.Equal(RESULT.TeamPvping, lobby.Ask(CSMsgID.ReqPvp, new() { Pvp = new() }).ErrCode);
        }
    }

    [Fact]
    public void ASearchCanBeCancelled()
    {
        using var server = new ServerFixture(withBattles: true);
        using var lobby = server.Connect("anna", out _);
        lobby.Ask(CSMsgID.ReqPvp, new() { Pvp = new() });
        Assert.True(WaitFor(lobby, CSMsgID.NtfPvpMatch).PvpMatch.ExceptSecs > 0);
        lobby.Ask(CSMsgID.ReqPvpMatchCancel);
        server.Clock.Advance(5);
        lobby.Ask(CSMsgID.ReqHeart, new() { Heart = new() });
        lobby.Ask(CSMsgID.ReqPvp, new() { Pvp = new() });
        Assert.Equal(CSMsgID.NtfPvpMatch, lobby.Next().Id);
    }

    [Fact]
    public void WhoWasCutOffIsLedBack()
    {
        using var server = new ServerFixture(withBattles: true);
        var lobby = server.Connect("anna", out var login);
        var (pvp, battle) = Enter(server, lobby, login.Id);
        lobby.Dispose();
        battle.Dispose();

        using var again = server.Connect("anna", out _);
        Assert.Equal(pvp.PvpId, WaitFor(again, CSMsgID.NtfPvpReconnect).PvpReconnect.PvpId);
        using var back = server.Connect();
        var entry = back.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = pvp.PvpId, Id = login.Id } }).PvpLogin;
        Assert.NotEqual(0, entry.GameStartTime);
    }

    [Fact]
    public void NobodyTakesAnothersSeat()
    {
        using var server = new ServerFixture(withBattles: true);
        using var lobby = server.Connect("anna", out var anna);
        using var other = server.Connect("ben", out var ben);
        var (pvp, battle) = Enter(server, lobby, anna.Id);
        using var _ = battle;
        using var thief = server.Connect();
        RESULT Try(string id, ulong match) => thief.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = match, Id = id } }).ErrCode;
        Assert.Equal(RESULT.AuthenticFail, Try(ben.Id, pvp.PvpId));
        Assert.Equal(RESULT.AuthenticFail, Try("", pvp.PvpId));
        Assert.Equal(RESULT.PvpNotExist, Try(anna.Id, pvp.PvpId + 1));
        Assert.Equal(RESULT.Fail, thief.Ask(CSMsgID.ReqPassThrough, new() { PassThrough = new() }).ErrCode);
    }

    static (CSNtfPvp, BareClient) Enter(ServerFixture server, BareClient lobby, string id)
    {
        lobby.Ask(CSMsgID.ReqPvp, new() { Pvp = new() { Mode = PVPMODE.Mirevo } });
        WaitFor(lobby, CSMsgID.NtfPvpMatch);
        server.Clock.Advance(3);
        var pvp = WaitFor(lobby, CSMsgID.NtfPvp).Pvp;
        var battle = server.Connect();
        var entry = battle.Ask(CSMsgID.ReqPvpLogin, new() { PvpLogin = new() { PvpId = pvp.PvpId, Id = id } }).PvpLogin;
        battle.ChangeKey(entry.TcpKey);
        Assert.Equal((8, id, 0), (entry.Players.Count, entry.Players[(int)entry.PlayerIndex].Id, entry.GameStartTime));
        Assert.Equal(8, entry.Players.Select(player => player.Camp).Distinct().Count());
        return (pvp, battle);
    }

    static CSNtfBody WaitFor(BareClient client, CSMsgID id)
    {
        while (true)
        {
            var (next, body) = client.Next();
            if (next == id)
                return body;
        }
    }
}
