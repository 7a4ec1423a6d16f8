/*
 * Takes new players from the first screen into the lobby, once without an edition option and once
 * in the messenger edition. One player lives through each test, and restarts and logouts within it
 * show what is remembered. A check that something is absent follows a wait for the next screen,
 * since Sees asks only about the present moment.
 */
namespace Mirevo.PlayTests;

/// <summary>From the start of the program into the lobby, with the server inside it.</summary>
public class StartTests
{
    [Fact]
    public void NewPlayersIntroduceThemselvesOnce()
    {
        using var player = new Player("--language", "en");
        player.WaitFor("Welcome!");
        player.Type("12345", into: "inputName");
        player.Click("Start");
        player.WaitFor("The name needs at least one letter");
        player.Type("Pim the Very Patient", into: "inputName");
        // The blanks don't count towards the 16 characters that are kept: the 20 typed become 17
        // without their three blanks, and the final "t" is cut.
        Assert.Equal("PimtheVeryPatien", player.Read("inputName"));
        player.Click("picChooseCountry");
        player.Click("Europe");
        player.Click("Germany");
        player.CheckTexts();
        player.Picture("start-countries");
        player.Click("OK");
        player.Click("Yes");
        player.Picture("start-welcome");
        player.Click("Start");
        player.WaitFor("PimtheVeryPatien");
        player.Picture("start-lobby");

        player.Restart();
        player.WaitFor("PimtheVeryPatien");
        Assert.False(player.Sees("Welcome!"));

        player.OpenSideMenu();
        player.Click("CityLogoutButton/buttonClick");
        player.Click("New player");
        player.WaitFor("Welcome!");
        // No name is typed this time, and the second account still gets into the lobby.
        player.Click("Start");
        player.WaitFor("Custom room");
        Assert.False(player.Sees("PimtheVeryPatien"));

        player.OpenSideMenu();
        player.Click("CityLogoutButton/buttonClick");
        player.Click("Log out");
        // Two accounts exist by now, and the entry chosen here has to bring back the first one.
        player.Click("ObjLogin/1");
        player.Click("BtnPlay");
        player.WaitFor("PimtheVeryPatien");
        player.Close();
    }

    /// <summary>The messenger edition asks for the province in place of the country.</summary>
    [Fact]
    public void NewPlayersChooseTheirProvince()
    {
        using var player = new Player("--language", "en", "--edition", "messenger");
        player.Click("TogOrsk");
        player.Click("Parlo");
        player.WaitFor("Welcome!");
        player.WaitFor("Beijing");
        player.CheckTexts();
        player.Picture("province-start");
        player.Click("picChooseCountry");
        // OK without a choice must be refused, and the list has to stay open for the click on
        // Guangdong.
        player.Click("OK");
        player.WaitFor("Choose a province first");
        player.Click("Guangdong");
        player.Picture("province-choice");
        player.CheckTexts();
        player.Click("OK");
        player.Click("Yes");
        player.WaitUntilGone("UIHallProvinceLog");
        player.WaitFor("Guangdong");
        player.EnterLobby();

        player.Click("btnPlayer");
        player.WaitFor("Guangdong");
        player.Picture("province-profile");
        // The province chosen at the start doesn't begin the waiting time: the change to Sichuan
        // goes through at once, and only the next attempt is told to wait.
        player.Click("changeCountryBtn");
        player.Click("Sichuan");
        player.Click("OK");
        player.Click("Yes");
        player.WaitFor("Sichuan");
        player.Click("changeCountryBtn");
        player.WaitFor("You can change your province again in 29d");
        player.Picture("province-wait");
        player.Close();
    }
}
