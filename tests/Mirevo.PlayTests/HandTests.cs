/*
 * Moves pieces between shop, board and sale with the mouse, and checks gold and piece count after
 * each move. Both tests play the same fixed match that stands still, so phases change when a key
 * asks for it. The second test splits a drag into Hold and LetGo, which lets a phase end while the
 * button is down.
 */
using Mirevo.Engine;

namespace Mirevo.PlayTests;

public class HandTests
{
    /// <summary>
    /// The shop's cards are numbered from 0; card 1 serves below as the sign that the shop is open
    /// or gone.
    /// </summary>
    const string FirstCard = "UIHeroSelectPanel/ViewPanel/Content/0";

    [Fact]
    public void APieceIsBoughtPlacedAndSoldWithTheMouse()
    {
        using var player = new Player("--show", "match:7@still");
        player.WaitFor(FirstCard);
        player.Press(KeyCode.F4);
        // Drag hands back where the piece ended, and the later moves start from there.
        var piece = player.Drag(FirstCard, 200, 270);
        player.Until(() => player.Read("Text_ChessmanCount") == "1/1", "the piece on the board");
        Assert.Equal("2", player.Read("Text_Money"));
        player.Picture("hand-placed");

        player.Click("Button_Store");
        player.WaitUntilGone("UIHeroSelectPanel/ViewPanel/Content/1");
        // A drag made while the camera still moves can miss the piece, so it is repeated until the
        // count falls to 0.
        player.Insist(() => // the camera moves when the shop goes
        {
            player.Drag(piece, -80, -270);
            return true;
        }, () => player.Read("Text_ChessmanCount") == "0/1", "the piece to be sold");
        // The sale brings one gold: 2 after the purchase, 3 now.
        Assert.Equal("3", player.Read("Text_Money"));
        player.CheckTexts();
        player.Close();
    }

    /// <summary>The fight begins while a piece of the board is in the hand, and the shop deals new cards while one of the old is.</summary>
    [Fact]
    public void WhatIsHeldWhenThePhaseEndsIsNeitherLostNorBought()
    {
        using var player = new Player("--show", "match:7@still");
        player.WaitFor(FirstCard);
        player.Press(KeyCode.F4);
        var piece = player.Drag(FirstCard, 200, 270);
        player.Until(() => player.Read("Text_ChessmanCount") == "1/1", "the piece on the board");
        player.Click("Button_Store");
        player.WaitUntilGone("UIHeroSelectPanel/ViewPanel/Content/1");

        // The button stays down until LetGo, and the fight begins in between.
        var pointer = player.Hold(piece, 160, 0);
        NextPhase("Fight");
        player.LetGo(pointer);
        player.Click("Button_Store");
        pointer = player.Hold("UIHeroSelectPanel/ViewPanel/Content/1", 200, 270);
        player.Press(KeyCode.F6); // the results pass by themselves
        NextPhase("Prepare");
        // Gold and count are read while the old card is still held. If letting go bought it, one
        // of them would differ afterwards.
        var (gold, count) = (player.Read("Text_Money"), player.Read("Text_ChessmanCount"));
        player.LetGo(pointer);
        player.WaitFor(FirstCard);
        // The piece held when the fight began must still be on the board; the number behind the
        // slash may have grown.
        Assert.StartsWith("1/", count);
        Assert.Equal((gold, count), (player.Read("Text_Money"), player.Read("Text_ChessmanCount")));
        player.Close();

        // The stage's name is awaited after the key, so that the next step meets the new phase.
        void NextPhase(string name)
        {
            player.Press(KeyCode.F5);
            player.Until(() => player.Read("Text_Stage") == name, name);
        }
    }
}
