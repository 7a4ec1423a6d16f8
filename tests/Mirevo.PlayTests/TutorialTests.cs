using System.Diagnostics;

namespace Mirevo.PlayTests;

/// <summary>The first minutes of a new player.</summary>
public class TutorialTests
{
    static readonly TimeSpan again = TimeSpan.FromSeconds(4);

    [Fact]
    public void ANewcomerIsLedThroughTheFirstRoundAndReturnsToTheSameStep()
    {
        using var player = new Player(isNewcomer: true);
        player.Type("Marlow", into: "inputName");
        player.Click("UIHallSetUserName/BtnConfirm");
        player.Click("Show me");
        Expect("Eight players", "Text_WelcomeContent");
        Try(() => player.ClickAt(player.Find("Text_ClickScreen")), "Choose Kettleburn", "Text_PresenterContent");
        player.ClickAt(player.Find("Button_Store")); // only what is framed can be pressed
        Try(() => player.ClickAt(player.Find("ImageSwitch_Target")), "Drag Kettleburn", "Text_PresenterContent");
        player.CheckTexts();
        player.Picture("tutorial-drag");

        player.Kill();
        player.Restart();
        Expect("Drag Kettleburn", "Text_PresenterContent");
        Try(() => player.Drag(player.Find("ImageSwitch_Target"), 380, 170), "fight by themselves", "Text_TextContent");
        Try(() => player.ClickAt(player.Find("Text_ClickScreen")), "gold every round", "Text_TextContent");

        player.Click("Skip");
        player.Click("Leave");
        player.WaitFor("CityMainPlayerButton");
        player.Restart();
        player.WaitFor("CityMainPlayerButton");
        player.Close();

        void Expect(string words, string place) => player.Until(() => Says(words, place), $"'{words}'");

        // a step that has just appeared doesn't take presses yet, and people press again
        void Try(Action act, string words, string place)
        {
            var pressed = new Stopwatch();
            player.Until(() =>
            {
                if (Says(words, place)) return true;
                if (pressed.IsRunning && pressed.Elapsed < again) return false;
                pressed.Restart();
                act();
                return false;
            }, $"'{words}'");
        }

        bool Says(string words, string place) => player.Look(place) is [var text] && text.Text.Replace('\u00A0', ' ').Contains(words);
    }
}
