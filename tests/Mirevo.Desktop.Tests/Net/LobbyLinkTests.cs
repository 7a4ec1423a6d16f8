using static Mirevo.Client.App.HallConnector;

namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public class LobbyLinkTests
{
    [Fact]
    public void ALoginBringsThePlayerAndOpensTheWayForRequests()
    {
        using var game = new OnlineGame();
        var outcomes = new List<RESULT?>();
        game.Hall.LoginDlg.Add(msg => outcomes.Add(msg?.Rsp.ErrCode));
        game.Hall.Login();
        game.Hall.Login(callback: _ => Assert.Fail("A second login while the first one runs does nothing."));
        game.Until(() => outcomes.Count > 0);
        Assert.Equal([RESULT.Success], outcomes);
        Assert.Equal(ConnectionState.Online, game.Hall.State);
        Assert.NotEmpty(SelfPlayerInfo.UserId!);

        game.Settle();
        CSTcpMsg? answer = null;
        SendMsg(new CSTcpMsg(CSMsgID.ReqUsernameSet, new CSReqUserNameSet { UserName = "Anna" }), msg => answer = msg);
        SendMsg(new CSTcpMsg(CSMsgID.ReqUsernameSet, new CSReqUserNameSet { UserName = "Ben" }),
            _ => Assert.Fail("It repeats one under way."));
        game.Until(() => answer != null);
        Assert.Equal(1u, answer!.Rsp.UserNameSet.Count);
        game.Until(() => HasGetNtfPhoneNumber);
    }

    [Fact]
    public void AWrongAccountIsRefusedAndTheLinkClosed()
    {
        using var game = new OnlineGame();
        PlatformBridge.Instance.AuthInfoDict["local_token"] = "wrong";
        RESULT? refused = null;
        game.Hall.Login(callback: msg => refused = msg?.Rsp.ErrCode);
        game.Until(() => refused != null);
        Assert.Equal(RESULT.AuthenticFail, refused);
        Assert.Equal((ConnectionState.Offline, NetworkState.Disconnected), (game.Hall.State, game.Hall.Network.State));
    }

    /// <summary>All clients at once, and without end, would keep the server from closing.</summary>
    [Fact]
    public void AClosingServerIsAskedMoreAndMoreRarely()
    {
        using var game = new OnlineGame();
        var logins = 0;
        using var server = new OddServer(_ =>
        {
            logins++;
            return [new() { Head = { MsgId = CSMsgID.RspLogin }, Rsp = { ErrCode = RESULT.ServerClosing } }];
        });
        game.Hall.InitSvrAddrInfo(server.Address, bOriginal: true);
        var refusals = 0;
        game.Hall.LoginDlg.Add(_ => refusals++);
        game.Hall.Login();
        game.Until(() => refusals == 1);
        game.After(1);
        game.After(0);
        Assert.Equal((1, ConnectionState.Offline), (logins, game.Hall.State));
        var retries = new Retries();
        var pauses = Enumerable.Range(0, 7).Select(_ =>
        {
            retries.Begin();
            return retries.GrowingPause;
        });
        Assert.Equal([2, 4, 8, 16, 32, 60, 60], pauses);
    }

    [Fact]
    public void TheServerRemembersHowFarANewPlayerHasCome()
    {
        using var game = new OnlineGame();
        game.EnterLobby();
        GuideMgr.Instance.ReqMarkPlayerGuide(GuideManager.GuideComplete.HallComplete);
        game.Until(() => GuideMgr.Instance is { NewPlayerGuideFlag: GuideManager.GuideComplete.HallComplete, NewPlayerGuideTime: > 0 });
    }

    /// <summary>Also from one network to another of the same kind.</summary>
    [Fact]
    public void AMoveToAnotherNetworkIsNoticedOnce()
    {
        using var game = new OnlineGame();
        var retries = new Retries { Network = Retries.Device };
        Retries.NoteMove(Retries.Device);
        game.After(2);
        Assert.True(retries.NetworkChanged(out _));
        game.After(2);
        Assert.False(retries.NetworkChanged(out _));
    }

    /// <summary>After a notice of the queue late answers count too, but this one was in time.</summary>
    [Fact]
    public void ARefusalFromTheQueueCountsOnce()
    {
        using var game = new OnlineGame();
        using var server = new OddServer(_ =>
        [
            new(CSMsgID.NtfPlayerWait, new CSNtfWait { Count = 3 }),
            new() { Head = { MsgId = CSMsgID.RspLogin }, Rsp = { ErrCode = RESULT.ServerStop } },
        ]);
        game.Hall.InitSvrAddrInfo(server.Address, bOriginal: true);
        var outcomes = new List<RESULT?>();
        game.Hall.LoginDlg.Add(msg => outcomes.Add(msg?.Rsp.ErrCode));
        game.Hall.Login();
        game.Until(() => outcomes.Count > 0);
        Assert.Equal([RESULT.ServerStop], outcomes);
    }

    [Fact]
    public void AServerThatComesBackFindsThePlayerAgain()
    {
        using var game = new OnlineGame();
        game.EnterLobby();
        game.StopServer();
        game.Until(() => game.Hall.State == ConnectionState.Offline);

        // What is asked meanwhile is answered as soon as the link is there again.
        CSTcpMsg? answer = null;
        game.StartServer();
        SendMsg(new CSTcpMsg(CSMsgID.ReqUsernameSet, new CSReqUserNameSet { UserName = "Anna" }), msg => answer = msg, checkTimeout: false);
        game.Until(() => game.Hall.State == ConnectionState.Online);
        Assert.True(game.Hall.LoginType == LOGINTYPE.LoginReconnect);
        Assert.False(UIPopupDialog.IsVisable);
        for (var i = 0; i < 3 && answer == null; i++)
            game.After(.1f);
        game.Until(() => answer != null);
        Assert.Equal(RESULT.Success, answer!.Rsp.ErrCode);
    }

    /// <summary>Once, and in the lobby. Old matches are looked for where the new server keeps them.</summary>
    [Theory]
    [InlineData(PVPMODE.Mirevo)]
    [InlineData(PVPMODE.Custom)]
    public void WhoseTeamHasEndedWithTheServerIsTold(PVPMODE mode)
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        HallMainState.Enter();
        game.Settle();
        TeamManager.Instance.ReqCreateTeam(mode, new TeamOPSetting(), null);
        game.Until(() => TeamManager.Instance.HasTeam);
        game.Settle();
        Assert.Equal(mode == PVPMODE.Custom, HallCreateRoomState.IsInstanceActive);
        UIPopupTips.Hide();
        CdnConfig.ZoneCdns = ["http://127.0.0.1:1", ""];
        CommonPlatformManager.PlatUrl = "http://127.0.0.1:1/";

        game.StopServer();
        game.Until(() => game.Hall.State == ConnectionState.Offline);
        game.StartServer();
        var toasts = new List<string>();
        for (var frame = 0; frame < 300; frame++)
        {
            game.After(.05f);
            game.UntilAnswered();
            if (UIPopupTips.HasInstance && toasts.LastOrDefault() != UIPopupTips.Instance.Msg.Content)
                toasts.Add(UIPopupTips.Instance.Msg.Content);
        }
        Assert.Equal(ConnectionState.Online, game.Hall.State);
        Assert.Equal((false, true), (TeamManager.Instance.HasTeam, HallMainState.IsInstanceActive));
        Assert.Equal([mode == PVPMODE.Custom ? "This room no longer exists" : "This team no longer exists"], toasts);
        Assert.NotEqual("http://127.0.0.1:1", CdnConfig.ZoneCdns?[0]);
        Assert.NotEqual("http://127.0.0.1:1/", CommonPlatformManager.PlatUrl);
    }

    [Fact]
    public void AServerThatStaysAwayLeadsToOneQuestionAndIsStillLookedFor()
    {
        using var game = new OnlineGame();
        game.EnterLobby();
        game.StopServer();
        var attempts = 0;
        game.Hall.ConnectionStateChangeCallback.Add((_, state) => attempts += state == ConnectionState.Logining ? 1 : 0);
        for (var seconds = 0; seconds < 60; seconds++)
        {
            game.After(1);
            game.Until(() => game.Hall.State == ConnectionState.Offline);
        }
        Assert.InRange(attempts, 6, 10);
        Assert.True(UIPopupDialog.IsWaitingCallback(OnConfirmRetryLogin));

        game.StartServer();
        game.After(11);
        game.Until(() => game.Hall.State == ConnectionState.Online);
        game.After(.1f);
        Assert.False(UIPopupDialog.IsVisable);
    }
}
