namespace Mirevo.Desktop.Tests.Net;

[Collection(nameof(Game))]
public sealed class LaunchedRoomTests
{
    /// <summary>The program that has opened the room must not lead the player back into it.</summary>
    [Fact]
    public void WhoLeavesTheRoomOfALaunchStaysOut()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        SelfPlayerInfo.PlayerInfo.UserName = "Anna";
        HallMainState.Enter();
        game.Settle();
        TeamManager.Instance.ReqCreateTeam(PVPMODE.Custom, new TeamOPSetting { SubMode = (uint)PVPMODE.Mirevo }, null);
        game.Until(() => TeamManager.Instance.HasTeam);
        game.Settle();
        CommonPlatformManager.Instance.SetPlatformData(
            $$"""{"teamId":"{{TeamManager.Instance.TeamId}}","token":"t","scheme":"arena","data":""}""");
        RoomSeatMenu.AskToLeave();
        UIPopupDialog.Close(ButtonType.Yes);
        game.Settle();
        game.Until(() => !TeamManager.Instance.HasTeam);
        game.Until(() => HallMainState.IsInstanceActive);
        for (var i = 0; i < 20; i++)
        {
            game.After(.5f);
            Assert.True(HallMainState.IsInstanceActive && !TeamManager.Instance.HasTeam);
        }
        Assert.False(CommonPlatformManager.Instance.IsCommonPlatformRoomVaild);
    }

    [Fact]
    public void ALaunchToARoomThatIsOverCostsNoTeam()
    {
        using var game = new OnlineGame(withConfig: true);
        game.EnterLobby();
        SelfPlayerInfo.PlayerInfo.UserName = "Anna";
        HallMainState.Enter();
        game.Settle();
        TeamManager.Instance.ReqCreateTeam(PVPMODE.Mirevo, null, null);
        game.Until(() => TeamManager.Instance.HasTeam);
        var team = TeamManager.Instance.TeamId;
        CommonPlatformManager.Instance.SetPlatformData("{\"teamId\":\"5\",\"token\":\"t\",\"scheme\":\"arena\",\"data\":\"\"}");
        game.RunUntil(static () => UIPopupTips.HasInstance); // it is told
        game.Settle();
        Assert.Equal(team, TeamManager.Instance.TeamId);
        // Nor does it send the player back to the other program when he leaves that team later.
        TeamManager.Instance.ReqLeaveTeam();
        game.Until(static () => !TeamManager.Instance.HasTeam);
        UIHallPicBook.OpenUI(null);
        game.Settle();
        HallMainState.ReturnToLobby();
        for (var i = 0; i < 20; i++)
        {
            game.After(.5f);
            game.UntilAnswered();
        }
        Assert.True(CommonPlatformManager.Instance.IsCommonPlatformCreate);
    }
}
