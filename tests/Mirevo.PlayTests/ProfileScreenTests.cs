using Mirevo.Engine;

namespace Mirevo.PlayTests;

public class ProfileScreenTests
{
    /// <summary>The server of the game checks and keeps the name.</summary>
    [Fact]
    public void PlayerReadsTheProfileAndTakesAnotherName()
    {
        using var player = new Player("--language", "en");
        player.EnterLobby();
        player.ClickUntil("btnPlayer", shown: "sliExp");
        foreach (var (width, height) in (ReadOnlySpan<(int, int)>)[(1334, 750), (1024, 768)])
        {
            player.Resize(width, height);
            player.CheckTexts();
            player.Picture($"profile-{width}x{height}");
        }
        player.Click("curRankImg");
        player.WaitFor("Silver I");
        player.CheckTexts();
        player.Press(KeyCode.Escape);
        player.WaitUntilGone("Silver I");
        player.Click("btnChangeName");
        player.Type("Odd Fellow", into: "inputFieldName");
        player.CheckTexts();
        player.Picture("rename");
        player.Click("BtnOk");
        player.WaitUntilGone("inputFieldName");
        player.Until(() => player.Read("textPlayerName").Contains("OddFellow"), "the new name");
        player.Press(KeyCode.Escape);
        player.Until(() => player.Read("CityMainPlayerButton") == "OddFellow", "the lobby with the new name");
        player.Close();
    }

    /// <summary>One click makes the picture, one more puts it on the clipboard, and the first one of a day is worth something.</summary>
    [Fact]
    public void PlayerSharesTheRecord()
    {
        using var player = new Player("--language", "en");
        player.EnterLobby();
        player.ClickUntil("btnPlayer", shown: "sliExp");
        player.Click("InvitationNumberTxt");
        player.Until(() => player.Read("InvitationNumberTxt") is { Length: 8 } code && !code.Contains('*'), "the invite code");
        player.Picture("profile-own");
        player.Click("UIHallPlayerDetails/btnShare");
        player.WaitFor("UIShare/btnCopy");
        player.Picture("shared");
        player.Click("UIShare/btnCopy");
        player.Click("UIPopupAward/btnOk");
        player.WaitFor("sliExp");
        Assert.False(player.Sees("UIShare"));
        player.Close();
    }
}
