/*
 * Plays through the lobby's events: daily gifts, a market for collected goods, paid packages and
 * the welcome after an absence. The tests reach a state by changing the save of the running game,
 * then use the windows as a player would. LeaveNotices comes after the lobby is entered and again
 * after each change of the save, because a notice may open over the buttons that are clicked next.
 */
using System.Diagnostics;
using Mirevo.Engine;
using Msg;

namespace Mirevo.PlayTests;

public class EventTests
{
    /// <summary>
    /// Both stored days go back by this much, so the player seems to have been away without the
    /// clock being touched.
    /// </summary>
    const int DaysAway = 20;

    /// <summary>There is a gift every day, tasks in the first week, and a welcome for whoever was away.</summary>
    [Fact]
    public void ThereAreReasonsToComeBack()
    {
        using var player = new Player("--language", "en");
        player.EnterLobby();
        LeaveNotices(player);
        player.OpenSideMenu();
        player.ClickUntil("CityCalenderButton", shown: "UIHallSignIn");
        player.Picture("daily_gift");
        player.Click("UIHallSignIn/BtnSignIn");
        player.Click("UIPopupAward/btnOk");
        player.Click("UIHallSignIn/BtnClose");

        player.ClickUntil("Events", shown: "UIHallActivity");
        player.Picture("events");
        player.Click("Season market");
        player.WaitFor("Exchange");
        player.Picture("events_market");

        // The two days move by the same amount, which keeps the distance between them as it was.
        player.ChangeSave(save =>
        {
            save.VisitDay -= DaysAway;
            save.LastDay -= DaysAway;
        });
        // The changed save can bring the notice up again, so the lobby has to be quiet before the
        // return button is sought.
        LeaveNotices(player);
        player.ClickUntil("CityReturnButton", shown: "UIHallActivityBackflow");
        player.Click("Collect today's gift");
        player.Click("UIPopupAward/btnOk");
        player.Picture("return_gifts");
        player.Click("UIHallActivityBackflow/BtnRule");
        player.Click("UIPopupRules/BtnClose");
        player.Click("What you missed");
        player.WaitFor("UIHallBackflowShop/TimeLimitedShopView");
        player.Picture("return_shop");
        player.Close();
    }

    /// <summary>Whoever pays for a package takes it there, and the gift for the first payment besides.</summary>
    [Fact]
    public void PackagesAreSoldForMoney()
    {
        using var player = new Player("--language", "en");
        player.EnterLobby();
        LeaveNotices(player);
        player.ClickUntil("Events", shown: "UIHallActivity");
        player.Click("Top-up gifts");
        player.Picture("top_up");
        player.Click("Buy together");
        player.Picture("group_buy");
        player.CheckTexts();
        player.Click("$4.99");
        player.Click("Pay");
        player.Click("Collect");
        player.Click("UIPopupAward/btnOk");
        player.Click("First top-up gift");
        player.Picture("first_pay");
        player.CheckTexts();
        player.Click("Collect");
        player.Click("UIPopupAward/btnOk");
        // The entry for the first payment goes once its gift is collected, which shows that it
        // can't be taken twice.
        player.WaitUntilGone("First top-up gift");
        player.Close();
    }

    /// <summary>A frame costs 120 gingerbread: one less buys nothing, and nothing is taken.</summary>
    [Fact]
    public void TheMarketTakesWhatItSays()
    {
        const uint Gingerbread = 1100, Price = 120;
        using var player = new Player("--language", "en");
        player.EnterLobby();
        // The two amounts lie on both sides of the limit, 119 and 120. The poorer case comes first
        // and ends with its own check before the save is set anew.
        foreach (var owned in (uint[])[Price - 1, Price])
        {
            player.ChangeSave(save =>
            {
                // The matches are copied with ToList because removing from Items while enumerating
                // it would fail. Old entries go first so that the count is exactly the one under
                // test.
                foreach (var old in save.Items.Where(item => item.Id == Gingerbread).ToList())
                    save.Items.Remove(old);
                save.Items.Add(new CSDTItem { Id = Gingerbread, Count = owned });
            });
            LeaveNotices(player);
            player.ClickUntil("Events", shown: "UIHallActivity");
            player.Click("Season market");
            player.WaitFor("item_1/GetBtn");
            player.Picture($"market_{owned}");
            player.ClickAt(player.Find("item_1/GetBtn"));
            // An award opens after a purchase; with 119 there is none, and waiting for its button
            // would fail the test.
            if (owned == Price)
                player.Click("UIPopupAward/btnOk");
            // The remainder gives both expected results: 119 % 120 is 119, so nothing was taken,
            // and 120 % 120 is 0, so the full price was.
            player.Until(() => player.Read("textGingerbreadCount") == $"{owned % Price}", "the gingerbread that is left");
        }
        player.CheckTexts();
        player.Close();
    }

    /// <summary>They greet the player after some logins.</summary>
    static void LeaveNotices(Player player)
    {
        // Either the lobby or the notice will do here, since the notice may already be up when the
        // wait begins.
        player.Until(() => player.Sees("UIHallMain") || player.Sees("UIHallActNotice"), "the lobby");
        // The time runs from the first sight of either window, so a slow start doesn't use up the
        // quiet seconds.
        var since = Stopwatch.StartNew();
        player.Until(() =>
        {
            // Without a notice the wait ends after more than 8 seconds of quiet. When one is seen,
            // Escape closes it and the wait ends at once, without looking for another.
            if (!player.Sees("UIHallActNotice"))
                return since.Elapsed.TotalSeconds > 8;
            player.Press(KeyCode.Escape);
            return true;
        }, "the lobby to be quiet");
    }
}
