namespace Mirevo.Desktop.Tests.Net;

/// <summary>Invitations that cross each other, or that somebody answers too late. Anna has the client, Ben a bare link.</summary>
[Collection(nameof(Game))]
public sealed class CrossedInviteTests : IDisposable
{
    readonly OnlineGame game = new(withConfig: true);
    readonly BareClient ben;
    readonly string benId;

    public CrossedInviteTests()
    {
        game.EnterLobby();
        (SelfPlayerInfo.PlayerInfo.UserName, SelfPlayerInfo.PlayerInfo.Level) = ("Anna", 9);
        ModeMgr.Instance.SetCurrentMode(PVPMODE.Mirevo); // the first matches are played alone
        HallMainState.Enter();
        ben = new(game.Hall.Network.ServerAddr.Port);
        benId = ben.Login("ben", PlatformBridge.Instance.AuthInfoDict["local_token"]).Id;
    }

    static TeamManager Team => TeamManager.Instance;

    public void Dispose()
    {
        ben.Dispose();
        game.Dispose();
    }

    /// <summary>Whoever comes second goes, also from a team in which nobody else is.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TwoWhoInviteEachOtherStandInOneTeam(bool hasTeam)
    {
        if (hasTeam)
        {
            Team.ReqCreateTeam(PVPMODE.Mirevo, null, null);
            game.Until(() => Team.HasTeam);
        }
        var team = InviteAnna();
        Team.ReqInviteMessage(benId, null); // before she hears of his
        game.Until(() => Team.HasTeam && Team.IsInTeam(benId));
        game.Settle();
        Assert.Equal((team, benId, 2, 0), (Team.TeamId, Team.CaptainId, Team.MemberIds.Count, Team.GetInvitedCnt()));
        Assert.False(UIPopupTeamInvites.HasInstance);
    }

    [Fact]
    public void WhoeverWasFirstWaitsForTheOther()
    {
        Team.ReqInviteMessage(benId, null);
        game.Until(() => Team.HasTeam);
        InviteAnna();
        game.Until(() => Team.GetInvitedCnt() == 1);
        ben.Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = new() { TeamId = Team.TeamId, JoinType = JOINTEAMTYPE.Invited } });
        game.Until(() => Team.IsInTeam(benId));
        Assert.Equal((SelfPlayerInfo.UserId, 0), (Team.CaptainId, Team.GetInvitedCnt()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnInvitationWhoseTeamIsOverLeadsNowhere(bool isAnswered)
    {
        InviteAnna();
        game.Until(() => UIPopupTeamInvites.HasInstance);
        ben.Ask(CSMsgID.ReqLeaveTeam);
        if (isAnswered)
            UIPopupTeamInvites.Instance.OnAcceptClick();
        else
            Team.ReqInviteMessage(benId, null);
        game.Until(() => Team.GetInvitedCnt() == 0);
        game.Settle();
        Assert.Equal((!isAnswered, false), (Team.HasTeam, UIPopupTeamInvites.HasInstance));
    }

    [Theory]
    [InlineData(PVPMODE.Mirevo)]
    [InlineData(PVPMODE.Custom)]
    public void NobodyLeavesATeamOrRoomForOneThatIsOver(PVPMODE mode)
    {
        using var cleo = new BareClient(game.Hall.Network.ServerAddr.Port);
        var cleoId = cleo.Login("cleo", PlatformBridge.Instance.AuthInfoDict["local_token"]).Id;
        var team = cleo.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = mode, Setting = new() } }).TeamGame.TeamId;
        Team.ReqJoinTeam(new() { TeamId = team });
        game.Until(() => Team.HasTeam);
        InviteAnna();
        game.Until(() => Team.GetInvitedCnt() == 1);
        Assert.False(UIPopupTeamInvites.HasInstance); // the lobby only counts it

        ben.Ask(CSMsgID.ReqLeaveTeam);
        UIPopupTeamInvites.OpenUI();
        UIPopupTeamInvites.Instance.OnAcceptClick();
        UIPopupDialog.Instance.OnClickButton((int)ButtonType.Yes);
        game.Until(() => Team.GetInvitedCnt() == 0);
        game.Settle();
        Assert.Equal((team, cleoId, 2), (Team.TeamId, Team.CaptainId, Team.MemberIds.Count));
        Assert.Equal(mode == PVPMODE.Custom, HallCreateRoomState.IsInstanceActive);
    }

    /// <summary>The player can invite others into it, and plays afterwards what he has chosen before.</summary>
    [Theory]
    [InlineData(ePvpType.Tournament)]
    [InlineData(ePvpType.Workshop)]
    public void ARoomTakesThePlaceOfACupOrMap(ePvpType chosen)
    {
        ModeMgr.Instance.SetCurrentMode(PVPMODE.TeamBattle);
        if (chosen == ePvpType.Workshop)
            WorkshopMgr.Instance.SetCurWorshopMap(101, 1);
        ModeMgr.Instance.PlayerSetPvpType(chosen);
        var room = ben.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.Custom, Setting = new() } }).TeamGame.TeamId;
        Team.ReqJoinTeam(new() { TeamId = room });
        game.Until(() => Team.HasTeam);
        Assert.True(ModeMgr.Instance.CheckTeamSupport(out _));
        Team.ReqLeaveTeam();
        game.Until(() => !Team.HasTeam);
        Assert.Equal(PVPMODE.TeamBattle, ModeMgr.Instance.CurrentMode);
    }

    uint InviteAnna(BareClient? host = null)
    {
        var request = new CSReqInviteJoinTeam { Ids = { SelfPlayerInfo.UserId }, Mode = PVPMODE.Mirevo };
        return (host ?? ben).Ask(CSMsgID.ReqInviteJoinTeam, new() { InviteJoinTeam = request }).InviteJoinTeam.TeamId;
    }
}
