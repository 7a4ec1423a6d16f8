/*
 * Walks through five option pages at two window sizes, changes sound and notch, and restarts the
 * game to see that both changes were kept.
 */
using Mirevo.Engine;

namespace Mirevo.PlayTests;

public class SettingsScreenTests
{
    /// <summary>Sound goes off, the lobby gives way to a notch, and the next start has both.</summary>
    [Fact]
    public void OptionsCanBeReadAndStay()
    {
        using var player = new Player("--language", "en");
        player.EnterLobby();
        // Taken before the notch is changed, as the measure for the check after the restart.
        var edge = player.Find("CityMainPlayerButton").X;
        OpenSettings();
        foreach (var (page, option) in (ReadOnlySpan<(string, string)>)[("Sound", "BgmSlider"), ("Match", "StarBtn"),
            ("Comments", "allBullet"), ("Graphics", "Fps"), ("Friends", "PvpWatch")])
        {
            player.Click(page);
            player.WaitFor(option);
            // Five pages in two sizes make ten pictures, such as settings-Sound-1334x750.
            foreach (var (width, height) in (ReadOnlySpan<(int, int)>)[(1334, 750), (1024, 768)])
            {
                player.Resize(width, height);
                player.CheckTexts();
                player.Picture($"settings-{page}-{width}x{height}");
            }
        }
        player.Click("Graphics");
        player.Drag("NotchKnob", 200, 0);
        player.Click("Friends");
        player.Click("History0");
        player.Click("Sound");
        player.Click("BgmBtnOn");
        player.Press(KeyCode.Escape);
        player.WaitFor("CityMainPlayerButton");

        player.Restart();
        // Dragging the knob has to move the button more than 20 to the right; a smaller shift
        // doesn't count.
        Assert.True(player.Find("CityMainPlayerButton").X > edge + 20, "The lobby keeps clear of the notch.");
        OpenSettings();
        // BgmBtnOn was clicked before the restart, so finding BgmBtnOff now shows that the sound
        // stayed off.
        player.WaitFor("BgmBtnOff");
        player.Close();

        void OpenSettings()
        {
            player.OpenSideMenu();
            player.Click("CitySettingsButton");
            player.WaitFor("BgmSlider");
        }
    }
}
