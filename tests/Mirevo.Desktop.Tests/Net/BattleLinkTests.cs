using static Mirevo.Client.App.BattleConnector;

namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public class BattleLinkTests
{
    CSNtfPvp? _found;

    [CsTcpMsgCallback(CSMsgID.NtfPvp)]
    void OnFound(CSTcpMsg msg) => _found = msg.Ntf.Pvp;

    [Fact]
    public void AFoundMatchIsEnteredAndEnteredAgainAfterADrop()
    {
        using var game = new OnlineGame(withConfig: true);
        ConfigManagerProcessor.LoadAllConfig();
        game.EnterLobby();
        game.Hall.Network.RegisterMsgCallback(this);
        var searching = false;
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqPvp, new CSReqPvp()), _ => searching = true);
        game.Until(() => searching);
        game.AdvanceServer(3);
        game.Until(() => _found != null);

        var battle = BattleConnector.Instance;
        battle.Login(_ => Assert.Fail("Without a match there is nothing to enter."));
        battle.LoginParam = new BattleLoginParam { BattleId = _found!.PvpId, SvrAddr = _found.PvpTCPSvrAddr };
        battle.Login();
        game.Until(() => battle.State == ConnectionState.Online);
        Assert.True(BattleState2.IsInstanceActive);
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
        AssertIsBack();

        // Both links have given up when the server is there again.
        game.StopServer();
        for (var tries = 0; !UIPopupDialog.IsWaitingCallback(OnConfirmRetryLogin)
            || game.Hall.State != HallConnector.ConnectionState.Offline; tries++)
        {
            Assert.True(tries < 60, "Nobody asks.");
            game.After(1);
            game.Until(() => battle.State == ConnectionState.Offline);
        }
        game.After(60);
        var begun = BattleLogicHelper.CreateInfo!.CreateTime;
        game.AdvanceServer(60);
        game.StartServer();
        UIPopupDialog.Close(ButtonType.Yes);
        AssertIsBack();
        game.Until(() => BattleLogicHelper.CreateInfo?.CreateTime >= begun + 60); // the match has stood still

        void AssertIsBack()
        {
            const int MostTries = 10;
            var (inMatch, inLobby) = (false, false);
            for (var tries = 0; !(inMatch && inLobby) && tries < MostTries; tries++)
            {
                game.After(2.1f);
                game.Until(() => battle.State != ConnectionState.Logining && game.Hall.State != HallConnector.ConnectionState.Logining);
                (inMatch, inLobby) = (battle.State == ConnectionState.Online, game.Hall.State == HallConnector.ConnectionState.Online);
            }
            AssertAnswers(game);
        }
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

    /// <summary>Whoever leaves while a match is being rebuilt can come back into the next one all the same.</summary>
    [Fact]
    public void EachMatchCanBeRebuilt()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        for (var match = 0; match < 2; match++)
        {
            BeginToLoad(game);
            var world = BattleWorld.instance;
            ChatMgr.Instance.IsShowMarquee = true;
            BattleState2.Instance.ProcessReconnectBattle();
            if (match > 0)
            {
                game.Until(() => BattleWorld.instance is { } rebuilt && rebuilt != world);
                Assert.IsType<NetFrameProcessor>(BattleWorld.instance!.cppCoreDefine!.frameProcessor);
                Assert.True(ChatMgr.Instance.IsShowMarquee); // nobody has left: announcements run on
            }
            BattleState2.Instance.ProcessLeaveBattle();
            game.Until(() => HallState.IsInstanceActive && BattleWorld.instance == null);
        }
    }

    [Fact]
    public void AMatchThatNeverLoadsHasAWayOut()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        BeginToLoad(game);
        game.Until(() => UIBattle.HasInstance);
        game.After(91);
        game.Until(() => UIPopupDialog.IsVisable);
        UIPopupDialog.Close(ButtonType.No);
        game.Until(() => HallState.IsInstanceActive && BattleWorld.instance == null);
        Assert.False(UIBattleLoading.HasInstance);
    }

    /// <summary>Nothing more comes for it.</summary>
    [Fact]
    public void AMatchThatEndsWhileItLoadsLeadsToTheLobby()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        BeginToLoad(game);
        var handlers = new CSTcpMsgCallbackDict();
        handlers.RegisterMsgCallback(BattleWorld.instance!.cppCoreDefine!.frameProcessor);
        handlers.HandleMessage(new CSTcpMsg(CSMsgID.NtfPvpEnd, new CSNtfPvpEnd()));
        game.Until(() => HallState.IsInstanceActive && BattleWorld.instance == null);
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

    /// <summary>The lobby closes when the server is reached.</summary>
    [Fact]
    public void AServerThatNeverAnswersCanBeGivenUp()
    {
        using var game = new OnlineGame();
        EnterMainScreen(game);
        using var server = new OddServer(_ => []);
        var (battle, hasGivenUp) = (BattleConnector.Instance, false);
        battle.Enter(new BattleLoginParam { BattleId = 7, SvrAddr = server.Address }, givenUp: () => hasGivenUp = true);
        game.Until(() => !HallMainState.IsInstanceActive && battle.State == ConnectionState.Logining);
        game.After(5.1f);
        game.Until(() => UIPopupDialog.IsVisable);
        game.Settle();
        Assert.Equal(ConnectionState.Offline, battle.State); // it waits for the player
        UIPopupDialog.Close(ButtonType.No);
        game.Until(() => HallMainState.IsInstanceActive);
        Assert.True(hasGivenUp);
        Assert.Null(battle.LoginParam);
    }

    /// <summary>The player may try again.</summary>
    [Fact]
    public void WhomToWatchIsKnownUntilThePlayerGivesUp()
    {
        using var game = new OnlineGame();
        EnterMainScreen(game);
        using var server = new OddServer(_ => []);
        game.Hall.Network.Pretend(CSMsgID.NtfObserveStatus,
            new CSNtfObserveStatus { PvpId = 7, TcpAddr = server.Address, PlayerId = "PIM" });
        SpectatorMgr.Instance.DoRespectatorLast(quit: false);
        game.Until(() => !HallMainState.IsInstanceActive);
        game.After(5.1f);
        game.Until(() => UIPopupDialog.IsVisable);
        Assert.Equal("PIM", SelfPlayerInfo.WatchUserId);
        UIPopupDialog.Close(ButtonType.No);
        game.Until(() => HallMainState.IsInstanceActive);
        Assert.Equal("", SelfPlayerInfo.WatchUserId);
    }

    /// <summary>The server keeps the player in the room.</summary>
    [Fact]
    public void WhoLosesTheLinkDuringTheMatchOfARoomIsStillInTheRoom()
    {
        using var game = new OnlineGame(withConfig: true);
        EnterMainScreen(game);
        var team = TeamManager.Instance;
        team.ReqCreateTeam(PVPMODE.Custom, new TeamOPSetting { SubMode = (uint)PVPMODE.Mirevo }, null);
        game.Until(() => team.HasTeam);
        var room = team.TeamId;
        game.Hall.Network.RegisterMsgCallback(this);
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqAddAiToTeam, new CSReqAddAiToTeam { Slot = -1 }));
        game.Settle();
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqPvp, new CSReqPvp { Mode = PVPMODE.Custom }));
        game.Until(() => _found != null);
        game.Hall.Disconnect(0);
        game.After(2.1f);
        game.Until(() => game.Hall.State == HallConnector.ConnectionState.Online);
        game.RunUntil(() => team.HasTeam);
        Assert.Equal((room, true), (team.TeamId, team.IsRoom));
    }

    static void EnterMainScreen(OnlineGame game)
    {
        game.EnterLobby();
        SelfPlayerInfo.PlayerInfo.UserName = "Anna";
        HallMainState.Enter();
        game.Until(() => HallMainState.IsInstanceActive);
        game.Settle();
    }

    /// <summary>Its server doesn't say anything.</summary>
    static void BeginToLoad(OnlineGame game)
    {
        ConfigManagerProcessor.LoadAllConfig();
        var login = new CSRspPvpLogin { PvpId = 7, Players = { new PvpPlayerData { Id = SelfPlayerInfo.UserId } } };
        HallState.Instance.ParentFsm!.EnterState(BattleState2.Name, BattleCreateInfo.Create(login));
        game.Until(() => BattleWorld.instance != null);
    }

    static void AssertAnswers(OnlineGame game)
    {
        CSTcpMsg? answer = null;
        SendMsgUntilSuccess(new CSTcpMsg(CSMsgID.ReqSetMsgrPos, new CSReqSetMessengerPos { Pos = new() }), msg => answer = msg);
        game.RunUntil(() => answer != null); // others may be in front of it
        Assert.True(answer!.Rsp.SetMessengerPos.Success);
    }
}
