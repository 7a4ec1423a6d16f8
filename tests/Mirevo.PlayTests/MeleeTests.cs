/*
 * Plays the third melee match of a week and checks that its award is paid. The save is changed
 * between runs, while the player is closed: first to stand one match before the award, later to
 * read the candy. The last look at the save compares the candy before and after collecting.
 */
namespace Mirevo.PlayTests;

public class MeleeTests
{
    /// <summary>It has a way in of its own, and the third match of a week pays.</summary>
    [Fact]
    public void TheMeleeIsPlayedAndPays()
    {
        const uint Candy = 1000;
        using var server = new ServerApart();
        using var player = Player.Experienced(server);
        player.Close();
        // Two of three matches are done, so the one played below completes the row.
        server.Change(save => (save.Melee.Progress, save.Items.Single(item => item.Id == Candy).Count) = (2, 0));
        player.Restart();
        player.ClickUntil("CityMode", shown: "UIMeleeItem");
        player.Picture("modes");
        player.Click("UIMeleeItem/BtnMelee");
        player.WaitFor("2/3");
        player.Picture("melee");
        player.CheckTexts();
        player.Click("UIPopupTaskMode/BtnBegin");
        server.WatchToTheEnd(player);
        player.Close();

        var earned = 0u;
        // Nothing is changed here; the candy is only read before the award is collected, so
        // whatever the match itself paid isn't counted as award.
        server.Change(save => earned = save.Items.Single(item => item.Id == Candy).Count);
        player.Restart();
        player.ClickUntil("CityMode", shown: "UIMeleeItem");
        player.Click("UIMeleeItem/BtnMelee");
        player.WaitFor("3/3");
        player.Picture("melee-award");
        player.Click("Collect");
        player.Click("UIPopupAward/btnOk");
        player.WaitFor("Collected");
        player.Close();
        server.Change(save => Assert.Equal(earned + 300, save.Items.Single(item => item.Id == Candy).Count));
    }
}
