/*
 * Opens the lobby's side menu as a player would. One test checks its Chinese texts at three window
 * sizes. The other closes it with Escape, opens it again to log out, and logs in once more.
 */
using Mirevo.Engine;

namespace Mirevo.PlayTests;

public class LobbyTests
{
    [Fact]
    public void ChineseAndTheSideMenuCanBeRead()
    {
        using var player = new Player("--show", "lobby", "--language", "zh");
        player.OpenSideMenu();
        player.WaitFor("CityLogoutButton");
        foreach (var (width, height) in (ReadOnlySpan<(int, int)>)[(1334, 750), (1920, 1080), (1024, 768)])
        {
            player.Resize(width, height);
            player.CheckTexts();
            player.Picture($"lobby-menu-{width}x{height}");
        }
        player.Close();
    }

    /// <summary>The lobby is left and entered again as it was.</summary>
    [Fact]
    public void PlayerLogsOutAndComesBack()
    {
        using var player = new Player();
        player.EnterLobby();
        player.OpenSideMenu();
        player.WaitFor("CityLogoutButton");
        player.Press(KeyCode.Escape);
        player.WaitUntilGone("UIMainMenu");
        player.OpenSideMenu();
        player.Click("CityLogoutButton");
        player.Click("BtnLogout");
        player.Click("Play");
        // The name is asked for until it is there, since the lobby takes time to come back; the
        // ranking then shows that its buttons work again.
        player.Until(() => player.Read("CityMainPlayerButton") == "Marlow", "the lobby again");
        player.Click("CityRankButton");
        player.WaitFor("UIRanking");
        player.Close();
    }
}
