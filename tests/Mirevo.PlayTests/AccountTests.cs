namespace Mirevo.PlayTests;

/// <summary>Two players share one machine.</summary>
public class AccountTests
{
    [Fact]
    public void EveryPlayerOfTheMachineComesBackToHisOwnGame()
    {
        using var player = new Player("--no-open");
        const string first = "Marlow", second = "Odette"; // two proposed names may be the same
        player.EnterLobby(first);

        OpenPanel(player);
        player.CheckTexts();
        player.Picture("players");
        player.Click("HostPanel/BtnNew");
        player.EnterLobby(second);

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

    static string NameInLobby(Player player) => player.Read("CityMainPlayerButton/txtName");

    static void OpenPanel(Player player)
    {
        player.OpenSideMenu();
        player.Click("CityLogoutButton");
        player.WaitFor("HostPanel");
    }
}
