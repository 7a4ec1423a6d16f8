namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public class SessionNoticeTests
{
    [Theory]
    [InlineData(REASON.System, false)]
    [InlineData(REASON.Relogin, false)]
    [InlineData(REASON.RequestTooFast, false)]
    [InlineData(REASON.Inactive, true)]
    [InlineData(REASON.RedirectHallServer, true)]
    public void WhoIsPutOutComesBackByHimselfOrNot(REASON reason, bool comesBack)
    {
        using var game = new OnlineGame();
        game.EnterLobby();
        Tell(game, new CSTcpMsg(CSMsgID.NtfKickoff, new CSNtfKickOff { Reason = reason }));
        Assert.Equal(NetworkState.Disconnected, game.Hall.Network.State);
        Assert.Equal(comesBack, PlatformBridge.Instance.AccountAutoLogin);
    }

    [Fact]
    public void APlayTimeNoticeWaitsForTheLobby()
    {
        using var game = new OnlineGame();
        Tell(game, new CSTcpMsg(CSMsgID.NtfAaRemind, new CSNtfAARemind { Title = "first" }));
        Tell(game, new CSTcpMsg(CSMsgID.NtfAaRemind));
        Tell(game, new CSTcpMsg(CSMsgID.NtfAaBan, new CSNtfAABan { Title = "second" }));
        Assert.Equal("second", game.Hall.antiAddictionMsg!.Ntf.AABan.Title);
        game.EnterLobby();
        game.Hall.SetAntiAddiction();
        Assert.Null(game.Hall.antiAddictionMsg);
        Assert.False(PlatformBridge.Instance.AccountAutoLogin);
    }

    /// <summary>Its end closes all windows, also that which tells why.</summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void ANoticeOfAMatchIsShownAgainUnlessItWasRead(bool isRead, bool isShownAgain)
    {
        using var game = new OnlineGame();
        game.EnterLobby();
        var wasInMatch = OnlineState.IsAt[(int)Place.Match];
        OnlineState.IsAt[(int)Place.Match] = static () => true;
        Tell(game, new CSTcpMsg(CSMsgID.NtfForbidInfo, new CSNtfForbidInfo { Title = "Common_Prompt", Content = "Server_MatchLost" }));
        OnlineState.IsAt[(int)Place.Match] = wasInMatch;
        if (isRead)
            UIPopupRules.Instance!.OnClose();
        UIMenuManager.CloseAll();
        game.Settle();
        Assert.False(UIPopupRules.HasInstance);
        game.Hall.ShowUnreadNotice();
        Assert.Equal(isShownAgain, UIPopupRules.HasInstance);
    }

    [Fact]
    public void ALoginInTheServersQueueMayBeAnsweredLate()
    {
        using var game = new OnlineGame();
        Tell(game, new CSTcpMsg(CSMsgID.RspLogin, Reply("early")));
        Assert.Equal(HallConnector.ConnectionState.Offline, game.Hall.State);
        Tell(game, new CSTcpMsg(CSMsgID.NtfPlayerWait, new CSNtfWait { Count = 3 }));
        Tell(game, new CSTcpMsg(CSMsgID.RspLogin, Reply("late")));
        Assert.Equal((HallConnector.ConnectionState.Online, "late"), (game.Hall.State, game.Hall.LoginSessionId));

        static CSRspLogin Reply(string session) =>
            new() { SessionId = session, Base = new(), Extra = new(), Stat = new(), Melee = new() };
    }

    /// <summary>As if it had come over the link.</summary>
    static void Tell(OnlineGame game, CSTcpMsg msg)
    {
        var handlers = new CSTcpMsgCallbackDict();
        handlers.RegisterMsgCallback(game.Hall);
        Assert.True(handlers.HandleMessage(msg));
    }
}
