using Msg;

namespace Mirevo.PlayTests;

public class BagTests
{
    const uint IceFrame = 13005, Avatar = 10015, BoardTrial = 10501003, Board = 10501, Scarf = 17000;

    /// <summary>A trial ends while the player is away: one notice says so, and the table is another one.</summary>
    [Fact]
    public void ABorrowedBoardGoesBack()
    {
        using var player = new Player("--language", "en");
        player.EnterLobby();
        player.ChangeSave(save => save.Items.Add(new CSDTItem { Id = BoardTrial, Count = 1 }));
        player.WaitFor("Custom room");
        player.ClickUntil("Bag", shown: "UIHallInventory");
        player.Click("Items");
        player.Click("Use");
        player.Picture("use_trial");
        player.Click("UIPopupBagPropsSelect/btnOk");
        player.WaitFor("UIPopupUseExp");
        player.Picture("borrowed");
        player.Click("UIPopupUseExp/BtnOk");
        player.WaitFor("Harvest board");
        player.Click("Use");
        player.WaitFor("In use");
        player.ChangeSave(save => save.Items.Single(item => item.Id == Board).SurviveTime = 1);
        player.WaitFor("Custom room");
        player.ClickUntil("Bag", shown: "Time is up");
        player.Picture("over");
        player.Click("UIPopupExperienceCardTips/BtnClose");
        player.Click("Board");
        player.WaitFor("In use");
        player.Picture("boards_left");
        player.Close();
    }

    [Fact]
    public void CopiesBecomeCandy()
    {
        using var player = new Player("--language", "en");
        player.EnterLobby();
        player.ChangeSave(save => save.Items.Add([new CSDTItem { Id = IceFrame, Count = 3 }, new CSDTItem { Id = Avatar, Count = 2 }]));
        player.WaitFor("Custom room");
        player.ClickUntil("Bag", shown: "UIHallInventory");
        player.Click("UIHallInventory/Avatar");
        player.Click("Sell copies");
        player.Click("UIBagPicks/btnAll");
        player.WaitFor("Selected: 3");
        player.Picture("picked");
        player.Click("UIBagPicks/btnSellPicks");
        player.WaitFor("720");
        player.Picture("copies");
        player.WaitFor("1/1");
        player.WaitFor("2/2");
        player.Click("UIPopupBagSellSelect/btnDec");
        player.WaitFor("480");
        player.Click("UIPopupBagSellSelect/btnOk");
        player.WaitFor("UIPopupAwardFly");
        player.Press(Engine.KeyCode.Escape);
        player.Until(() => player.Read("UIToolBar/textCandyCount") == "1,480", "the counter to show all candy");
        player.Close();
    }

    [Fact]
    public void AGiftCodeWorksOnce()
    {
        using var player = new Player("--language", "en");
        player.EnterLobby();
        player.ClickUntil("Mall", shown: "Gift code");
        player.Click("Gift code");
        player.Type("NOTHING", into: "UIPopupCodeAward/InputField");
        player.Click("UIPopupCodeAward/BtnSecond");
        player.WaitFor("No gift: the code may be wrong, used or expired");
        player.Picture("wrong_code");
        player.Type("LANTERN", into: "UIPopupCodeAward/InputField");
        player.Click("UIPopupCodeAward/BtnSecond");
        player.WaitFor("300");
        player.Click("UIPopupAward/btnOk");
        player.WaitUntilGone("UIPopupAward");
        player.Click("Gift code");
        player.Type("LANTERN", into: "UIPopupCodeAward/InputField");
        player.Click("UIPopupCodeAward/BtnSecond");
        player.WaitFor("No gift: the code may be wrong, used or expired");
        player.Close();
    }

    /// <summary>What an avatar wears hangs beside it, and lies on a page of its own.</summary>
    [Fact]
    public void AnAvatarIsDressed()
    {
        using var player = new Player("--language", "en");
        player.EnterLobby();
        player.ChangeSave(save => save.Items.Add(new CSDTItem { Id = Scarf, Count = 1 }));
        player.WaitFor("Custom room");
        player.ClickUntil("Bag", shown: "UIHallInventory");
        player.Click("UIHallInventory/Player");
        player.Click("UIHallBag/DecItem");
        player.Click("UIHallBag/Cell");
        player.Click("Use");
        player.WaitFor("Take off");
        player.Picture("outfit");
        player.Click("UIHallBag/btnClose");
        player.Picture("dressed");
        player.Click("UIHallBag/DecItem");
        player.WaitFor("Take off");
        player.Click("UIHallBag/btnClose");
        player.Click("UIHallBag/imgWatch");
        player.Click("UIHallAwardShow/btnClose");
        player.Picture("back_in_the_bag");
        player.Click("UIHallBag/btnClose");
        player.WaitFor("UIHallInventory");
        player.Close();
    }

    /// <summary>No preview leaves anything behind in the lobby.</summary>
    [Fact]
    public void PreviewsCloseWithoutATrace()
    {
        using var player = new Player("--language", "en");
        player.EnterLobby();
        for (var round = 0; round < 2; round++)
        {
            player.ClickUntil("Mall", shown: "Avatars");
            Look("Avatars", "Flurry", "UIHallMallAwardShow");
            Look("Boards", "Orchard board", "UIHallMallScenePreview");
            Look("Boxes and cards", "Golden box", "UIHallRandomBox");
            player.ClickUntil("Bag", shown: "UIHallInventory");
            player.Click("UIHallInventory/Player");
            player.Click("UIHallBag/imgWatch");
            player.Click("UIHallAwardShow/btnClose");
            player.Click("UIHallBag/btnClose");
            player.ClickUntil("Lobby", shown: "Custom room");
            player.Picture($"lobby_after_previews_{round}");
        }
        player.Close();

        void Look(string department, string offer, string preview)
        {
            player.Click(department);
            player.Click(offer);
            player.Click(preview + "/btnClose");
            player.Click("UIHallMallGeneral/btnClose");
        }
    }
}
