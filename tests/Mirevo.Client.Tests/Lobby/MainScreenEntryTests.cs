namespace Mirevo.Client.Tests.Lobby;

/// <summary>What is due comes one after the other when a player returns to the main screen.</summary>
[Collection(nameof(Game))]
public class MainScreenEntryTests
{
    /// <summary>Longer than the lobby waits for the player's phone number.</summary>
    const float Patience = 12;

    [Fact]
    public void AwardsAreSeenBeforeTheScreen()
    {
        using var lobby = new LobbyGame();
        HallSettingState.Enter();
        lobby.Run(1);
        UIPopupAward.OnlyShow([new Award { Id = 1000, Count = 5 }]);
        UIHallMain.OpenUI();
        lobby.Run(1);
        Assert.Equal((true, false), (UIPopupAward.HasInstance, UIHallMain.HasInstance));
        UIPopupAward.DestroyInstance();
        lobby.Run(.1f);
        Assert.True(UIHallMain.HasInstance);
    }

    /// <summary>The game was started through a link.</summary>
    [Theory]
    [InlineData("pim", "12", true)]
    [InlineData("pim", "twelve", false)]
    [InlineData("", "12", false)] // the player's own link
    public void AnInvitationIsFollowedOnce(string inviter, string team, bool isFollowed)
    {
        using var lobby = new LobbyGame(login =>
            (OrskParam.UserId, OrskParam.TeamId) = (inviter == "" ? login.Id : inviter, team));
        Assert.Equal(team, OrskParam.TeamId);
        lobby.Run(Patience);
        Assert.False(HallMainState.havePopupShow);
        Assert.Equal(isFollowed, OrskParam.TeamId == null);
        OrskParam.ClearTeam();
    }
}
