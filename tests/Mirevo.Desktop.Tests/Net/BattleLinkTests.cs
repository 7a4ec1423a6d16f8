using static Mirevo.Client.App.BattleConnector;

namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public class BattleLinkTests
{
    CSNtfPvp? found;

    [CsTcpMsgCallback(CSMsgID.NtfPvp)]
    void OnFound(CSTcpMsg msg) => found = msg.Ntf.Pvp;

    [Fact]
    public void AFoundMatchIsEnteredAndEnteredAgainAfterADrop()
    {
        using var game = new OnlineGame(withConfig: true);
        EnterMatch(game);
        var battle = BattleConnector.Instance;
        AssertAnswers(game);

        battle.Disconnect();
        Assert.Equal(ConnectionState.Offline, battle.State);
        game.After(2.1f);
        game.Until(() => battle.State == ConnectionState.Online);
        AssertAnswers(game);

        // Nobody says which link is back first.
        game.Hall.Disconnect(0);
        battle.Disconnect();
        battle.Login();
        game.Until(() => battle.State != ConnectionState.Logining);
        for (var tries = 0; battle.State != ConnectionState.Online && tries < 5; tries++)
        {
            game.After(2.1f);
            game.Until(() => battle.State != ConnectionState.Logining && game.Hall.State == HallConnector.ConnectionState.Online);
        }
        AssertAnswers(game);
    }

    /// <summary>The match is cleared up first. Whoever came back meanwhile would put out the other one.</summary>
    [Fact]
    public void WhoLogsInElsewhereDuringAMatchStaysThere()
    {
        using var game = new OnlineGame(withConfig: true);
        EnterMatch(game);
        game.Settle(); // the window that counts down to the match enters it too
        game.Until(() => BattleConnector.Instance.State == ConnectionState.Online);
        using var other = new BareClient(new UrlPort(game.Hall.OriginalSvr).Port);
        other.Login("anna", PlatformBridge.Instance.AuthInfoDict["local_token"]);
        game.Until(() => game.Hall.State == HallConnector.ConnectionState.Offline);
        game.Settle();
        Assert.Null(BattleWorld.instance);
        Assert.Equal((HallConnector.ConnectionState.Offline, ConnectionState.Offline), (game.Hall.State, BattleConnector.Instance.State));
        Assert.Equal(RESULT.Success, other.Ask(CSMsgID.ReqShieldChat, new() { ShieldChat = new() { Opening = true } }).ErrCode);
    }

    [Fact]
    public void AMatchThatIsNoMoreIsForgotten()
    {
        using var game = new OnlineGame();
        game.EnterLobby();
        RESULT? refused = null;
        BattleConnector.Instance.LoginParam = new BattleLoginParam { BattleId = 99, SvrAddr = game.Hall.OriginalSvr };
        BattleConnector.Instance.Login(msg => refused = msg?.Rsp.ErrCode);
        game.Until(() => refused != null);
        Assert.Equal(RESULT.PvpNotExist, refused);
        Assert.Null(BattleConnector.Instance.LoginParam);
    }

    [Fact]
    public void ALoginWithoutAKeyIsTriedAgain()
    {
        using var game = new OnlineGame();
        game.EnterLobby();
        using var server = new OddServer(_ => [new(CSMsgID.RspPvpLogin, new CSRspPvpLogin { PvpId = 7 })]);
        var battle = BattleConnector.Instance;
        battle.LoginParam = new BattleLoginParam { BattleId = 7, SvrAddr = server.Address };
        var outcomes = new List<CSTcpMsg?>();
        battle.Login(outcomes.Add);
        game.Until(() => outcomes.Count > 0);
        Assert.Equal([null], outcomes);
        Assert.Equal(ConnectionState.Offline, battle.State);
        game.After(2.1f);
        Assert.Equal(ConnectionState.Logining, battle.State);
    }

    void EnterMatch(OnlineGame game)
    {
        ConfigManagerProcessor.LoadAllConfig();
        game.EnterLobby();
        game.Hall.Network.RegisterMsgCallback(this);
        var searching = false;
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqPvp, new CSReqPvp()), _ => searching = true);
        game.Until(() => searching);
        game.ServerClock.Advance(3);
        game.Until(() => found != null);

        var battle = BattleConnector.Instance;
        battle.Login(_ => Assert.Fail("Without a match there is nothing to enter."));
        battle.LoginParam = new BattleLoginParam { BattleId = found!.PvpId, SvrAddr = found.PvpTCPSvrAddr };
        battle.Login();
        game.Until(() => battle.State == ConnectionState.Online);
        Assert.True(BattleState2.IsInstanceActive);
    }

    static void AssertAnswers(OnlineGame game)
    {
        CSTcpMsg? answer = null;
        SendMsgUntilSuccess(new CSTcpMsg(CSMsgID.ReqSetMsgrPos, new CSReqSetMessengerPos { Pos = new() }), msg => answer = msg);
        game.Until(() =>
        {
            game.After(.1f); // others may be in front of it
            return answer != null;
        });
        Assert.True(answer!.Rsp.SetMessengerPos.Success);
    }
}
