namespace Mirevo.PlayTests;

/// <summary>Two players share one machine.</summary>
public class AccountTests
{
    [Fact]
    public void EveryPlayerOfTheMachineComesBackToHisOwnGame()
    {
        using var player = new Player("--no-open");
        var first = Introduce(player);

        OpenPanel(player);
        player.CheckTexts();
        player.Picture("players");
        player.Click("HostPanel/BtnNew");
        var second = Introduce(player);
        Assert.NotEqual(first, second);

        player.Restart();
        Assert.Equal(second, NameInLobby(player));
        OpenPanel(player);
        player.Click("HostPanel/BtnPlay");
        player.WaitFor("UILogin");
        Assert.Equal(first, NameInLobby(player));

        OpenPanel(player);
        player.Click("HostPanel/BtnLogout");
        player.Click("TransLoginBtns/1");
        player.WaitFor("HostPanel/Rows");
        player.Picture("players-choose");
        player.Click("HostPanel/BtnPlay", index: 1);
        Assert.Equal(second, NameInLobby(player));
        player.Close();
    }

    /// <summary>Takes the name that the game proposes.</summary>
    static string Introduce(Player player)
    {
        player.Click("UIHallSetUserName/BtnConfirm");
        return NameInLobby(player);
    }

    static string NameInLobby(Player player) => player.Read("CityMainPlayerButton/txtName");

    static void OpenPanel(Player player)
    {
        player.OpenSideMenu();
        player.Click("CityLogoutButton");
        player.WaitFor("HostPanel");
    }
}
