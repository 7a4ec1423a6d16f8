/*
 * Buys things in the mall by clicking through it, and checks what the counters, the bag and the
 * labels say afterwards. The tests build on a new player's purse of 1,000 candy and 100 donuts,
 * and the expected amounts follow from it. Each test has a player of its own and goes from the
 * lobby into the mall. Award windows share one name, so a test waits for one to go, or for a text
 * in the next, before it clicks on.
 */
namespace Mirevo.PlayTests;

public class MallTests
{
    /// <summary>
    /// The id of candy among the items of the save, where the count is found by it.
    /// </summary>
    const uint Candy = 1000;

    /// <summary>
    /// A new player's first evening: the gift in the mail pays for an avatar, which is worn at once and stays after a restart.
    /// </summary>
    [Fact]
    public void TheWelcomeGiftBuysAnAvatar()
    {
        using var player = new Player("--language", "en");
        player.EnterLobby();
        player.OpenSideMenu();
        player.Click("Mail");
        player.Picture("mail");
        // The purchase below needs this gift: the avatar costs 1,200 candy and a new player has
        // 1,000.
        player.Click("Collect");
        player.WaitFor("Rewards");
        player.Click("UIPopupAward/btnOk");
        player.WaitUntilGone("UIPopupAward");
        // The mail itself must be marked as collected, not just the award window closed.
        player.WaitFor("Collected");
        player.Click("UIEmail/btnClose");

        player.ClickUntil("Mall", shown: "Avatars");
        player.Click("Avatars");
        player.Click("Flurry");
        player.Picture("avatar");
        player.Click("1,200");
        player.Click("UIPopupMallTips/BtnOk");
        player.Click("UIPopupAward/AwardFullScreenShowPanel/row/btnGo");
        player.Picture("bought");
        player.Click("UIPopupAward/btnUse");
        player.WaitUntilGone("UIPopupAward");
        player.WaitFor("In use");
        player.Click("UIHallMallAwardShow/btnClose");
        player.Picture("owned");
        player.Click("UIHallMallGeneral/btnClose");
        player.ClickUntil("Lobby", shown: "Custom room");
        player.Picture("lobby");

        // From here on the avatar must come from what was saved, not from what the running game
        // remembers.
        player.Restart();
        player.WaitFor("Custom room");
        player.ClickUntil("Mall", shown: "Avatars");
        player.Click("Avatars");
        // The list needs its entries before it can be scrolled, so one of them is awaited first;
        // the mark of ownership is looked for after the scrolling.
        player.WaitFor("Sprig");
        player.Scroll("UIHallMallGeneral/ScrollView", -30);
        player.WaitFor("Owned");
        player.Click("Flurry");
        player.WaitFor("You own 1");
        player.Close();
    }

    /// <summary>
    /// Short of candy, then of donuts: each question says how much, and the purchase goes on by itself after the payment.
    /// </summary>
    [Fact]
    public void WhoIsShortIsLedOn()
    {
        using var player = new Player("--language", "en");
        player.EnterLobby();
        player.ClickUntil("Mall", shown: "Avatars");
        player.Click("Avatars");
        player.Click("Crumb");
        player.Click("1,200");
        // No mail is opened in this test, so the purse holds 1,000 candy against a price of 1,200.
        player.WaitFor("You are 200 candy short. Pay with donuts instead?");
        player.Picture("short_of_candy");
        player.Click("UIPopupCandyTips/BtnSecond");
        player.WaitFor("You are 20 donuts short");
        player.Click("$0.99");
        player.Picture("cashier");
        // Giving up at the cashier must leave the way open: the same offer is clicked again below
        // and then paid.
        player.Click("Cancel");
        player.WaitFor("Payment cancelled");
        player.ClickUntil("$0.99", shown: "Pay");
        player.Click("Pay");
        player.Click("UIPopupAward/AwardFullScreenShowPanel/row/btnGo");
        player.Click("UIPopupAward/btnOk");
        // The avatar is owned without a second click on its price, so the payment has carried the
        // purchase through.
        player.WaitFor("You own 1");
        // The 200 missing candy cost 120 donuts, which is 20 more than the 100 at hand. The
        // payment brings twice 60, so 100 + 120 - 120 leaves 100.
        Assert.Equal("100", player.Read("textDonutsCount")); // the first heap is double
        player.Close();
    }

    /// <summary>
    /// Ten boxes at once cost as much as nine and give one list of everything; what is in it lies in the bag, and can be worn there.
    /// </summary>
    [Fact]
    public void TenBoxesFillTheBag()
    {
        using var player = new Player("--language", "en");
        player.EnterLobby();
        // Ten boxes at 200 candy cost nine times 200, that is 1,800, more than a new player's
        // 1,000. Single also makes the test fail if the save has no candy entry or two of them.
        player.ChangeSave(save => save.Items.Single(item => item.Id == Candy).Count = 3000);
        player.WaitFor("Custom room");
        player.ClickUntil("Mall", shown: "Boxes and cards");
        player.Click("Boxes and cards");
        // A look inside the box comes first: its chances are shown and closed again before
        // anything is bought.
        player.Click("UIMallGoods/imgBack");
        player.WaitFor("70%");
        player.Picture("inside");
        player.Click("UIHallRandomBox/btnClose");
        player.WaitFor("Wooden box");
        player.Picture("boxes");
        player.Click("200");
        player.Click("UIPopupBuyBox/btnAddTen");
        player.Picture("ten");
        player.Click("UIPopupBuyBox/BuyBtn");
        player.Picture("bill");
        player.Click("UIPopupMallConsume/BtnOk");
        player.Click("btnClickBox");
        player.WaitFor("UIPopupCommonOpenBox/btnGo");
        player.Picture("from_the_box");
        player.Click("UIPopupCommonOpenBox/btnGo");
        // The button is awaited a second time, so that Skip is clicked while the boxes are still
        // being opened and leads to the whole list.
        player.WaitFor("UIPopupCommonOpenBox/btnGo");
        player.Click("Skip");
        player.WaitFor("Rewards");
        player.Picture("opened");
        player.Click("UIPopupAward/AwardFinalShowPanel/btnOk");
        player.WaitUntilGone("UIPopupAward");
        player.Click("UIHallMallGeneral/btnClose");
        player.ClickUntil("Bag", shown: "UIHallInventory");
        player.Picture("collection");
        player.Click("UIHallInventory/Avatar");
        player.WaitFor("In use");
        // The bag is gone through kind by kind. Avatar and board each have a preview, which must
        // be closed before the next kind can be clicked.
        player.Click("Avatar");
        player.Click("UIHallBag/imgWatch");
        player.WaitFor("Preview");
        player.Picture("avatar");
        player.Click("UIHallAwardShow/btnClose");
        player.Click("Board");
        player.Click("UIHallBag/imgWatch");
        player.WaitFor("UIHallScenePreview");
        player.Picture("board");
        player.Click("UIHallScenePreview/btnClose");
        player.Click("Portrait");
        var next = 0; // where the one in use lies depends on what was in the boxes
        // Each pass clicks one of the first four icons and then asks whether it can be used. If
        // the first is in use, the next pass tries the second, and after the fourth it begins
        // again. With fewer icons, ElementAtOrDefault gives null and that pass clicks nothing.
        player.Until(() =>
        {
            if (player.Look("UIHallBag/imgIcon").ElementAtOrDefault(next++ % 4) is { } icon)
                player.ClickAt(icon);
            return player.Sees("Use");
        }, "a portrait that isn't in use");
        player.Picture("bag");
        player.Click("Use");
        player.WaitFor("In use");
        player.Close();
    }

    /// <summary>One shop issues receipts, the other keeps the donuts itself. Either way they arrive once.</summary>
    [Theory]
    [InlineData("store", "Play", "Accept")]
    [InlineData("messenger", "TogOrsk", "Parlo")]
    public void PaidDonutsArriveOnce(string edition, params string[] login)
    {
        // The first value of a case is the edition, the rest are the login's buttons in the order
        // of clicking: "store" has Play, then Accept.
        using var player = new Player("--language", "en", "--edition", edition);
        foreach (var step in login)
            player.Click(step);
        player.EnterLobby();
        player.ClickUntil("Mall", shown: "Gift code");
        player.Click("Donuts");
        player.Click("UIChargeItem/btnCost");
        player.Click("Pay");
        player.Click("UIPopupAward/btnOk");
        // Both award windows have the same button. Waiting for the box makes sure that the next
        // click meets the second window and not the first one as it closes.
        player.WaitFor("Wooden box"); // the gift for the first payment
        player.Click("UIPopupAward/btnOk");
        // 100 donuts at the start and twice 60 make 220; a payment that was delivered twice would
        // go beyond that.
        player.Until(() => player.Read("UIToolBar/textDonutsCount") == "220", "the counter to show twice 60 donuts more");
        player.Picture("paid_" + edition);
        player.Close();
    }
}
