/*
 * Covers playing together: a friend who joins the team and stays for the next match, and two real
 * players who meet in a custom room. Each test starts a server and prepares it while the players
 * are closed, then restarts them so that they load the new state. HoldRound and PlayUntil steer
 * the match from the server's side, since a round would otherwise run on while windows are read.
 */
using Mirevo.Engine;

namespace Mirevo.PlayTests;

public class InvitationTests
{
    [Fact]
    public void AFriendComesAlongForTheNextMatchToo()
    {
        using var server = new ServerApart();
        using var player = new Player(server.Options);
        player.EnterLobby();
        // The player leaves before the save is changed and returns after it, so the lobby is built
        // from the new list of friends.
        player.Close();
        server.Change(static save =>
        {
            for (var id = 10001; id <= 10040; id++)
                save.Follows[$"{id}"] = true; // the first few friends may all be in a match
        });
        player.Restart();
        player.Click("CityMode"); // a beginner's first matches have no teams
        player.Click("Classic");
        player.Click("PicBack");
        player.Click("FriendsScrollView/Title");
        player.Click("TeamBtn");
        player.WaitFor("CapIcon"); // the panel shows the team as soon as there is one
        player.Until(() => player.Sees("Team (2/3)"), "the friend in the team");
        player.Picture("team-of-two");
        player.Press(KeyCode.Escape);
        // The panel and the greeting cover parts of the lobby, so both must be gone before names
        // are read and the picture is taken.
        player.Until(() => !player.Sees("FriendsScrollView"), "the panel to leave");
        player.Until(() => !player.Sees("Chat with everyone"), "the friend's greeting");
        player.Picture("friend-in-lobby");
        // Single fails unless exactly one name besides the player's own is shown, which also
        // proves that the team has two members in the lobby.
        var friend = player.Look("UIHeadTrain/txt_main").Single(name => name.Text != "Marlow").Text;
        player.Click("rootNormal/buttonClick");
        player.WaitFor("UIHeroSelectPanel");
        server.PlayUntil(player, "To the lobby");
        player.Click("To the lobby");
        player.GoOnToTheNextMatch();
        server.HoldRound(player); // the shop would open again
        player.ClickUntil("Button_Store", shown: "UIBattlePlayerPanel/Text_NameMain"); // else the list has no room for names
        // Just the letters of the match's name are compared, so "Old Ben" there equals "OldBen"
        // from the lobby.
        player.Until(
            () => player.Look("UIBattlePlayerPanel/Text_NameMain").Any(name => string.Concat(name.Text.Where(char.IsLetter)) == friend),
            "the friend in the next match"); // the lobby leaves out the blanks of names
        player.Picture("friend-again");
        player.Close();
    }

    [Fact]
    public void TwoPlayersMeetInARoom()
    {
        // The host creates the room and invites the guest. One piece placed by the guest then
        // decides the match, and the two must see different results.
        using var server = new ServerApart();
        using var host = new Player(server.Options);
        using var guest = new Player(server.Options);
        // Each player enters once and closes, so that both accounts exist before SetLevel raises
        // them.
        Register(host, "Marlow");
        Register(guest, "Odette");
        server.SetLevel(2); // who has just begun has no rooms yet
        host.Restart();
        guest.Restart();
        // The guest must be running to show the id, and the host must follow the guest to find the
        // name among the friends.
        host.Follow(guest.ReadId());
        host.Click("CityCreateRoomBtn");
        host.Click("Create room");
        host.Click("BtnCreate");
        host.Click("Invite");
        host.Type("Odette", into: "FilterInputField");
        // The filter must have left one entry, or the click on TeamBtn could invite somebody else.
        host.WaitFor("Found: 1");
        host.Click("TeamBtn");

        Assert.Equal("Marlow", guest.Read("UIPopupTeamInvites/UserName"));
        guest.Picture("invited");
        guest.Click("BtnAccept");
        // The button offers the opposite of the present state: "Unready" means that the guest is
        // ready.
        guest.Until(() => guest.Sees("Unready"), "the guest to be ready");
        host.Press(KeyCode.Escape);
        host.WaitUntilGone("FriendsScrollView");
        host.Click("StartBtn");
        host.WaitFor("UIHeroSelectPanel");
        server.HoldRound(guest);
        // The host places nothing, so this one piece makes the difference between winner and
        // loser.
        guest.Drag("UIHeroSelectPanel/ViewPanel/Content/0", 200, 270);
        guest.Until(() => guest.Read("Text_ChessmanCount") == "1/1", "the piece that wins");
        server.PlayUntil(host, "To the lobby");
        foreach (var player in (Player[])[host, guest])
        {
            player.Click("To the lobby");
            player.WaitFor("UIHallCombatSettlement/TxtTitle");
        }
        // The titles are compared with each other, so the test holds whatever words they use.
        Assert.NotEqual(host.Read("UIHallCombatSettlement/TxtTitle"), guest.Read("UIHallCombatSettlement/TxtTitle"));
        host.Close();
        guest.Close();

        static void Register(Player player, string name)
        {
            player.EnterLobby(name);
            player.Close();
        }
    }
}
