using System.Diagnostics;

namespace Mirevo.PlayTests;

public sealed partial class Player
{
    /// <summary>Somebody who has played before, in the lobby. Beginners have no rooms yet.</summary>
    internal static Player Experienced(ServerApart server)
    {
        var player = new Player(server.Options);
        player.Type("Marlow", into: "inputName");
        player.Click("BtnConfirm");
        player.WaitFor("UIHallMain");
        player.Close();
        server.SetLevel(5);
        player.Restart();
        return player;
    }

    /// <summary>From the first start into the first round of a match.</summary>
    public void BeginMatch()
    {
        Type("Marlow", into: "inputName");
        Click("BtnConfirm");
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

    /// <summary>Opens the menu at the lobby's side.</summary>
    public void OpenSideMenu() => ClickUntil("CitySwitchButton", shown: "CityLogoutButton");

    /// <summary>The lobby answers nothing while it fades in, so this clicks again, as people do.</summary>
    public void ClickUntil(string what, string shown)
    {
        var clicked = new Stopwatch();
        Until(() =>
        {
            if (Sees(shown)) return true;
            if (clicked.IsRunning && clicked.Elapsed.TotalSeconds < 2) return false;
            Click(what);
            clicked.Restart();
            return false;
        }, $"'{shown}' to appear");
    }
}
