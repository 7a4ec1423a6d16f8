/*
 * Starts the game under different rules and editions and walks through the dialogs that these
 * bring up before or after the lobby. Each test has a player of its own and ends on a sign that
 * the answer was accepted: a dialog that goes, a button that appears or a mark on a login.
 */
namespace Mirevo.PlayTests;

/// <summary>What players meet in some editions only.</summary>
public class EditionTests
{
    [Fact]
    public void AgeAndContactAreAskedForOnce()
    {
        using var player = new Player("--rules", "ages", "--language", "en");
        player.Click("UIPopupBirthday/DDYear");
        player.Click("Item 110");
        player.Click("UIPopupBirthday/btnConfirm");
        player.EnterLobby();
        foreach (var (field, text) in new[] { ("NameInput", "Marlow"), ("IDInput", "12345678"), ("EmailInput", "marlow@example.com"),
            ("PhoneInput", "0123456789"), ("AddrInput", "At home") })
            player.Type(text, into: field);
        player.CheckTexts();
        player.Click("Confirm");
        player.WaitUntilGone("UIPopupUserInfo");

        // The way to the side menu after the restart answers no form, so a second request for age
        // or contact would stand in its way.
        player.Restart();
        player.OpenSideMenu();
        player.Click("CityLogoutButton");
        player.Click("HostPanel/BtnLogout");
        player.WaitFor("UIAgeLimitNode/TraContent");
        player.Close();
    }

    [Fact]
    public void ANumberIsAddedWithTheCodeThatComes()
    {
        using var player = new Player("--rules", "phone", "--edition", "messenger", "--language", "en");
        player.Click("TogOrsk");
        player.Click("TransLoginBtns/13");
        player.EnterLobby();
        player.Type("13812345678", into: "phoneNumInput");
        player.Click("Get a code");
        // The code is the last word of the message, so nothing may follow it there. It has to be
        // read before the click on Btn1, which answers that dialog.
        var code = player.Read("UIPopupDialog/Msg").Split(' ')[^1];
        player.Click("UIPopupDialog/Btn1");
        player.Type(code, into: "codeInput");
        player.Click("Confirm");
        player.WaitUntilGone("UIPopupPhoneNumBind");
        player.OpenSideMenu();
        player.WaitFor("CityAccountButton");
        player.Close();
    }

    [Fact]
    public void ALinkedLoginIsMarked()
    {
        using var player = new Player("--edition", "store", "--language", "en");
        player.Click("TransLoginBtns/1");
        player.Click("UIPopupDialog/Btn1"); // the terms
        player.EnterLobby();
        player.OpenSideMenu();
        player.Click("CityLogoutButton");
        // Entry 1, used for this login, has its mark from the start; entry 27 gets one after the
        // click.
        player.WaitFor("UIAccountBind/1/txt_Bind");
        player.Click("UIAccountBind/27");
        player.WaitFor("UIAccountBind/27/txt_Bind");
        player.Close();
    }
}
