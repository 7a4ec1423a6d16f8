/*
 * Finds maps in the library, by tag, on the front page or by search, and follows them into a room
 * or a match. Each test runs a server of its own with an experienced player on it. Two tests begin
 * in the library through EnterLibrary, while the third reaches the maps from a room's settings.
 * The first item of a list is clicked without an index, so a filter must have taken effect before
 * that click.
 */
using Mirevo.Engine;

namespace Mirevo.PlayTests;

public class MapTests
{
    /// <summary>Found by its tag, read about, liked, played with others, and still there the next day.</summary>
    [Fact]
    public void APlayersMapIsFoundPlayedAndKept()
    {
        using var server = new ServerApart();
        using var player = EnterLibrary(server);
        player.Click("Filtration");
        // The index counts from zero, so this is the second tag button.
        player.Click("btnModeTag", 1);
        player.Click("Double mana");
        player.Click("OK");
        // A map without the tag has to leave the list first; otherwise the click on the first item
        // could open the wrong one.
        player.WaitUntilGone("Glass Crowns");
        player.Picture("maps-by-tag");
        player.Click("MapsItem/plane");
        player.Click("BtnRule");
        player.Until(() => player.Read("contentTxt").Contains("doubled"), "the rules");
        player.Click("UIMapRules/BtnClose");
        player.Click("Panel/CollectBtn");
        player.Click("good");
        player.Picture("map");

        player.Close();
        // The liked map must now come from what was kept, as the list of favourites is opened in a
        // new run.
        player.Restart();

        player.ClickUntil("CityMode", shown: "UIMapItem");
        player.Click("UIMapItem");
        player.Click("MoreBtn");
        player.Picture("favourites");
        player.Click("MapsItem/plane");
        // The match is played from the favourites, with guests in the other seats, and the map's
        // rules must be readable there, too.
        player.Click("StartGame");
        player.Click("Play now");
        player.WaitForGuests();
        player.Picture("map-room");
        player.WaitFor("UIHeroSelectPanel");
        player.Click("UIBattleWorkshopGameRuleTips/RuleBtn");
        player.Until(() => player.Read("RuleText").Contains("doubled"), "the rules of the match");
        player.Picture("map-match");
        player.Press(KeyCode.Escape);
        player.WaitUntilGone("RuleText");
        player.Close();
    }

    /// <summary>Whoever lacks the ticket can buy it without leaving the room.</summary>
    [Fact]
    public void ASeatAmongChampionsHasItsPrice()
    {
        using var server = new ServerApart();
        using var player = EnterLibrary(server);
        player.Click("Featured");
        player.WaitFor("BigMapContent");
        player.Picture("maps-front-page");
        player.Click("MoreButton");
        player.Type("Trophy", into: "InputField");
        player.Press(KeyCode.Enter);
        // As with the tag, the search has worked once a map that doesn't fit is gone.
        player.WaitUntilGone("Gilded Shore");
        player.Click("MapsItem/plane");
        player.Click("DropdownModeType");
        player.Click("Item 2"); // the champions
        player.Click("StartGame");
        player.Click("OK");
        player.Click("Play now");
        player.WaitFor("UIWorkshopRoomPutRewardPopup");
        player.Picture("champions-stake");
        // The second button of the row sets the stake, and the first button of the next window
        // confirms it.
        player.Click("UIWorkshopRoomPutRewardPopup/frame/row/btn", 1);
        player.Click("UIPopupWorkshopConsumeTips/frame/row/btn");
        player.Until(() => player.Read("MyText") == "10", "the stake");
        player.Click("StartBtn");
        // Start leads to the offer of a ticket instead of the match, because this player has none.
        player.WaitFor("UIPopupMallBuy");
        player.Picture("champions-ticket");
        player.Close();
    }

    /// <summary>The map is chosen on the way through the room's settings, and people come who like it.</summary>
    [Fact]
    public void ARoomIsOpenedForAMap()
    {
        using var server = new ServerApart();
        using var player = Player.Experienced(server);
        player.Click("CityCreateRoomBtn");
        player.Click("Create room");
        player.Click("Change mode");
        player.Click("UIMapItem");
        player.Click("MapsItem/plane");
        player.Click("Choose");
        // The choice must have come back to the settings before the room is created with them.
        player.Until(() => player.Read("TxtModeName").Contains("Moonwell"), "the map in the settings");
        player.Picture("room-for-a-map");
        player.Click("BtnCreate");
        // The match is started when all eight seats are taken.
        player.Until(() => player.Read("RoomNumText") == "8/8", "guests");
        player.Click("StartBtn");
        player.WaitFor("UIHeroSelectPanel");
        player.Close();
    }

    /// <summary>
    /// Leads an experienced player on the given server from the lobby to the list of maps. The
    /// caller owns the returned player and has to dispose of it, before the server.
    /// </summary>
    static Player EnterLibrary(ServerApart server)
    {
        var player = Player.Experienced(server);
        player.ClickUntil("CityMode", shown: "UIMapItem");
        player.Click("UIMapItem");
        return player;
    }
}
