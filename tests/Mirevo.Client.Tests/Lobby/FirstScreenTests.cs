namespace Mirevo.Client.Tests.Lobby;

/// <summary>What a player sees first after the login.</summary>
[Collection(nameof(Game))]
public class FirstScreenTests
{
    [Fact]
    public void NewsIsReadOneAfterTheOther()
    {
        using var lobby = new LobbyGame(_ => HallConnector.Instance.kerropMsgList.AddRange(["First", "Second"]));
        foreach (var news in (string[])["First", "Second"])
        {
            Assert.False(UIHallMain.HasInstance);
            Assert.Contains(UIPopupRules.Instance.Node.GetAllBelow<Text>(), text => text.Content == news);
            if (news == "First")
                lobby.Content.Click(lobby.Find("BtnClose"));
            else
                lobby.Content.Press(KeyCode.Escape);
            lobby.Run(1);
        }
        Assert.True(UIHallMain.IsVisable);
        Assert.Empty(lobby.Content.Complaints);
    }

    [Fact]
    public void WhoHasNoNameChoosesOne()
    {
        using var lobby = new LobbyGame(login => login.UsrName = "");
        Assert.True(UIHallSetUserName.IsVisable);
        Assert.False(UIHallMain.HasInstance);
    }

    /// <summary>Nothing would tell the next screen that the old one has faded out.</summary>
    [Fact]
    public void AWindowThatClosesOnItsWayOutHoldsNobodyUp()
    {
        using var lobby = new LobbyGame();
        HallBirthdayState.Enter();
        lobby.Run(.1f);
        Assert.Equal(HallMainState.Name, HallState.Instance.Fsm.CurrentStateName);
        UIHallMain.DestroyInstance();
        lobby.Run(.1f);
        Assert.Equal(HallBirthdayState.Name, HallState.Instance.Fsm.CurrentStateName);
    }
}
