namespace Mirevo.PlayTests;

public class MallTests
{
    /// <summary>A new player's first choice: look at a portrait, buy it, wear it.</summary>
    [Fact]
    public void WhatIsBoughtCanBeWornAtOnce()
    {
        using var player = new Player("--language", "en");
        player.Click("UIHallSetUserName/BtnConfirm");
        player.WaitFor("Custom room");
        player.Click("Mall");
        player.Click("Portraits");
        player.Click("Portrait");
        player.Picture("mall_page");
        player.Click("Newt");
        player.WaitFor("UIHallMallAwardShow/Prices");
        player.Picture("mall_look");
        player.Click("600");
        player.WaitFor("UIPopupMallTips/BtnOk");
        player.Picture("mall_question");
        player.Click("UIPopupMallTips/BtnOk");
        player.WaitFor("UIPopupAward/btnUse");
        player.Picture("mall_award");
        player.Click("UIPopupAward/btnUse");
        player.WaitUntilGone("UIPopupAward");
        player.WaitFor("You own 1");
        player.Picture("mall_owned");
        player.Click("btnClose");
        player.WaitFor("Owned");
        player.Picture("mall_after");
        player.Close();
    }
}
