namespace Mirevo.Desktop.Tests.Net;

/// <summary>Invitations that cross each other, or that somebody answers too late. Anna has the client, Ben a bare link.</summary>
[Collection(nameof(Game))]
public sealed class CrossedInviteTests : IDisposable
{
    readonly OnlineGame _game = new(withConfig: true);
    readonly BareClient _ben;
    readonly string _benId;

    public CrossedInviteTests()
    {
        _game.EnterLobby();
        (SelfPlayerInfo.PlayerInfo.UserName, SelfPlayerInfo.PlayerInfo.Level) = ("Anna", 9);
        ModeMgr.Instance.SetCurrentMode(PVPMODE.Mirevo); // the first matches are played alone
        HallMainState.Enter();
        _ben = new(_game.Hall.Network.ServerAddr.Port);
        _benId = _ben.Login("ben", PlatformBridge.Instance.AuthInfoDict["local_token"]).Id;
    }

    static TeamManager Team => TeamManager.Instance;

    public void Dispose()
    {
        _ben.Dispose();
        _game.Dispose();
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
            _game.Until(() => Team.HasTeam);
        }
        var team = InviteAnna();
        Team.ReqInviteMessage(_benId, null); // before she hears of his
        _game.Until(() => Team.HasTeam && Team.IsInTeam(_benId));
        _game.Settle();
        Assert.Equal((team, _benId, 2, 0), (Team.TeamId, Team.CaptainId, Team.MemberIds.Count, Team.GetInvitedCnt()));
        Assert.False(UIPopupTeamInvites.HasInstance);
    }

    [Fact]
    public void WhoeverWasFirstWaitsForTheOther()
    {
        Team.ReqInviteMessage(_benId, null);
        _game.Until(() => Team.HasTeam);
        InviteAnna();
        _game.Until(() => Team.GetInvitedCnt() == 1);
        _ben.Ask(CSMsgID.ReqJoinTeam, new() { JoinTeam = new() { TeamId = Team.TeamId, JoinType = JOINTEAMTYPE.Invited } });
        _game.Until(() => Team.IsInTeam(_benId));
        Assert.Equal((SelfPlayerInfo.UserId, 0), (Team.CaptainId, Team.GetInvitedCnt()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnInvitationWhoseTeamIsOverLeadsNowhere(bool isAnswered)
    {
        InviteAnna();
        _game.Until(() => UIPopupTeamInvites.HasInstance);
        _ben.Ask(CSMsgID.ReqLeaveTeam);
        if (isAnswered)
            UIPopupTeamInvites.Instance.OnAcceptClick();
        else
            Team.ReqInviteMessage(_benId, null);
        _game.Until(() => Team.GetInvitedCnt() == 0);
        _game.Settle();
        Assert.Equal((!isAnswered, false), (Team.HasTeam, UIPopupTeamInvites.HasInstance));
    }

    [Theory]
    [InlineData(PVPMODE.Mirevo)]
    [InlineData(PVPMODE.Custom)]
    public void NobodyLeavesATeamOrRoomForOneThatIsOver(PVPMODE mode)
    {
        using var cleo = new BareClient(_game.Hall.Network.ServerAddr.Port);
        var cleoId = cleo.Login("cleo", PlatformBridge.Instance.AuthInfoDict["local_token"]).Id;
        var team = cleo.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = mode, Setting = new() } }).TeamGame.TeamId;
        Team.ReqJoinTeam(new() { TeamId = team });
        _game.Until(() => Team.HasTeam);
        InviteAnna();
        _game.Until(() => Team.GetInvitedCnt() == 1);
        Assert.False(UIPopupTeamInvites.HasInstance); // the lobby only counts it

        _ben.Ask(CSMsgID.ReqLeaveTeam);
        UIPopupTeamInvites.OpenUI();
        UIPopupTeamInvites.Instance.OnAcceptClick();
        UIPopupDialog.Instance.OnClickButton((int)ButtonType.Yes);
        _game.Until(() => Team.GetInvitedCnt() == 0);
        _game.Settle();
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
        var room = _ben.Ask(CSMsgID.ReqTeamGame, new() { TeamGame = new() { Mode = PVPMODE.Custom, Setting = new() } }).TeamGame.TeamId;
        Team.ReqJoinTeam(new() { TeamId = room });
        _game.Until(() => Team.HasTeam);
        Assert.True(ModeMgr.Instance.CheckTeamSupport(out _));
        Team.ReqLeaveTeam();
        _game.Until(() => !Team.HasTeam);
        Assert.Equal(PVPMODE.TeamBattle, ModeMgr.Instance.CurrentMode);
    }

    uint InviteAnna(BareClient? host = null)
    {
        var request = new CSReqInviteJoinTeam { Ids = { SelfPlayerInfo.UserId }, Mode = PVPMODE.Mirevo };
        return (host ?? _ben).Ask(CSMsgID.ReqInviteJoinTeam, new() { InviteJoinTeam = request }).InviteJoinTeam.TeamId;
    }
}
