namespace Mirevo.PlayTests;

public class RoomTests
{
    /// <summary>After the match the player is back in the room.</summary>
    [Fact]
    public void ARoomIsMadeArrangedAndPlayed()
    {
        using var server = new ServerApart();
        using var player = Enter(server);
        player.Click("Create room");
        player.Click("BtnCreate");
        player.Click("AddAIBtn");
        player.Until(() => player.Sees("Computer 1"), "a computer player");
        player.Click("AddAIBtn");
        player.Until(() => player.Sees("Computer 2"), "a second one");
        var seat = player.Find("Computer 2");
        player.Click("ChangeSlotBtn");
        player.Click("PlayerSlot", 2);
        player.Click("PlayerSlot", 7);
        player.Until(() => player.Find("Computer 2").MiddleY != seat.MiddleY, "the seats to be swapped");
        player.Click("ShuffleBtn");
        player.Picture("room");
        player.Click("StartBtn");
        server.PlayUntil(player, "To the lobby");
        player.Click("To the lobby");
        player.Click("Continue");
        player.WaitFor("AddAIBtn");
        player.Picture("room-again");
        player.Close();
    }

    [Fact]
    public void ARoomOfTheCastBeginsByItself()
    {
        using var server = new ServerApart();
        using var player = Enter(server);
        player.Picture("rooms");
        player.Click("BtnJoin");
        player.WaitForGuests();
        player.Picture("room-of-the-cast");
        player.WaitFor("UIHeroSelectPanel");
        player.Close();
    }

    [Fact]
    public void TheComputerPutsAPieceOnTheBoard()
    {
        using var server = new ServerApart();
        using var player = Enter(server);
        player.Click("Create room");
        player.Click("BtnCreate");
        player.Click("AddAIBtn");
        player.Until(() => player.Sees("Computer 1"), "a computer player");
        player.Click("StartBtn");
        server.HoldRound(player);
        player.Click("UIHeroSelectPanel/ViewPanel/Content/0");
        player.Click("Button_Store");
        player.WaitUntilGone("UIHeroSelectPanel/ViewPanel/Content/1");
        player.ClickUntil("Button_AutoPosition", shown: "1/1");
        player.Picture("arranged");
        player.CheckTexts();
        player.Close();
    }

    /// <summary>Nobody plays whose game would tell when it has loaded.</summary>
    [Fact]
    public void ARefereePausesAMatchOfComputers()
    {
        using var server = new ServerApart();
        using var player = Enter(server);
        player.Click("Create room");
        player.Click("DropdownRoomType");
        player.Click("DropdownRoomType/Item 1");
        player.Click("BtnCreate");
        player.Click("AddAIBtn");
        player.Until(() => player.Sees("Computer 1"), "a computer player");
        player.Click("AddAIBtn");
        player.Until(() => player.Sees("Computer 2"), "a second one");
        player.Click("RefereeSlot");
        player.Click("StartBtn");
        server.PlayToRound(player, 2);
        player.Click("Button_Set");
        player.Click("Button_Pause");
        player.WaitFor("Marlow paused the match");
        player.Picture("paused");
        player.Click("Resume");
        player.WaitUntilGone("Marlow paused the match");
        player.Click("Button_Set");
        player.Click("Button_Surrender");
        player.WaitFor("AddAIBtn");
        player.Close();
    }

    static Player Enter(ServerApart server)
    {
        var player = Player.Experienced(server);
        player.Click("CityCreateRoomBtn");
        player.WaitFor("BtnJoin");
        return player;
    }
}
