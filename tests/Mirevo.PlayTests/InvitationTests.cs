using Mirevo.Engine;

namespace Mirevo.PlayTests;

public class InvitationTests
{
    [Fact]
    public void AFriendComesAlong()
    {
        using var player = new Player("--language", "en");
        player.Type("Marlow", into: "inputName");
        player.Click("BtnConfirm");
        player.Click("CityMode"); // a beginner's first matches have no teams
        player.Click("Classic");
        player.Click("PicBack");
        player.Click("TeamBtn");
        player.WaitFor("CapIcon"); // the panel shows the team as soon as there is one
        player.Until(() => player.Sees("Team (2/3)"), "the friend in the team");
        player.Picture("team-of-two");
        player.Press(KeyCode.Escape);
        player.Until(() => !player.Sees("FriendsScrollView"), "the panel to leave");
        player.Until(() => !player.Sees("Chat with everyone"), "the friend's greeting");
        player.Picture("friend-in-lobby");
        player.Click("rootNormal/buttonClick");
        player.WaitFor("UIHeroSelectPanel");
        player.Close();
    }
}
