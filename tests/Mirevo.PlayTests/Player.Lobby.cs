using System.Diagnostics;
using Mirevo.Engine;

namespace Mirevo.PlayTests;

public sealed partial class Player
{
    /// <summary>Somebody who has played before, in the lobby. Beginners have no rooms yet.</summary>
    internal static Player Experienced(ServerApart server)
    {
        var player = new Player(server.Options);
        player.EnterLobby();
        player.Close();
        server.SetLevel(5);
        player.Restart();
        return player;
    }

    /// <summary>A new player says a name, and stands in the lobby.</summary>
    public void EnterLobby(string name = "Marlow")
    {
        Type(name, into: "inputName");
        Click("UIHallSetUserName/BtnConfirm");
        Until(() => Read("CityMainPlayerButton") == name, "the lobby");
    }

    /// <summary>From the first start into the first round of a match.</summary>
    public void BeginMatch()
    {
        EnterLobby();
        Click("rootNormal/buttonClick");
        WaitFor("UIHeroSelectPanel");
    }

    /// <summary>Clicks through the results and everything that has been won.</summary>
    public void GoOnToTheNextMatch()
    {
        WaitFor("UIHallLevelUp");
        Picture("match-results");
        var spot = Find("BtnNext");
        Until(() =>
        {
            ClickAt(Look("UIPopupAward/btnOk").FirstOrDefault() ?? spot);
            return Sees("UIBattleLoading") || Sees("UIBattleInfoPanel");
        }, "the next match");
    }

    /// <summary>They come into a room one by one, until it is full and its match begins.</summary>
    public void WaitForGuests() => Until(() => Read("RoomNumText") is ['7' or '8', ..], "guests");

    /// <summary>What other players find this one by.</summary>
    public string ReadId()
    {
        OpenSearch();
        var id = Read("MyUserID").Split(' ')[^1];
        LeaveSearch();
        return id;
    }

    /// <param name="id">See <see cref="ReadId"/>.</param>
    public void Follow(string id)
    {
        OpenSearch();
        Type(id, into: "SearchInputField");
        Click("Search");
        Click("BtnFollow");
        LeaveSearch();
    }

    /// <summary>Opens the menu at the lobby's side.</summary>
    public void OpenSideMenu() => ClickUntil("CitySwitchButton", shown: "CityLogoutButton");

    /// <summary>
    /// The lobby answers nothing while it fades in, so this clicks again, as people do. The notices of the day are closed.
    /// </summary>
    public void ClickUntil(string what, string shown) => Insist(() =>
    {
        if (Look("UIHallActNotice/btnClosed") is [{ IsFree: true } end, ..])
        {
            ClickAt(end);
            return false;
        }
        if (FindFree(what) is not { } place)
            return false;
        ClickAt(place);
        return true;
    }, () => Sees(shown), $"'{shown}' to appear");

    /// <summary>Does something again whenever it has had no effect for a while.</summary>
    /// <param name="act">Whether it could be done.</param>
    public void Insist(Func<bool> act, Func<bool> isThere, string hope)
    {
        const int LeastLooks = 30; // two seconds are short on a busy machine
        var (acted, looks) = (new Stopwatch(), 0);
        Until(() =>
        {
            if (isThere())
                return true;
            if (acted.IsRunning && (acted.Elapsed.TotalSeconds < 2 || looks++ < LeastLooks) || !act())
                return false;
            acted.Restart();
            looks = 0;
            return false;
        }, hope);
    }

    void OpenSearch()
    {
        ClickUntil("CityFriendButton", shown: "AddBtn");
        Click("AddBtn");
    }

    void LeaveSearch()
    {
        Press(KeyCode.Escape);
        WaitUntilGone("MyUserID");
        Press(KeyCode.Escape);
        WaitUntilGone("FriendsScrollView");
    }
}
