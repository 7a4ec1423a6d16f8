using Mirevo.Engine;

namespace Mirevo.PlayTests;

public class CompanyTests
{
    [Fact]
    public void TheTownAnswersAndHasNews()
    {
        using var player = new Player("--language", "en");
        player.EnterLobby();
        player.ClickUntil("picBtn", shown: "UIChat/Input");
        player.Type("Hello, who plays?", into: "UIChat/Input");
        player.Press(KeyCode.Enter);
        player.WaitFor("Hello, who plays?");
        player.Until(() => player.Look("Others/Bubble").Length > 0, "an answer");
        player.Picture("chat-lobby");
        player.CheckTexts();
        player.Press(KeyCode.Escape);
        player.WaitUntilGone("UIChat/Input");

        player.OpenSideMenu();
        player.Click("CityNewsButton");
        player.Click("The town talks");
        player.WaitFor("UIHallNoticeDetails/tab");
        player.CheckTexts();
        player.Press(KeyCode.Escape);
        player.WaitUntilGone("UIHallNoticeDetails/tab");
        player.Press(KeyCode.Escape);
        player.WaitUntilGone("UIHallActNotice");

        player.ClickUntil("CityRankButton", shown: "UIRanking/Container");
        player.WaitFor("OwnRow");
        player.WaitFor("UIRankingFirstItem/Stage"); // with the figure of the first one
        player.Picture("ranking");
        player.CheckTexts();
        player.Close();
    }

    [Fact]
    public void FriendsWriteEvenWhileOneIsAway()
    {
        using var server = new ServerApart();
        using var marlow = new Player(server.Options);
        using var odette = new Player(server.Options);
        marlow.EnterLobby();
        odette.EnterLobby("Odette");
        var id = odette.ReadId();
        odette.Close();

        marlow.Follow(id);
        marlow.ClickUntil("CityFriendButton", shown: "FilterInputField");
        marlow.Type("Odette", into: "FilterInputField");
        marlow.WaitFor("Found: 1");
        marlow.Click("Friend/UserName");
        marlow.Click("Chat");
        marlow.Type("See you tomorrow", into: "UIChat/Input");
        marlow.Press(KeyCode.Enter);
        marlow.WaitFor("Own/Bubble");
        marlow.Picture("letter");

        odette.Restart();
        odette.ClickUntil("picBtn", shown: "UIChat/Input");
        odette.Click("Private");
        odette.WaitFor("Others/Bubble");
        odette.Picture("letter-read");
        odette.Restart();
        odette.ClickUntil("picBtn", shown: "UIChat/Input");
        odette.Click("Private");
        odette.WaitFor("Others/Bubble");
        Assert.Single(odette.Look("Others/Bubble"));
        odette.Close();
        marlow.Close();
    }
}
