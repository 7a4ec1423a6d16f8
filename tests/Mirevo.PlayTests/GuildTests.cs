/*
 * Two players on one server go through the life of a guild, from founding and joining to its end
 * or a change of leader. The tests switch between the two windows, and what one does is awaited in
 * the other before the script goes on. Names and ids read from one window are typed into the
 * other, so the order of the steps matters throughout.
 */
using Mirevo.Engine;

namespace Mirevo.PlayTests;

public class GuildTests
{
    /// <summary>
    /// Anna founds the guild and Ben applies, is approved, becomes an officer, chats and leaves.
    /// Anna then disbands it, and each of them ends where the lobby offers the guild button again.
    /// </summary>
    [Fact]
    public void TwoShareAGuildUntilItsLeaderEndsIt()
    {
        using var server = new ServerApart();
        using var anna = new Player(server.Options);
        using var ben = new Player(server.Options);
        anna.EnterLobby("Anna");
        ben.EnterLobby("Ben");

        anna.ClickUntil("CityGuildPanel", shown: "UIHallGuildJoin");
        anna.Picture("guild-join");
        anna.Click("Create guild");
        anna.Type("Teapots", into: "NameInputField");
        anna.Picture("guild-create");
        anna.Click("Create");
        anna.Click("Confirm");
        anna.WaitFor("UIHallGuildMain");
        anna.Picture("guild-new");
        // The id is the last word of its label, and Ben needs it for his search.
        var id = anna.Read("TextGUID").Split(' ')[^1];

        ben.ClickUntil("CityGuildPanel", shown: "UIHallGuildJoin");
        ben.Type(id, into: "SearchInputField");
        ben.Click("BtnSearch");
        // The card is compared by name, so the script doesn't apply to some other guild that the
        // list showed before the search.
        ben.Until(() => ben.Read("Card/TextName") == "Teapots", "the guild");
        ben.Picture("guild-found");
        ben.Click("Apply");
        ben.WaitFor("You've applied");

        // Ben's application reaches Anna through the server after a while; the red point is the
        // sign that it has come.
        anna.Until(() => anna.Sees("ImageRedPoint"), "the red point");
        anna.Click("Members");
        anna.WaitFor("UIHallGuildMembers");
        anna.Picture("guild-members");
        anna.Click("Applications");
        anna.Click("Ben");
        anna.Picture("guild-applicants");
        anna.Click("Approve");
        // Ben does nothing himself here: the approval alone must take his window into the guild.
        ben.WaitFor("UIHallGuildMain");
        ben.Picture("guild-joined");

        // This leads back from the applications to the list of members, where Ben now stands.
        anna.Click("UICommonMenu/ScrollView/Entries/prefab_menu_item");
        anna.Click("Ben");
        anna.Click("ButtonInfo");
        // The profile takes the place of the members' window, so the picture waits until that is
        // gone. Escape then brings the members back.
        anna.WaitUntilGone("UIHallGuildMembers");
        anna.Picture("guild-profile");
        anna.Press(KeyCode.Escape);
        anna.Click("ButtonRole"); // he is still chosen
        anna.Picture("guild-role");
        anna.Click("Appoint");
        anna.Click("Yes");
        anna.WaitFor("Officer: 1/2");
        anna.Picture("guild-officer");
        // Two windows lie over the guild's main one. Each Escape closes one, and the wait between
        // them keeps the second from arriving while the first window is still there.
        anna.Press(KeyCode.Escape);
        anna.WaitUntilGone("UIGuildMemberManagement");
        anna.Press(KeyCode.Escape);
        anna.WaitFor("UIHallGuildMain");

        ben.Click("picBtn");
        ben.Type("Good evening!", into: "UIChat/Input");
        ben.Press(KeyCode.Enter);
        // Any line may hold the message, as others can stand in the chat too, and Contains allows
        // for text around it.
        anna.Until(() => anna.Look("textMsg").Any(line => line.Text.Contains("Good evening!")), "what Ben says");
        anna.Picture("guild-chat");
        ben.Press(KeyCode.Escape);
        ben.WaitUntilGone("UIChat/Input");
        anna.Click("Recruit");
        anna.Picture("guild-recruit");
        anna.Click("BtnConfirm");
        anna.WaitFor("UIChat");
        anna.Picture("guild-recruited");
        anna.Press(KeyCode.Escape);

        // Ben leaves before Anna disbands, so she ends the guild as its last member.
        ben.Click("Leave guild");
        ben.Click("UIPopupDialog/Btn1");
        ben.WaitFor("CityGuildPanel");
        ben.ClickUntil("CityGuildPanel", shown: "UIHallGuildJoin");
        ben.Picture("guild-wait");
        anna.Click("Disband guild");
        anna.Picture("guild-disband");
        anna.Click("UIPopupDialog/Btn1");
        anna.WaitFor("CityGuildPanel");
        anna.Close();
        ben.Close();
    }

    /// <summary>Whoever was sent away can join again at once.</summary>
    [Fact]
    public void AnInvitedPlayerTakesOver()
    {
        // Ben reads out his own id first, then Anna founds the guild and invites him by it. After
        // he accepts she makes him leader, and he removes her.
        using var server = new ServerApart();
        using var anna = new Player(server.Options);
        using var ben = new Player(server.Options);
        anna.EnterLobby("Anna");
        ben.EnterLobby("Ben");
        ben.ClickUntil("CityFriendButton", shown: "AddBtn");
        ben.Click("AddBtn");
        var id = ben.Read("MyUserID").Split(' ')[^1];
        // Two windows are open, the one with the id above the friends; both must close before the
        // guild button can be used.
        ben.Press(KeyCode.Escape);
        ben.WaitUntilGone("MyUserID");
        ben.Press(KeyCode.Escape);

        anna.ClickUntil("CityGuildPanel", shown: "UIHallGuildJoin");
        anna.Click("Create guild");
        anna.Type("Teapots", into: "NameInputField");
        anna.Click("Create");
        anna.Click("Confirm");
        anna.WaitFor("UIHallGuildMain");
        anna.Click("Members");
        anna.Click("Invitations");
        anna.WaitFor("UIGuildPlayerInviteView/List/ListContent/item_0");
        anna.Picture("guild-candidates");
        anna.Click("ButtonSearch");
        // The list of candidates need not show Ben, so he is found by his id.
        anna.Type(id, into: "FindInputField");
        anna.Click("BtnFind");
        anna.WaitFor("PlayerItem/TextName");
        anna.Picture("guild-search");
        anna.Click("BtnInvite");
        // The invitation is sent before the search closes, and Ben opens the guild window after
        // that, so it is there when he looks.
        anna.Press(KeyCode.Escape);
        anna.WaitUntilGone("FindInputField");

        ben.ClickUntil("CityGuildPanel", shown: "UIHallGuildJoin");
        ben.Click("Invitations");
        ben.WaitFor("Invited by");
        ben.Picture("guild-invited");
        ben.Click("ButtonAccept");
        ben.WaitFor("UIHallGuildMain");

        anna.Click("UICommonMenu/ScrollView/Entries/prefab_menu_item");
        anna.Click("Ben");
        anna.Click("ButtonRole");
        anna.Click("Hand over leadership");
        anna.Click("UIPopupDialog/Btn1");
        // The members' window is opened after the handover, when Ben has the right to remove Anna.
        ben.Click("Members");
        ben.Click("Anna");
        ben.Click("ButtonRole");
        ben.Click("Remove member");
        ben.Click("UIPopupDialog/Btn1");
        // Anna's window must leave the guild by itself when she is removed.
        anna.WaitFor("CityGuildPanel");
        anna.ClickUntil("CityGuildPanel", shown: "UIHallGuildJoin");
        anna.WaitFor("ButtonApply");
        // ButtonApply is awaited first: a window still loading wouldn't show the waiting time
        // either, and the check would prove nothing.
        Assert.False(anna.Sees("TextJoinCD"));
        anna.Picture("guild-removed");
        anna.Close();
        ben.Close();
    }
}
