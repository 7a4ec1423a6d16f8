using Google.Protobuf;

namespace Mirevo.Client.Tests.Lobby;

[Collection(nameof(Game))]
public sealed class MatchingTests : IDisposable
{
    readonly LobbyGame _lobby = new();

    public void Dispose() => _lobby.Dispose();

    /// <summary>If others have failed, the server goes on searching.</summary>
    [Theory]
    [InlineData(RESULT.PvpCancelByUnconfirmed, true, true)]
    [InlineData(RESULT.PvpCancelByUnconfirmed, false, false)]
    [InlineData(RESULT.PvpCancelByOffline, true, true)]
    [InlineData(RESULT.PvpCancelBySelfOffline, true, false)]
    [InlineData(RESULT.Fail, true, false)]
    public void TheSearchEndsForThoseWhoWerentReady(RESULT result, bool wasReady, bool goesOn)
    {
        Search();
        var found = new CSNtfMatchSuccess { Players = { [3] = new PlayerConfirmInfo { PlayerId = SelfPlayerInfo.UserId },
            [4] = new PlayerConfirmInfo { PlayerId = "pim" } } };
        Tell(CSMsgID.NtfMatchSuccess, found);
        Assert.True(UIHallMatch.HasInstance);
        if (wasReady)
            Tell(CSMsgID.NtfPvpConfirm, new CSNtfPvpConfirm { Index = 3 });
        Tell(CSMsgID.NtfPvp, new CSNtfPvp { Result = result });
        Assert.False(UIHallMatch.HasInstance);
        Assert.Equal(goesOn, CMatch.ExpectSec > 0);
    }

    /// <summary>The match of a room begins without a search.</summary>
    [Theory]
    [InlineData(PVPMODE.Mirevo)]
    [InlineData(PVPMODE.Custom)]
    public void NobodyIsCalledBusyWhileTheOwnMatchBegins(PVPMODE mode)
    {
        TeamManager.Instance.CreateTeam(1, mode, "");
        Tell(CSMsgID.NtfPlayerJoinTeam, new CSNtfPlayerJoinTeam { TeamId = 1, Id = "pim", GroupId = TEAMGROUP.TypeCompetotpr, Slot = 1 });
        if (mode != PVPMODE.Custom)
            Search();
        Tell(CSMsgID.NtfPvp, new CSNtfPvp { PvpId = 7, PvpTCPSvrAddr = "127.0.0.1:1" });
        var mate = PlayerInfoManager.Instance.GetPlayerInfo("pim")!;
        Assert.Equal((PLAYERSTATUS.Pvp, null), (mate.RealStatus, TeamTexts.Absence(mate)));
    }

    [Fact]
    public void EscapeCancelsTheSearchAndNotTheGame()
    {
        Search();
        _lobby.Run(1);
        var asked = LobbyGame.Asked.Count;
        _lobby.Content.Press(KeyCode.Escape);
        Assert.Equal((asked + 1, false), (LobbyGame.Asked.Count, UIPopupDialog.HasInstance));
    }

    /// <summary>The player is asked then, or the match begins: nobody means the search behind it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void EscapeKeepsAMatchThatWasFound(bool begins)
    {
        Search();
        if (begins)
            Tell(CSMsgID.NtfPvp, new CSNtfPvp { PvpId = 7, PvpTCPSvrAddr = "127.0.0.1:1" });
        else
            Tell(CSMsgID.NtfMatchSuccess, new CSNtfMatchSuccess { Players = { [3] = new() { PlayerId = SelfPlayerInfo.UserId } } });
        _lobby.Run(1);
        Assert.Equal((begins, !begins), (UIHallMatching.HasInstance, UIHallMatch.HasInstance));
        var asked = LobbyGame.Asked.Count;
        _lobby.Content.Press(KeyCode.Escape);
        Assert.Equal((asked, false), (LobbyGame.Asked.Count, UIPopupDialog.HasInstance));
    }

    [Fact]
    public void AMatchWithoutAnAddressEndsTheSearch()
    {
        Search();
        Tell(CSMsgID.NtfPvp, new CSNtfPvp { PvpId = 7 });
        Assert.Equal(0, CMatch.ExpectSec);
        _lobby.Run(4);
        Assert.False(UIHallMatching.HasInstance);
    }

    [Fact]
    public void AMatchThatWasFoundCanStillBeCancelled()
    {
        Search();
        Tell(CSMsgID.NtfPvp, new CSNtfPvp { PvpId = 7, PvpTCPSvrAddr = "127.0.0.1:1" });
        _lobby.Run(.3f);
        Tell(CSMsgID.NtfPvpMatchCancel, new CSNtfPvpMatchCancel { Id = SelfPlayerInfo.UserId });
        _lobby.Run(4);
        Assert.Null(BattleConnector.Instance.LoginParam);
        Assert.Equal(0, CMatch.ExpectSec);
    }

    /// <summary>Otherwise the player pays twice, and enters twice.</summary>
    [Fact]
    public void TheSameMatchIsEnteredOnce()
    {
        const uint Ticket = 1133;
        BagDataMgr.Instance.AddGoods(Ticket, "", 5);
        Search();
        var match = new CSNtfPvp { PvpId = 7, PvpTCPSvrAddr = "127.0.0.1:1",
            CostData = new CostEnterPvP { TicketId = (int)Ticket, CostTicketNum = 2 } };
        Tell(CSMsgID.NtfPvp, match);
        _lobby.Run(1);
        Tell(CSMsgID.NtfPvp, new CSNtfPvp(match) { PvpTCPSvrAddr = "127.0.0.1:2" });
        _lobby.Run(4);
        Assert.Equal("127.0.0.1:1", BattleConnector.Instance.LoginParam!.SvrAddr);
        Assert.Equal(3, (int)BagDataMgr.Instance.GetGoodsCount(Ticket));
    }

    [Fact]
    public void TheCaptainIsAskedAgainLaterAndThenSooner()
    {
        var rules = CfgDataMgr.Instance.CommonCfgInfo!;
        (rules.GlobalMatchAskCoolDown, rules.GlobalMatchAskWhenReduce, rules.GlobalMatchAskReducedTime, rules.GlobalMatchAskMinCoolDown) =
            (5, 2, 2, 2);
        Tell(CSMsgID.NtfPvpMatch,
            new CSNtfPvpMatch { ExceptSecs = 9, Captain = SelfPlayerInfo.UserId, MatchRegion = "north", MatchRegionSecs = 30 });
        foreach (var pause in (int[])[30, 5, 3, 2, 2])
        {
            Wait(pause - 2);
            Assert.False(UIPopupDialog.HasInstance);
            Wait(2);
            Assert.True(UIPopupDialog.HasInstance);
            UIPopupDialog.Instance.OnClickButton(2);
        }
    }

    /// <summary>Whichever way leads to a match. Who is ready can still take that back.</summary>
    [Fact]
    public void WhoIsBannedIsToldAndNothingIsSent()
    {
        Tell(CSMsgID.NtfNewPunishment, new CSNtfNewPunishment
        {
            Punishment = { new CSDTPunishment { Id = 1, Triggers = { (PUNISHMENTBEHAVIOR)1 }, Types_ = { PUNISHMENTTYPE.ForbidPlayGame },
                ExecuteDeadline = Util.GetSvrUtcTime() + 600 } },
        });
        foreach (var play in (Action[])
        [
            () => UICityStartChess.OnClickStartChessBtn(PVPMODE.Mirevo), () => WorkshopMgr.Instance.StartWorkshopMatch(101, 1),
            () => TeamManager.Instance.ReqTeamReady(true),
            () => ChatMgr.Instance.ReqSendInviteMsg("Come!", 1, (int)PVPMODE.Mirevo, INVITETYPE.InviteTeam),
        ])
        {
            play();
            Assert.Equal((false, true), (UIScreenLock.HasInstance, UIPopupTips.HasInstance));
            UIPopupTips.Hide();
        }
        TeamManager.Instance.ReqTeamReady(false);
        Assert.Equal((true, false), (UIScreenLock.HasInstance, UIPopupTips.HasInstance));
    }

    /// <summary>It could never be agreed to, and others would wait for it.</summary>
    [Fact]
    public void WhoMustRestCantLookForAMatchOfACup()
    {
        PlatformBridge.Instance.TagNeedLogout = true;
        try
        {
            CMatch.ReqTournamentMatchMessage(7);
            Assert.Equal((false, true), (UIScreenLock.HasInstance, UIPopupTips.HasInstance));
        }
        finally
        {
            PlatformBridge.Instance.TagNeedLogout = false;
        }
    }

    void Wait(int seconds)
    {
        Util.SetSvrUtcTime(Util.GetSvrUtcTime() + seconds);
        _lobby.Run(.2f);
    }

    static void Search() => Tell(CSMsgID.NtfPvpMatch, new CSNtfPvpMatch { ExceptSecs = 5 });

    static void Tell(CSMsgID id, IMessage news) => HallConnector.Instance.Network.Pretend(id, news);
}
