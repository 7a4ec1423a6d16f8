namespace Mirevo.PlayTests;

public class LobbyTests
{
    [Theory]
    [InlineData("1334x750", "en"), InlineData("1920x1080", "en"), InlineData("1024x768", "zh")]
    public void EverythingCanBeReadInAnyWindow(string size, string language)
    {
        using var player = new Player("--show", "lobby", "--size", size, "--language", language);
        player.WaitFor("UIHallMain");
        player.CheckTexts();
        player.Click("CitySwitchButton");
        player.WaitFor("CityLogoutButton");
        player.CheckTexts();
        player.Picture($"lobby-{size}-{language}");
        player.Close();
    }

    /// <summary>The lobby is left and entered again as it was.</summary>
    [Fact]
    public void PlayerLogsOutAndComesBack()
    {
        using var player = new Player();
        player.Type("Marlow", into: "inputName");
        player.Click("BtnConfirm");
        player.Until(() => player.Read("CityMainPlayerButton") == "Marlow", "the lobby");
        player.Click("CitySwitchButton");
        player.Click("CityLogoutButton");
        player.Click("BtnLogout");
        player.Click("Play");
        player.Until(() => player.Read("CityMainPlayerButton") == "Marlow", "the lobby again");
        player.Click("CityRankButton");
        player.WaitFor("UIPopupTips");
        player.Close();
    }
}
