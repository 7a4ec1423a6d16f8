namespace Mirevo.PlayTests;

/// <summary>The first minutes of a new player.</summary>
public class TutorialTests
{
    [Fact]
    public void ANewcomerIsLedThroughTheFirstRoundAndReturnsToTheSameStep()
    {
        using var player = new Player(isNewcomer: true);
        player.Type("Marlow", into: "inputName");
        player.Click("UIHallSetUserName/BtnConfirm");
        player.Click("Show me");
        Expect("Eight players", "Text_WelcomeContent");
        player.Click("Tip");
        Expect("Choose Kettleburn", "Text_PresenterContent");

        player.ClickAt(player.Find("Button_Store")); // only what is framed can be pressed
        player.ClickAt(player.Find("ImageSwitch_Target"));
        Expect("Drag Kettleburn", "Text_PresenterContent");
        player.CheckTexts();
        player.Picture("tutorial-drag");

        player.Kill();
        player.Restart();
        Expect("Drag Kettleburn", "Text_PresenterContent");
        player.Drag(player.Find("ImageSwitch_Target"), 380, 170);
        Expect("fight by themselves", "Text_TextContent");
        player.Click("Tip");
        player.Until(() => player.Read("Text_Stage") == "Battle", "the fight");
        Expect("gold every round", "Text_TextContent");

        player.Click("Skip");
        player.Click("Leave");
        player.WaitFor("CityMainPlayerButton");
        player.Restart();
        player.WaitFor("CityMainPlayerButton");
        player.Close();

        void Expect(string words, string place) =>
            player.Until(() => player.Look(place) is [var text] && text.Text.Replace('\u00A0', ' ').Contains(words), $"'{words}'");
    }
}
