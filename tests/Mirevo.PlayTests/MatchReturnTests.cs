/*
 * Interrupts one match in three ways and checks that it goes on where it was: the window is
 * closed, the server is stopped, and the game is killed during a fight. The server is told how far
 * to play, so that the match stands still while its state is compared. Standing takes that state
 * before the first interruption, and the next two comparisons use the same value.
 */
using Mirevo.BattleCore;

namespace Mirevo.PlayTests;

public class MatchReturnTests
{
    const string Shelf = "HeroSelectPoint/UIHeroSelectPanel/ViewPanel/Content/0", Said = "Own/Bubble";

    /// <summary>Neither the player's own end nor the server's costs anything.</summary>
    [Fact]
    public void WhoeverEndsTheMatchGoesOn()
    {
        using var server = new ServerApart();
        using var player = new Player(server.Options);
        // This message is expected and must be announced before the match begins.
        player.Expected.Add(ServerApart.ForeignMaps);
        player.BeginMatch();
        server.HoldRound(player);
        player.Drag(Shelf, 200, 270);
        player.Until(() => player.Read("Text_ChessmanCount") == "1/1", "the piece on the board");
        OpenChat();
        player.Click("ShortcutBtn");
        player.Click("Good luck!");
        player.WaitFor(Said);
        player.Click("UIChat/frame/BtnClose");
        server.PlayToRound(player, 4);
        player.Picture("return-before");
        var before = Standing();

        player.Restart();
        player.Until(() => Standing() == before, "the same match after the window was closed");
        OpenChat();
        // What was said before the restart must still be in the chat.
        player.WaitFor(Said);
        player.Picture("return-chat");
        player.Click("UIChat/frame/BtnClose");

        server.Stop();
        server.StartAgain();
        // The loading screen shows that the game has noticed the server's end. Without this wait,
        // the old screen would still match the state and the check would prove nothing.
        player.WaitFor("UIBattleLoading");
        player.Until(() => Standing() == before, "the same match after the server's end");
        player.Picture("return-server");

        const int Visit = 5; // the round's fight is on the opponent's board
        server.PlayToRound(player, Visit);
        // The server now ends just before the fight, when the pieces are about to change boards.
        server.PlayTo(RoundPhase.PrepareBattle);
        server.Stop();
        server.StartAgain();
        player.WaitFor("UIBattleLoading");
        player.WaitUntilGone("UIBattleLoading");
        Thread.Sleep(2000); // the pieces go there
        server.PlayTo(RoundPhase.Battle);
        player.WaitFor("Fight");
        server.GoOn();
        // Damage has been dealt once this text is gone, so the halt and the kill fall into a
        // running fight.
        player.WaitUntilGone("No damage data yet");
        server.Halt();
        player.Kill();
        player.Restart();
        player.WaitFor("Fight");
        player.Picture("return-fight");
        player.Close();

        void OpenChat()
        {
            player.ClickUntil("Button_Store", shown: "Button_Chat"); // it makes room for the shop
            player.Click("Button_Chat");
        }

        // Round, money and pieces become one string, so all three must be right in the same pass.
        string Standing() =>
            string.Join(' ', new[] { "Text_RoundCount", "Text_Money", "Text_ChessmanCount" }.Select(text => player.Read(text)));
    }
}
