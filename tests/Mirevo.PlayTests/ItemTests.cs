/*
 * Follows equipment from the player's store onto a piece and back, and takes a gift from a choice
 * of items. Both tests begin with RichPlayer, which leaves a still match with 8 items and gold.
 * The number of stored items tells where things are: it falls when a piece puts one on and rises
 * when one comes home.
 */
using Mirevo.Desktop;
using Mirevo.Engine;

namespace Mirevo.PlayTests;

public class ItemTests
{
    const string Spare = "UIBattleEquipPanel/UIEquipElement", Worn = "EquipGridPoint/UIEquipElement";

    [Fact]
    public void TwoPartsOnAPieceAreCombinedAndReturnWhenItIsSold()
    {
        using var player = RichPlayer();
        player.Click("UIHeroSelectPanel/ViewPanel/Content/0");
        player.Until(() => player.Read("Text_Money") == "52", "the piece to be bought");
        player.Click("Button_Equip");
        // A point without size on the board, made by hand where the bought piece stands, so that
        // Give and Drag can aim at it.
        var bench = new Sight("", "", 340, 240, 0, 0, true, true);
        Give(player, bench);
        player.Until(() => player.Read("Text_EquipCount") == "7", "the piece to wear the first part");
        Give(player, bench);
        player.Picture("items-recipe");
        player.CheckTexts();

        player.Click("Button_InChessman");
        player.WaitUntilGone("Button_InChessman");
        // Two parts left the store, 8 - 2 = 6, and combining them on the piece brings none back.
        Assert.Equal("6", player.Read("Text_EquipCount"));

        player.Drag(bench, 60, -160);
        // The sale returns the combined item as one, so the count goes from 6 to 7 and not to 8.
        player.Until(() => player.Read("Text_EquipCount") == "7", "the item to come home");
        Assert.Equal("53", player.Read("Text_Money"));
        player.Close();
    }

    [Fact]
    public void AGiftIsTakenAndTheShopComesNext()
    {
        using var player = RichPlayer();
        player.Press(KeyCode.F8);
        player.WaitFor("Take");
        // Closing the choice must not lose the gift: Button_EquipSelect opens it again.
        player.Click("Button_Close");
        player.WaitUntilGone("Take");
        player.Click("Button_EquipSelect");
        player.CheckTexts();
        player.Picture("items-gifts");
        player.Click("Take");
        // One gift on top of the 8 items makes 9, and the button goes as nothing is left to
        // choose.
        player.Until(() => player.Read("Text_EquipCount") == "9", "the gift");
        player.WaitUntilGone("Button_EquipSelect");
        player.Close();
    }

    /// <summary>A match that stands still, with gold and one of each part.</summary>
    static Player RichPlayer()
    {
        // The player is handed over open; the caller disposes of it.
        var player = new Player("--show", "match:7@still");
        // Sees comes first so that the text is read once it is there.
        player.Until(() => player.Sees("Text_RoundCount") && player.Read("Text_RoundCount") == "Round 1", "the first round");
        player.Press(KeyCode.F7);
        // The items are awaited before F4, so both tests can count from 8.
        player.Until(() => player.Read("Text_EquipCount") == "8", "the items");
        player.Press(KeyCode.F4);
        return player;
    }

    /// <summary>
    /// A drag takes distances, so the way runs from the item's middle to the target: from 1000, 500
    /// to 340, 240 it is -660, -260. The item is sought anew each time, since the store moves up
    /// when one leaves.
    /// </summary>
    static void Give(Player player, Sight piece)
    {
        var item = player.Find(Spare);
        player.Drag(Spare, piece.X - item.MiddleX, piece.Y - item.MiddleY);
    }
}
