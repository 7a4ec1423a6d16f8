namespace Mirevo.PlayTests;

public class MatchReturnTests
{
    const string Shelf = "HeroSelectPoint/UIHeroSelectPanel/ViewPanel/Content/0";

    /// <summary>Neither the player's own end nor the server's costs anything.</summary>
    [Fact]
    public void WhoeverEndsTheMatchGoesOn()
    {
        using var server = new ServerApart();
        using var player = new Player(server.Options);
        player.BeginMatch();
        player.Drag(Shelf, 200, 270);
        player.Until(() => player.Read("Text_ChessmanCount") == "1/1", "the piece on the board");
        PlayTo("Round 5");
        player.Picture("return-before");
        var before = Standing();

        player.Restart();
        player.Until(() => Standing() == before, "the same gold and pieces");
        player.Picture("return-closed");

        server.Stop();
        server.StartAgain();
        player.WaitFor("UIBattleLoading");
        player.Until(() => Standing() == before, "the same gold and pieces once more");
        player.Picture("return-server");

        PlayTo("Battle");
        player.Kill();
        player.Restart();
        player.WaitFor("Round 5");
        player.Picture("return-killed");
        player.Close();

        void PlayTo(string what) => player.Until(() =>
        {
            if (player.Sees(what)) return true;
            server.NextPhase();
            return false;
        }, what);

        string Standing()
        {
            player.WaitFor("Round 5");
            return string.Join(' ', player.Read("Text_Money"), player.Read("Text_ChessmanCount"));
        }
    }
}
