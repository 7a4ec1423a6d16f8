/*
 * Switches from English to Chinese in the settings and back on the login screen, without a
 * restart. After the first switch the open settings and the lobby behind them are searched for
 * leftover English; after the second, known English words are awaited instead.
 */
namespace Mirevo.PlayTests;

/// <summary>The player changes the language while windows are open.</summary>
public class LanguageTests
{
    [Fact]
    public void OpenWindowsSpeakTheNewLanguageAtOnce()
    {
        using var player = new Player("--language", "en");
        player.EnterLobby();
        player.OpenSideMenu();
        player.Click("CitySettingsButton/buttonClick");
        player.Click("Graphics");
        player.Click("btnLanguage");
        player.Click("简体中文");
        player.Click("UIPopupChangeLanguage/BtnClose");
        // The list of languages shows "English" under its own name, so it must be gone before the
        // check for Latin letters.
        player.WaitUntilGone("UIPopupChangeLanguage");
        CheckChinese();
        player.Click("UISettings/btnClose");
        player.WaitFor("UIHallMain");
        CheckChinese();

        player.OpenSideMenu();
        player.Click("CityLogoutButton/buttonClick");
        player.Click("HostPanel/BtnLogout");
        player.WaitFor("准备就绪");
        player.Click("UILogin/language");
        player.Click("English");
        player.WaitFor("Language");
        player.Click("UIPopupChangeLanguage/BtnClose");
        player.WaitFor("Ready");
        player.Click("Play");
        player.WaitFor("Custom room");
        player.Close();

        void CheckChinese()
        {
            player.CheckTexts();
            // People talk as they like.
            var read = player.Look("").Where(sight => sight.Text != "Marlow" && !sight.Path.Contains("LastChat"));
            // One Latin letter in any other text fails the test, while digits and signs pass. The
            // player's name and the last chat line are left out above.
            Assert.DoesNotContain(read, sight => sight.Text.Any(char.IsAsciiLetter));
        }
    }
}
