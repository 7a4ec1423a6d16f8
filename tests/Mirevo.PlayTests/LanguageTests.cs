namespace Mirevo.PlayTests;

/// <summary>The player changes the language while windows are open.</summary>
public class LanguageTests
{
    [Fact]
    public void OpenWindowsSpeakTheNewLanguageAtOnce()
    {
        using var player = new Player("--language", "en");
        player.Click("UIHallSetUserName/BtnConfirm");
        player.Click("CitySwitchButton/buttonClick");
        player.Click("CityLogoutButton/buttonClick");
        player.Click("Log out");
        player.Click("UILogin/language");
        player.WaitFor("Language");
        player.Click("简体中文");
        player.WaitFor("语言");
        player.Click("UIPopupChangeLanguage/BtnClose");
        player.Until(() => player.Read("TxtProcess") == "服务器列表已加载", "the state of the login in Chinese");
        Assert.Equal("开始游戏", player.Read("TransLoginBtns/1/txt"));
        player.CheckTexts();
        player.Picture("language");
        player.Click("TransLoginBtns/1");
        player.WaitFor("自定义房间");
        player.Close();
    }
}
