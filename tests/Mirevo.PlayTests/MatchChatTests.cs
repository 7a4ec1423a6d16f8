/*
 * Speaks in the chat of a match, first with a ready phrase and then with typed words, and waits
 * for both to appear. It runs once in English in a small window and once in Chinese in a large
 * one, each time with the phrase of that language.
 */
using Mirevo.Engine;

namespace Mirevo.PlayTests;

public class MatchChatTests
{
    [Theory]
    [InlineData("en", 1024, 768, "Good luck!"), InlineData("zh", 1920, 1080, "祝你好运！")]
    public void WhatThePlayerSaysIsHeard(string language, int width, int height, string phrase)
    {
        using var server = new ServerApart();
        using var player = new Player([.. server.Options, "--language", language, "--size", $"{width}x{height}"]);
        player.EnterLobby();
        player.Click("rootNormal/buttonClick");
        server.HoldRound(player);
        player.ClickUntil("Button_Store", shown: "Button_Chat"); // it makes room for the shop
        player.Click("Button_Chat");
        player.Click("ShortcutBtn");
        player.CheckTexts();
        player.Click(phrase);
        player.WaitFor("Own/Bubble");
        player.Picture($"chat-{language}");

        player.Type("<b>Frost</b> wins", into: "Input");
        // The words are typed once and Enter is pressed on each pass until they appear. The angle
        // brackets must come back as square ones, so the tags are shown as text and don't make it
        // bold.
        player.Until(() =>
        {
            player.Press(KeyCode.Enter); // nobody may speak twice at once
            return player.Sees("[b]Frost[/b] wins");
        }, "the typed words");
        player.Picture($"chat-typed-{language}");
        player.CheckTexts();
        player.Click("UIChat/frame/BtnClose");
        player.WaitUntilGone("UIChat/frame");
        player.Close();
    }
}
