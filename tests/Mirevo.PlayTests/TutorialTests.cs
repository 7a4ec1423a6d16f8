/*
 * Leads a new player through the tutorial up to the first fight, ends the game on the way and
 * checks that it goes on at the same step. The variable "step" holds the text seen last: Expect
 * waits for a text and notes it, while Try acts only as long as the noted text shows, until the
 * next one appears. The calls therefore have to follow the order of the tutorial.
 */
using Mirevo.Desktop;

namespace Mirevo.PlayTests;

/// <summary>The first minutes of a new player.</summary>
public class TutorialTests
{
    [Fact]
    public void ANewcomerIsLedThroughTheFirstRoundAndReturnsToTheSameStep()
    {
        using var player = new Player(isNewcomer: true);
        (string Words, string Place) step = ("", "");
        player.Type("Marlow", into: "inputName");
        player.Click("UIHallSetUserName/BtnConfirm");
        player.Click("Show me");
        Expect("Eight players", "Text_WelcomeContent");
        Try("Text_ClickScreen", player.ClickAt, "Choose Kettleburn", "Text_PresenterContent");
        // If this press got through and changed the text, the next Try would wait in vain, as it
        // acts only while "Choose Kettleburn" shows.
        player.ClickAt(player.Find("Button_Store")); // only what is framed can be pressed
        Try("ImageSwitch_Target", player.ClickAt, "Drag Kettleburn", "Text_PresenterContent");
        player.CheckTexts();
        player.Picture("tutorial-drag");

        player.Kill();
        player.Restart();
        Expect("Drag Kettleburn", "Text_PresenterContent");
        Try("ImageSwitch_Target", card => player.Drag(card, 380, 170), "fight by themselves", "Text_TextContent");
        Try("Text_ClickScreen", player.ClickAt, "gold every round", "Text_TextContent");

        player.Click("Skip");
        player.Click("Leave");
        player.WaitFor("CityMainPlayerButton");
        // A tutorial that was skipped must not come back with the next start.
        player.Restart();
        player.WaitFor("CityMainPlayerButton");
        player.Close();

        void Expect(string words, string place)
        {
            player.Until(() => Says(words, place), $"'{words}'");
            step = (words, place);
        }

        // a step that has just appeared doesn't take presses yet, and the next one may look for the same
        void Try(string what, Action<Sight> act, string words, string place)
        {
            player.Insist(() =>
            {
                // False tells that nothing was pressed this time. Of several matches the first is
                // taken.
                if (!Says(step.Words, step.Place) || player.Look(what) is not [var target, ..])
                    return false;
                act(target);
                return true;
            }, () => Says(words, place), $"'{words}'");
            step = (words, place);
        }

        // Exactly one match is needed at the place; none or several count as not shown. No-break
        // spaces are made plain so that the words can be written normally in the test.
        bool Says(string words, string place) => player.Look(place) is [var text] && text.Text.Replace('\u00A0', ' ').Contains(words);
    }
}
