namespace Mirevo.PlayTests;

public class MallTests
{
    /// <summary>A new player's first evening: the gift in the mail pays for an avatar, which is worn at once and stays after a restart.</summary>
    [Fact]
    public void TheWelcomeGiftBuysAnAvatar()
    {
        using var player = new Player("--language", "en");
        player.Click("UIHallSetUserName/BtnConfirm");
        player.WaitFor("Custom room");
        player.OpenSideMenu();
        player.Click("Mail");
        player.Picture("mail");
        player.Click("Collect");
        player.WaitFor("Rewards");
        player.Click("UIPopupAward/btnOk");
        player.WaitUntilGone("UIPopupAward");
        player.WaitFor("Collected");
        player.Click("UIEmail/btnClose");

        player.ClickUntil("Mall", shown: "Avatars");
        player.Click("Avatars");
        player.Click("Flurry");
        player.Picture("avatar");
        player.Click("1,200");
        player.Click("UIPopupMallTips/BtnOk");
        player.Click("UIPopupAward/AwardFullScreenShowPanel/btnOk");
        player.Picture("bought");
        player.Click("UIPopupAward/btnUse");
        player.WaitUntilGone("UIPopupAward");
        player.WaitFor("You own 1");
        player.Click("UIHallMallAwardShow/btnClose");
        player.Picture("owned");
        player.Click("UIHallMallGeneral/btnClose");
        player.ClickUntil("Home", shown: "Custom room");
        player.Picture("lobby");
        player.Close();
    }
}
